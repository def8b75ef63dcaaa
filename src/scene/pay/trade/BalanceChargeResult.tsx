/*
 * Shows the outcome of a recharge from its props alone, without loading anything. The status picks
 * an icon, a colour and a text from `LOOKS`, and the rows below give the card and the amount. Both
 * the back key and the scene's own `onBack` lead to the wallet.
 */
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { infoRows } from '@/components/card/cardFields';
import { NavBar } from '@/components/NavBar';
import type { ETransactionStatus } from '@/config/enums/payCenter';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { PayImages } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import { cardName } from './BankItem';
import { backToWallet, StatusMark, TradeDetail } from './TradeDetail';

interface BalanceChargeResultProps {
  chargeMoney: string;
  bankName: string;
  bankNumber: string;
  chargeStatus: ETransactionStatus;
  /**
   * When false, the button at the end is left out.
   */
  isShowButton: boolean;
}

declare module '@/platform/router' {
  interface SceneProps {
    BalanceChargeResult: BalanceChargeResultProps;
  }
}

/**
 * Keyed by the status value itself. The type is partial, so a status may have no entry, and the
 * look-up result has to be checked before use.
 */
const LOOKS: Partial<Record<ETransactionStatus, { mark: keyof typeof PayImages; color: string; words: TextKey }>> = {
  待处理: { mark: 'wait_handle', color: Colors.chosen, words: 'pay.cas_33' },
  处理中: { mark: 'wait_handle', color: Colors.chosen, words: 'pay.cas_34' },
  成功: { mark: 'success', color: Colors.success, words: 'pay.bal_51' },
  失败: { mark: 'fail', color: Colors.warning, words: 'pay.bal_55' },
};

/** The recharge that has just been accepted. No way leads back to its filled-in screen. */
export class BalanceChargeResult extends BaseScreen<BalanceChargeResultProps> {
  /**
   * Goes together with `onBack` below and the bar without a back button: the entry screen is still
   * filled in, and returning there would invite a second recharge.
   */
  protected override readonly takesBackKey = true;
  override onBack = backToWallet;

  override renderView() {
    const { chargeMoney, bankName, bankNumber, chargeStatus, isShowButton } = this.props;
    // For a status without an entry, the mark and its text are both left out, while the rows still
    // show.
    const look = LOOKS[chargeStatus];
    const rows = infoRows([
      ['pay.bal_67', cardName(bankName, bankNumber)],
      ['pay.bal_96', `￥${FormatDecimal.formatMoneyNumber(chargeMoney)}`],
    ]);
    return (
      <>
        <NavBar title={text('pay.bal_60')} showGoBack={false} />
        <TradeDetail rows={rows} doneText={isShowButton && 'pay.bal_77'}>
          {look && <StatusMark mark={PayImages[look.mark]} color={look.color} size={px2dp(64)} />}
          {look && <Text style={styles.status}>{text(look.words)}</Text>}
        </TradeDetail>
      </>
    );
  }
}

const styles = StylesUtil.create({ status: { fontSize: 18, fontWeight: '500', color: Colors.text } });
