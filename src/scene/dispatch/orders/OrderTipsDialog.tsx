import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AgreementRow } from '@/components/AgreementRow';
import { ask, titled } from '@/components/buttons/ask';
import { sendOnce } from '@/components/buttons/sendOnce';
import { join } from '@/components/card/cardFields';
import { demand } from '@/components/form/demand';
import { askReason } from '@/components/modal/askReason';
import { sendFromDialog } from '@/components/modal/sendFromDialog';
import { AgreementStatus, AgreementTemplateTypeEnums } from '@/config/enums/agreements';
import { CarrierOrderStatus as Status } from '@/config/enums/carrierOrders';
import { AssignMode } from '@/config/enums/plans';
import { showFindUnitNameText, showUnitNameText } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { BillReview } from '@/services/facades';
import { CarrierOrderStore } from '@/stores/dispatch/CarrierOrderStore';

const confirm = (title: TextKey, content: string) => ask({ ...titled(title, content), blankBackPress: false });

/** Accepts or refuses, once. `leadsTo` are the states in which the order may stand after that, with this reason. */
const answer = (
  order: CarrierOrder,
  leadsTo: readonly Status[],
  doneText: TextKey,
  send: () => Promise<boolean>,
  reason?: string,
) =>
  sendOnce({
    subject: `order ${order.id}`,
    send,
    doneText,
    lookUp: async () => {
      const now = await BillReview.getCarrierOrderService().getDetail(order.id);
      const isFor = reason === undefined || (now?.refuseReason ?? '') === reason;
      return isFor && leadsTo.some((status) => status === now?.status);
    },
  });

const ACCEPTED = [Status.Accepted, Status.Running, Status.Scheduled, Status.Finish];

const refuse = (order: CarrierOrder) =>
  askReason({ title: 'manage.car_383', label: 'manage.car_513', placeholder: 'manage.ord_620' }, (reason) =>
    answer(order, [Status.Refused], 'stores.car_117', () => CarrierOrderStore.dealRefuseOrder(order, reason), reason),
  );

/** The dialog waits under the contract while that is read. */
function review(order: CarrierOrder) {
  const hasContract = order.agreementStatus === AgreementStatus.Used;
  const { PlatformCarrierAgreement, ShipperPlatformtoCarrierAgreement } = AgreementTemplateTypeEnums;
  let isAgreed = false;
  const content = (
    <View style={styles.column}>
      <Text style={styles.question}>{text('manage.ord_294')}</Text>
      {hasContract && (
        <AgreementRow
          TypeId={
            order.assignMode === AssignMode.Subcontract ? PlatformCarrierAgreement : ShipperPlatformtoCarrierAgreement
          }
          id={order.id}
          billCode={order.billCode}
          clickAgreenMentBack={(isTicked) => (isAgreed = isTicked)}
          readAgreen={() => StorageUtil.saveStringData(StorageKeys.AgreenId, order.id)}
        />
      )}
    </View>
  );
  const checkParam = () => demand(!hasContract || isAgreed, 'appLogisticsHint:toast.pleaseagreecommissioncontract');
  const send = () => answer(order, ACCEPTED, 'stores.car_136', () => CarrierOrderStore.dealReviewOrder(order));
  return sendFromDialog({ title: text('manage.car_388'), content, checkParam, send });
}

async function over(order: CarrierOrder): Promise<boolean> {
  const question = `${text('manage.ord_572')}，${text('manage.ord_572_1')}？`;
  return (await confirm('manage.car_442', question)) && CarrierOrderStore.dealFinishOrder(order);
}

function summaryOf(order: CarrierOrder): string {
  const unit = showFindUnitNameText(order);
  const whole = join(text('manage.ord_604_1'), order.scramblePlanQty ?? 0, unit);
  const left = join(text('manage.ord_604_2'), order.scrambleResidueQty ?? 0, unit);
  const price = `${order.publicPrice ?? 0}${text('manage.ord_240_3')}/${showUnitNameText(order)}`;
  return `${text('manage.ord_604')}：${whole}(${left})，${price}\n${text('manage.ord_604_3')}，${text('manage.ord_604_4')}`;
}

const closePublic = async (order: CarrierOrder): Promise<boolean> =>
  (await confirm('manage.car_463', summaryOf(order))) && CarrierOrderStore.dealPulicPress(order);

/** The questions before an order is changed. Each sends what the user confirms, and resolves with whether it was done. */
export const OrderTipsDialog = { refuse, review, over, closePublic };

const styles = StylesUtil.create({
  column: { alignItems: 'center' },
  question: { fontSize: 15, lineHeight: 22, color: Colors.dimText },
});
