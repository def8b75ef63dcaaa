import { createRef } from 'react';
import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { SearchHeaderBar } from '@/components/list/SearchHeaderBar';
import { NavBar } from '@/components/NavBar';
import type { PayWay } from '@/config/money/payWays';
import { text } from '@/i18n/TranslateFactory';
import type { ReceivingAccount } from '@/services/bill/settlement';
import { type Payee, PayUtil } from '@/stores/settlement/PayUtil';

interface GetPayDataProps extends Payee {
  payWay: PayWay;
  chooseBack?: (account: ReceivingAccount) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    GetPayData: GetPayDataProps;
  }
}

/** One driver has several accounts under one phone number. */
const keyOf = ({ item }: { item: ReceivingAccount }) => item.bankId;

/** Lets the user choose the account into which a driver is paid. */
export class GetPayData extends BaseScreen<GetPayDataProps> {
  private readonly list = createRef<CommonList<ReceivingAccount>>();
  private keyWords = '';

  private search(keyWords: string) {
    this.keyWords = keyWords;
    this.list.current?.onRefresh();
  }

  private fetchAccounts = async ({ successCallback }: PageRequest<ReceivingAccount>) => {
    const accounts = await PayUtil.getReceivingAccounts(this.props.payWay, this.props, this.keyWords.trim());
    successCallback(accounts, accounts.length + 1);
  };

  private choose(account: ReceivingAccount) {
    this.props.chooseBack?.(account);
    this.close();
  }

  private renderAccount = ({ item }: { item: ReceivingAccount }) => {
    const { showNamePhone, showType } = PayUtil.getPayDataShowLabel(item);
    const card = [item.openedBankNodeName, item.cardNumber].filter(Boolean).join(' ');
    return (
      <OnceTouch style={styles.account} onPress={() => this.choose(item)}>
        <Text style={styles.name}>
          {showNamePhone}
          <Text style={styles.type}>{showType}</Text>
        </Text>
        {!!card && <Text style={styles.card}>{card}</Text>}
      </OnceTouch>
    );
  };

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('pay.get_86')} />
        <SearchHeaderBar
          placeholder={text('pay.get_87')}
          changeText={(keyWords) => (this.keyWords = keyWords)}
          clearText={() => this.search('')}
          search={() => this.search(this.keyWords)}
        />
        <CommonList ref={this.list} onFetch={this.fetchAccounts} renderItem={this.renderAccount} createKey={keyOf} />
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  account: {
    justifyContent: 'center',
    minHeight: 56,
    marginTop: 10,
    padding: 14,
    borderRadius: 8,
    backgroundColor: '#FFF',
  },
  name: { fontSize: 15, lineHeight: 22, color: '#333' },
  card: { marginTop: 2, fontSize: 14, lineHeight: 20, color: '#666' },
  type: { color: '#FFA632' },
});
