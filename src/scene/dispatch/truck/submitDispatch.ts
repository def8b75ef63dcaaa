import { isStillWanted } from '@/components/buttons/doubtWords';
import { watchForNew } from '@/components/buttons/sendOnce';
import { shows } from '@/components/list/findRow';
import { runPayment } from '@/components/payment/runPayment';
import { AssignMode } from '@/config/enums/plans';
import { figure } from '@/config/money/decimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { NetWorkStore } from '@/network/NetWorkStore';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import { latestWaybills } from '@/stores/dispatch/latestWaybills';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import type { DispathStore } from './DispathStore';
import { filterData } from './filterData';
import { getBaseInfo } from './getBaseInfo';

/** What is wrong with the papers of driver or vehicle, where the operator has them checked. */
async function certificateExpired(driverId?: string, carId?: string): Promise<string | undefined> {
  if (BusinessSettingStore.storeObj.CertificateExpired) return undefined;
  const [problem] = (await AuthApi.getDriverServiceProxyService().getImgTops(driverId, carId)) ?? [];
  return problem && (problem.error || text('appLogisticsHint:toast.minorsituation'));
}

/** Waybills that look like this dispatch. The order's quantities can't tell of it: a colleague's moves them too. */
function watchWaybills({ dataSource, dispathInterface, crew, planQty, freight }: DispathStore) {
  const sent = {
    carNo: crew.selectCar?.plateNumber,
    driverName: crew.selectDriver?.driverName,
    planQty,
    freightPrice: figure(freight.price),
  };
  const order = { [dispathInterface.isPlan ? 'Condition.SourceOrderId' : 'Condition.CarrierOrderId']: dataSource.id };
  return watchForNew(async () =>
    (await latestWaybills(order)).filter((waybill) => shows(waybill, sent)).map(({ id }) => id),
  );
}

/** A plan that its owner carries by itself has an order of its own: a truck can be sent from either. */
const subjectOf = ({ dispathInterface: { isReplacement, orderId }, dataSource: order }: DispathStore) =>
  (isReplacement && orderId) || (order.assignMode === AssignMode.Driver && order.sourceOrderId) || order.id;

/**
 * Takes the form as it stands at the press through its checks, the pay password and the bank's page. Answers whether
 * the truck is dispatched; a lost answer is never followed by a second request without the user's word.
 */
export async function submitDispatch(store: DispathStore): Promise<boolean> {
  if (NetWorkStore.refusesPress()) return false;
  const { dispathInterface: strategy, crew, advance } = store;
  const [subject, body, fault] = [subjectOf(store), getBaseInfo(store), filterData(store)];
  const { payWay, isPlatformPaymentAgent } = advance.form;
  const amount = figure(advance.preMoney);

  const watch = watchWaybills(store);

  const isStillHere = Actions.noteScene();
  const expired = await certificateExpired(crew.selectDriver?.driverId, crew.selectCar?.carId);
  if (!isStillWanted(isStillHere, 'dispatch')) return false;
  if (expired) Toast.fail(expired);
  else if (fault) Toast.info(fault);
  if (expired || fault || store.questions.holdsBack()) return false;

  const { prePayInfo } = body;
  return runPayment({
    subject,
    form: prePayInfo ? { payWay, isPlatformPaymentAgent } : undefined,
    amount,
    send: (payPassword) => strategy.assginTurck({ ...body, prePayInfo: prePayInfo && { ...prePayInfo, payPassword } }),
    watch,
    deed: 'dispatch',
    doneText: 'appLogisticsHint:toast.submittedsuccessfully',
    unreportedText: 'appLogisticsHint:toast.dispatchedunreported',
    bankPageTitle: 'stores.dis_1066',
    mayEndAtBank: !!prePayInfo && PayNodeStore.endsAtBank({ payWay, isPlatformPaymentAgent }),
  });
}
