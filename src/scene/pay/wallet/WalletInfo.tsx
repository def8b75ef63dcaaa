/*
 * Lists wallets page by page and lets the user open each one or go into it. The paged list feeds
 * every wallet to a row together with its own refresh callback. A row whose wallet has a number
 * enters it in PayStore and then opens MineWallet; a row without one leads to the opening form,
 * which receives the refresh callback.
 */
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ButtonStyles } from '@/components/buttons/ButtonStyles';
import { pagedList, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { PayCenter } from '@/services/facades';
import type { WalletAccount } from '@/services/payCenter/wallet';
import { PayStore } from '@/stores/pay/PayStore';
import { ServiceTip } from './ServiceTip';

function WalletRow({ wallet, onRefresh }: { wallet: WalletAccount; onRefresh: () => void }) {
  const { platName, walletNo, balance, belong } = wallet;
  // The wallet number alone decides the way, and the button's label follows the same test, so both
  // must change together.
  const open = () => {
    if (!walletNo) return Actions.open('OpenWalletWS', { belong, onRefresh });
    // Comes before the navigation because MineWallet reads the balance and its texts from
    // PayStore, not from its props.
    PayStore.enterWallet(wallet);
    Actions.open('MineWallet', { belong });
  };
  // A missing number shows as dashes, but a null or undefined balance shows as 0.
  return (
    <View style={styles.panel}>
      <Text style={styles.line}>
        {text('pay.wal_67')}：<Text style={styles.value}>{platName}</Text>
      </Text>
      <Text style={styles.line}>
        {text('pay.wal_69')}：<Text style={styles.value}>{walletNo || '————'}</Text>
      </Text>
      <Text style={styles.line}>
        {text('pay.wal_72')}：<Text style={styles.balance}>{`${balance ?? 0}${text('pay.ban_52_1')}`}</Text>
      </Text>
      <OnceTouch activeOpacity={0.7} style={[ButtonStyles.oneCircularButtonMain, styles.button]} onPress={open}>
        <Text style={ButtonStyles.maxMainText}>{text(walletNo ? 'pay.wal_85' : 'pay.wal_85_1')}</Text>
      </OnceTouch>
    </View>
  );
}

/**
 * Built once at module level, so the list settings keep the same identity each time the screen
 * renders.
 */
const wallets = pagedList({
  requestApi: ({ paging }) => PayCenter.getWalletService().getMyWalletList.byKey(paging),
  renderItem: (wallet, { onRefresh }) => <WalletRow wallet={wallet} onRefresh={onRefresh} />,
  isShowSearch: false,
});

/** The wallets of an enterprise whose bank keeps one for each operator. */
export const WalletInfo = () => (
  <>
    <NavBar title={text('pay.wal_48_1')} />
    <TabPagedList {...wallets} />
    <ServiceTip words={text('pay.ope_30')} />
  </>
);

const styles = StylesUtil.create({
  panel: { gap: 8, marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: Colors.card },
  line: { fontSize: 14, color: Colors.faintText },
  value: { color: Colors.text },
  balance: { fontSize: 20, fontWeight: '600', color: Colors.text },
  button: { marginTop: 8, marginHorizontal: 0 },
});
