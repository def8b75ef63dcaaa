import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { infoRows, join } from '@/components/card/cardFields';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { InfoCard } from '@/components/card/InfoCard';
import { InfoLink, InfoRows } from '@/components/card/InfoRows';
import { DocViewUtil } from '@/components/document/DocViewUtil';
import { RecordScreen } from '@/components/RecordScreen';
import { InvoiceConsignmentAuditStatusEnum } from '@/config/enums/invoices';
import { Tax_PushStatusEnum } from '@/config/enums/tax';
import { givenInYuan, inYuan } from '@/config/money/amounts';
import { sum } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { InvoicedWaybill, InvoiceParty, InvoiceRequestDetail } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';

interface OpenTicketDetailProps {
  requestInvoiceId: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    OpenTicketDetail: OpenTicketDetailProps;
  }
}

const invoiceLines = (detail: InvoiceRequestDetail) =>
  infoRows([
    ['manage.inv_163_1', detail.requestMoney && givenInYuan(detail.requestMoney)],
    ['manage.inv_163', inYuan(sum(detail.invoiceMoney, detail.taxMoney))],
    ['manage.ord_240_4', detail.taxMoney && givenInYuan(detail.taxMoney)],
    ['manage.ope_59', detail.taxRate && `${detail.taxRate}%`],
    ['manage.ope_60', detail.invoiceNo],
    ['manage.ope_61', detail.invoiceTypeName],
    ['manage.ope_62', detail.invoiceTime],
  ]);

const partyLines = (party: InvoiceParty | undefined) =>
  infoRows([
    ['manage.ope_68', party?.name],
    ['manage.ope_69', party?.phone],
    ['manage.ope_70', party?.address],
    ['manage.ope_71', party?.bankNo],
    ['manage.app_135', party?.bankName],
    ['manage.ope_73', party?.taxpayerIdentityNo],
  ]);

const Invoice = ({ detail, detail: { attachs } }: { detail: InvoiceRequestDetail }) => (
  <>
    <DeliveryInfoCard title={text('manage.ope_116')} source={invoiceLines(detail)} />
    <DeliveryInfoCard title={text('manage.ope_119')} source={partyLines(detail.invoiceUser)} />
    <DeliveryInfoCard title={text('manage.ope_120')} source={partyLines(detail.beInvoiceUser)} />
    <DeliveryInfoCard title={text('manage.ope_121')} source={partyLines(detail.participantUser)} />
    {!!attachs && (
      <InfoCard title={text('components.upl_45')}>
        <InfoLink name={text('manage.ope_122')} onPress={() => DocViewUtil.openDoc({ fileId: attachs })} />
      </InfoCard>
    )}
    <Text role="heading" style={styles.divider}>
      {text('manage.ope_125')}
    </Text>
  </>
);

const renderWaybill = ({ item }: { item: InvoicedWaybill }) => (
  <View style={styles.waybill}>
    <InfoCard>
      <View style={styles.head}>
        <Text style={styles.number}>{item.sysCode}</Text>
        <Text style={styles.status}>{item.auditStatus_Text}</Text>
      </View>
      <InfoRows
        rows={infoRows([
          ['manage.ope_85', [item.driverName, item.plateNumber].filter(Boolean).join(' · ')],
          ['manage.ope_89', join(item.sign_NetWeight, item.unitName)],
          ['manage.ope_93', join(item.transportPrice, item.transportPriceType_Text)],
          ['manage.ope_97', givenInYuan(item.taxRealFee)],
        ])}
      />
    </InfoCard>
  </View>
);

/** A request with its invoice, its parties and its waybills. */
export class OpenTicketDetail extends RecordScreen<OpenTicketDetailProps, InvoiceRequestDetail> {
  protected override readonly looksAgain = true;

  protected override load() {
    return BillReview.getInvoiceService().getRequestInvoice(this.props.requestInvoiceId);
  }

  private fetchWaybills = async ({ successCallback }: PageRequest<InvoicedWaybill>) => {
    const answer = await BillReview.getInvoiceService().getRequestInvoiceDetailList.byKey({
      'Condition.RequestInvoiceId': this.props.requestInvoiceId,
      'Condition.IsPage': false,
      'Condition.TaxPushStatus': Tax_PushStatusEnum.None,
      'Condition.AuditStatus': InvoiceConsignmentAuditStatusEnum.None,
    });
    successCallback(answer?.items);
  };

  protected override navigation() {
    return { title: text('manage.ope_112') };
  }

  protected override renderRecord(detail: InvoiceRequestDetail) {
    return (
      <CommonList header={() => <Invoice detail={detail} />} onFetch={this.fetchWaybills} renderItem={renderWaybill} />
    );
  }
}

const styles = StylesUtil.create({
  divider: { marginTop: 16, fontSize: 14, color: Colors.faintText, textAlign: 'center' },
  waybill: { marginTop: 8 },
  head: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 10 },
  number: { fontSize: 15, fontWeight: '500', color: Colors.text },
  status: { fontSize: 13, color: Colors.theme },
});
