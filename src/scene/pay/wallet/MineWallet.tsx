/*
 * Shows one wallet's balance above a menu for charging, withdrawing, the balance list, bank cards
 * and the pay password. PayStore holds the balance and the wallet that is entered, while
 * PayNodeStore decides which rows the user may see and where they lead. The observer wrappers
 * redraw the screen when those stores change. With a belong prop the screen works on one of
 * several wallets: the prop travels on to the bank and password screens, and the wallet is left
 * again on clearing.
 */
import { observer } from 'mobx-react';
import { Image, ScrollView, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonCell, type CellData } from '@/components/CommonCell';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { PasswordType } from '@/components/modal/PayPwdSetModalBody';
import { NavBar } from '@/components/NavBar';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Images, PayImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { JurisdictionNode } from '@/stores/pay/channels';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { ServiceTip } from './ServiceTip';

interface MineWalletProps {
  /** Which wallet, where the enterprise has several. */
  belong?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    MineWallet: MineWalletProps;
  }
}

const WalletBalanceHeader = observer(function WalletBalanceHeader() {
  return (
    <View style={styles.card}>
      <Image source={PayImages.mine_account_info_bg} resizeMode="cover" style={styles.ground} />
      <Text style={styles.caption}>{`${text('pay.wal_48')}(${text('pay.ban_52_1')})`}</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.balance}>
        ¥{PayStore.hasBalance ? FormatDecimal.formatMoneyNumber(PayStore.payBalance) : '--'}
      </Text>
    </View>
  );
});

/** The wallet's home: its balance, and the way to all that its bank lets the user do. */
@observer
export class MineWallet extends BaseScreen<MineWalletProps> {
  /**
   * A balance already held in PayStore ends the fetch at once with true; otherwise the result of
   * the balance request is returned.
   */
  override fetchData() {
    return PayStore.hasBalance || PayStore.getBalance();
  }

  /**
   * The wallet list enters a wallet in PayStore before opening this screen with belong, so this
   * undoes that step. Without belong nothing was entered for this screen and PayStore stays as it
   * is.
   */
  override clearData() {
    if (this.props.belong) PayStore.leaveWallet();
  }

  /**
   * Handed to the charge and withdrawal rows as dataCall, so the store can raise this prompt from
   * a row.
   */
  private showBindBankPop = () =>
    this.showModal({
      type: ModalEnum.Confirm,
      hideTitle: true,
      blankBackPress: false,
      content: text('pay.bin_27'),
      cancelText: text('pay.bin_29'),
      submitText: text('pay.bin_30'),
      onSubmit: () => void PayNodeStore.jump2BindBank('MineWallet'),
    });

  private showPasswordMenu = () =>
    this.showModal({
      type: ModalEnum.PayPwdSet,
      onSubmit: (choice) => {
        // Every choice other than UpdatePwd leads to the reset. The chosen function is called
        // without PayNodeStore before it, so neither may depend on its receiver.
        const jump = choice === PasswordType.UpdatePwd ? PayNodeStore.jump2UpdatePwd : PayNodeStore.jump2ResetPwd;
        void jump({ belong: this.props.belong });
      },
    });

  /**
   * Each showRow is written after the spread, so it overrides one that the store's row data may
   * carry. The bank row sets none.
   */
  private get cells(): CellData[] {
    const can = PayNodeStore.getNodeJurisdiction;
    const call = { dataCall: this.showBindBankPop };
    // Withdrawal needs both rights: with Withdrawal granted but ShowFunds refused, its row is
    // hidden, as are the balance list and the header.
    const showsFunds = can(JurisdictionNode.ShowFunds);
    return [
      { ...PayNodeStore.BalanceChargeData(call), showRow: PayNodeStore.isSupportCharge() },
      { ...PayNodeStore.BalanceCashData(call), showRow: showsFunds && can(JurisdictionNode.Withdrawal) },
      { ...PayNodeStore.BalanceListData(), showRow: showsFunds },
      {
        leftIcon: Images.mine.bank_icon,
        labelText: text('pay.bal_112'),
        onPress: () => PayNodeStore.jump2MyBank({ belong: this.props.belong }),
      },
      {
        leftIcon: Images.common.pay_psd_setting,
        labelText: text('pay.min_98'),
        onPress: this.showPasswordMenu,
        showRow: can(JurisdictionNode.PasswordSetting),
      },
    ].map((cell) => ({ ...cell, iconColor: Colors.theme }));
  }

  override renderView() {
    return (
      <>
        <NavBar title={PayNodeStore.getWalletTitleText()} />
        <ScrollView contentContainerStyle={styles.content}>
          {PayNodeStore.getNodeJurisdiction(JurisdictionNode.ShowFunds) && <WalletBalanceHeader />}
          <CommonCell cellData={this.cells} containerStyle={styles.menu} />
        </ScrollView>
        <ServiceTip words={PayStore.getWalletChangelText} />
      </>
    );
  }
}

const styles = StylesUtil.create({
  content: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  card: { height: 140, justifyContent: 'center', gap: 8, paddingHorizontal: 24, borderRadius: 12, overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, width: 'auto', height: 'auto' },
  caption: { fontSize: 14, color: Colors.white, opacity: 0.85 },
  balance: { fontSize: 34, fontWeight: '600', color: Colors.white, fontVariant: ['tabular-nums'] },
  menu: { borderRadius: 12, overflow: 'hidden' },
});
