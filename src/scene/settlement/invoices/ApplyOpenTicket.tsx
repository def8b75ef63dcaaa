import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { gapRow, shownRow } from '@/components/form/commonRows';
import { FormPage } from '@/components/form/FormPage';
import { alike } from '@/components/form/row';
import { RecordScreen } from '@/components/RecordScreen';
import { ApplyInvoceTypeEnum } from '@/config/enums/invoices';
import { asGiven, givenInYuan } from '@/config/money/amounts';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { InvoiceAuditData } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';
import { submitToAudit } from './invoiceRequests';

interface ApplyOpenTicketProps {
  requestInvoiceId: string;
  updateData?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    ApplyOpenTicket: ApplyOpenTicketProps;
  }
}

function rowsOf(data: InvoiceAuditData) {
  const fact = (label: TextKey, value: string | number | undefined, isShown = true) =>
    shownRow(label, () => value, { isShown: () => isShown });
  const hasFee = !!data.taxRate;
  return alike({ labelWidth: 150 }, [
    fact('manage.app_61', data.taxRate, hasFee),
    fact('manage.app_72', asGiven(data.taxApplayMoney)),
    fact('manage.app_83', asGiven(data.taxMoney), hasFee),
    fact('manage.app_94', asGiven(data.remindTaxMoney), hasFee),
    gapRow(),
    fact('manage.app_111', data.beInvoiceUserName),
    fact('manage.app_123', data.beInvoiceUserBankNo),
    fact('manage.app_135', data.beInvoiceUserBankName),
    fact('manage.app_147', data.beInvoiceUserTaxpayerIdentityNo),
    fact('manage.app_159', data.beInvoiceUserPhone),
    fact('manage.app_170', data.beInvoiceUserAddress),
    fact('manage.app_181', data.beInvoiceUserRemark),
  ]);
}

/** What a request comes to, before it goes to the platform's audit. */
export class ApplyOpenTicket extends RecordScreen<ApplyOpenTicketProps, InvoiceAuditData> {
  protected override load() {
    const { requestInvoiceId } = this.props;
    return BillReview.getInvoiceService().getSubmitToAuditData(requestInvoiceId, ApplyInvoceTypeEnum.ApplyPlatform);
  }

  private submit = async () => {
    const { requestInvoiceId, updateData } = this.props;
    const isSubmitted = await submitToAudit(requestInvoiceId);
    updateData?.();
    if (isSubmitted) this.returnTo('InvoicingList');
  };

  protected override navigation() {
    return { title: text('manage.app_212') };
  }

  protected override renderRecord(data: InvoiceAuditData) {
    return (
      <>
        <FormPage rows={rowsOf(data)} />
        {!!data.taxRate && (
          <View style={styles.tip}>
            <Image source={Images.home.tip_icon} style={styles.icon} />
            <Text style={styles.words}>{`${text('manage.app_222')}：${givenInYuan(data.remindTaxMoney)}`}</Text>
          </View>
        )}
        <ButtonBar>
          <FlexButton type="main" text={text('manage.app_227')} requestPromise={this.submit} />
        </ButtonBar>
      </>
    );
  }
}

const styles = StylesUtil.create({
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Colors.tint,
  },
  icon: { width: 16, height: 16 },
  words: { fontSize: 13, color: Colors.dimText },
});
