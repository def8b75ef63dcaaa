import { infoRows } from '@/components/card/cardFields';
import { RecordScreen } from '@/components/RecordScreen';
import { PayImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { PayCenter } from '@/services/facades';
import type { RechargeResult } from '@/services/payCenter/wallet';
import { cardName } from './BankItem';
import { TradeAmountHeader, TradeDetail } from './TradeDetail';

interface RechargeDetailProps {
  title: string;
  /** The trade's. */
  id: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    RechargeDetail: RechargeDetailProps;
  }
}

/** One recharge of the ledger. */
export class RechargeDetail extends RecordScreen<RechargeDetailProps, RechargeResult> {
  protected load = () => PayCenter.getWalletService().getRechargeResult(this.props.id);
  protected navigation = () => ({ title: this.props.title });

  protected renderRecord(trade: RechargeResult) {
    const rows = infoRows([
      ['pay.rec_41', trade.serviceFee],
      ['pay.rec_42', trade.transactionStatus_Text],
      ['pay.bal_115', trade.createTime],
      ['pay.rec_44', cardName(trade.bankName, trade.lastNo)],
      ['pay.rec_45', trade.outTradeNo],
      ['pay.bal_130', trade.balance],
      ['pay.pay_112', trade.remark],
    ]);
    return (
      <TradeDetail rows={rows}>
        <TradeAmountHeader
          sourceUri={PayImages.balance_recharge}
          typeText={text('pay.bal_76')}
          amountText={String(trade.rechargeMoney ?? '')}
        />
      </TradeDetail>
    );
  }
}
