/*
 * Shows the bank cards as a list, with an invitation to bind one in place of an empty list.
 * PayNodeStore decides whether a button to bind appears, and both such buttons share one handler.
 * Pressing a card opens BankDetails.
 */
import { observer } from 'mobx-react';
import { DefaultEnum, DefaultView } from 'kiv-app-basic-module/DefaultView';
import { pagedList, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { BankCardManager } from '@/stores/pay/BankCardManager';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { BankCardItem } from './BankCardItem';

const bind = () => PayNodeStore.jump2BindBank();

/**
 * Wrapped on its own, since the list renders it: BankList's observer tracks only what BankList
 * itself reads.
 */
const NoCard = observer(function NoCard() {
  return (
    <DefaultView
      defaultConfig={{
        type: DefaultEnum.CUSTROM,
        image: Images.bank_card_null,
        title: `${text('pay.ban_62_3')}!`,
        buttonText: PayNodeStore.isEmptyViewBindBank() ? text('pay.ban_44') : undefined,
        onClick: bind,
      }}
    />
  );
});

const cards = pagedList({
  requestApi: BankCardManager.getBankCardList,
  // The list's own onRefresh travels along, so that the details scene can have this list loaded
  // again.
  renderItem: (item, { onRefresh }) => (
    <BankCardItem item={item} onPress={() => Actions.open('BankDetails', { item, refreshCall: onRefresh })} />
  ),
  emptyView: () => <NoCard />,
  isShowSearch: false,
  refreshOn: ['bankList'],
});

/** The cards that are bound to the wallet. */
export const BankList = observer(function BankList() {
  return (
    <>
      <NavBar
        title={text('pay.bal_112')}
        rightTitle={PayNodeStore.isBindBank() ? text('pay.ban_87') : undefined}
        onRight={bind}
      />
      <TabPagedList {...cards} />
    </>
  );
});
