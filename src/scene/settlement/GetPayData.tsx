/*
 * Searches and lists the receiving accounts of one payee for a given way of paying, and hands the
 * chosen one back to the opener. The search bar passes its words to the list through a ref; the
 * list then asks fetchAccounts, which combines them with the screen's props. Tapping a card calls
 * chooseBack and closes the screen.
 */
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { SearchHeaderBar } from '@/components/list/SearchHeaderBar';
import { NavBar } from '@/components/NavBar';
import type { PayWay } from '@/config/money/payWays';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { ReceivingAccount } from '@/services/bill/settlement';
import { type Payee, PayUtil } from '@/stores/settlement/PayUtil';

/**
 * The payee's own fields are part of the props, which is why the whole props object can be passed
 * on as the payee.
 */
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
  /**
   * Empty until the list is mounted, hence the optional call in the search bar.
   */
  private readonly list = createRef<CommonList<ReceivingAccount>>();

  /**
   * Spaces around the query are cut, so a query of blanks asks with an empty string. If the
   * request fails, successCallback is not reached and the rejection goes to the caller.
   */
  private fetchAccounts = async ({ queryKey, successCallback }: PageRequest<ReceivingAccount>) =>
    successCallback(await PayUtil.getReceivingAccounts(this.props.payWay, this.props, queryKey.trim()));

  /**
   * The opener gets the account before the screen closes; its return value is not awaited.
   */
  private choose(account: ReceivingAccount) {
    this.props.chooseBack?.(account);
    this.close();
  }

  private renderAccount = ({ item }: { item: ReceivingAccount }) => {
    const { showNamePhone, showType } = PayUtil.getPayDataShowLabel(item);
    // Dropping empty parts first avoids a stray space when only the bank or only the number is
    // known. With neither, the result is empty and the line is left out.
    const card = [item.openedBankNodeName, item.cardNumber].filter(Boolean).join(' ');
    return (
      <RowCard onPress={() => this.choose(item)}>
        <Text style={rowTexts.name}>
          {showNamePhone}
          <Text style={styles.type}>{showType}</Text>
        </Text>
        {!!card && <Text style={rowTexts.note}>{card}</Text>}
      </RowCard>
    );
  };

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('pay.get_86')} />
        <SearchHeaderBar placeholder={text('pay.get_87')} search={(words) => this.list.current?.search(words)} />
        <CommonList ref={this.list} onFetch={this.fetchAccounts} renderItem={this.renderAccount} createKey={keyOf} />
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  type: { color: Colors.theme },
});
