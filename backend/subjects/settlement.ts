import { isPayWay } from '@/config/money/payWays';
import { SettleAccountServiceProxy } from '@/services/bill/settlement';

import { receivingAccountsOf } from '../model/fees/receivers';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

export const settlement = ({ documents }: Platform) => [
  ...serve(SettleAccountServiceProxy, {
    getPayData: ({ query: { PayWay, ReceiverId, ReceiverName } }) => ({
      receiveList: (isPayWay(PayWay) ? receivingAccountsOf(documents, ReceiverId, PayWay) : []).filter(
        ({ holderName, phone, cardNumber }) => [holderName, phone, cardNumber].some((it) => it?.includes(ReceiverName)),
      ),
    }),
  }),
];
