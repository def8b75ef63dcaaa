import { infoRows } from '@/components/card/cardFields';
import { RecordScreen } from '@/components/RecordScreen';
import { ETransactionStatus } from '@/config/enums/payCenter';
import { money } from '@/config/money/amounts';
import { text } from '@/i18n/TranslateFactory';
import { PayCenter } from '@/services/facades';
import { getImageUrl, ImageFileType } from '@/services/files';
import type { WithdrawalResult } from '@/services/payCenter/wallet';
import { backToWallet, TradeAmountHeader, TradeDetail } from './TradeDetail';
import { WithdrawStepView } from './WithdrawStepView';

interface BalanceCashDetailProps {
  /** The trade's id. */
  orderNumber: string;
  /** The withdrawal has just been made. */
  fromCash?: boolean;
}

declare module '@/platform/router' {
  interface SceneProps {
    BalanceCashDetail: BalanceCashDetailProps;
  }
}

/** One withdrawal, and how far it has come. */
export class BalanceCashDetail extends RecordScreen<BalanceCashDetailProps, WithdrawalResult> {
  protected load = () => PayCenter.getWalletService().getWithdrawResult(this.props.orderNumber);

  /** The withdrawal is made even if it can't be read: the way on must not be the one back to its filled-in form. */
  protected navigation = () => ({
    title: text('pay.bal_146'),
    rightTitle: this.props.fromCash && this.state.hasFailed ? text('pay.cus_15') : undefined,
    onRight: backToWallet,
  });

  protected renderRecord(trade: WithdrawalResult) {
    const rows = infoRows([
      ['pay.bal_115', trade.createTime?.split('T')[0]],
      ['pay.bal_120', trade.outTradeNo || text('pay.bal_66')],
      ['pay.bal_125', money(trade.serviceFee)],
      ['pay.bal_130', money(trade.balance)],
      ['pay.pay_112', trade.remark],
    ]);
    return (
      <TradeDetail rows={rows} doneText={this.props.fromCash && 'pay.cus_15'}>
        <TradeAmountHeader
          sourceUri={{ uri: getImageUrl(ImageFileType.Bank, trade.icon ?? '') }}
          typeText={trade.bankName || text('pay.bal_64')}
          amountText={money(trade.withdrawMoney)}
        />
        <WithdrawStepView step={trade.transactionStatus || ETransactionStatus.处理中} />
      </TradeDetail>
    );
  }
}
