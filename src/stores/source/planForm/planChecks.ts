import { AssignMode } from '@/config/enums/plans';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { now, readTime } from '@/platform/chinaTime';
import { Toast } from '@/platform/toast';
import { AuthFieldSettingStore } from '../../certification/AuthFieldSettingStore';
import type { PlanDraft } from './PlanDraft';

/** The first thing that keeps a plan from being saved. */
export function juadge({ cargo, deliver, receive, publishing, terms }: PlanDraft): TextKey | undefined {
  const needsAddress = AuthFieldSettingStore.AreaName.isRequired;
  const faults: readonly (readonly [isWrong: unknown, TextKey])[] = [
    [!cargo.goodsType, 'appLogisticsHint:toast.pleaseselectanitem'],
    [!cargo.typeUnit?.unitCompany, 'appLogisticsHint:toast.pleaseselecttheproductunit'],
    [!deliver.unit, 'appLogisticsHint:toast.pleaseselectthepickupunit'],
    [!publishing.taxType, 'appLogisticsHint:toast.includeservicecharge'],
    [!deliver.contact?.name, 'appLogisticsHint:toast.selectpickupcontactperson'],
    [needsAddress && !deliver.address?.id, 'appLogisticsHint:toast.pickupunitaddress'],
    [!receive.unit, 'appLogisticsHint:toast.receivingunit'],
    [!receive.contact?.name, 'appLogisticsHint:toast.contactpersonofreceivingunit'],
    [needsAddress && !receive.address?.id, 'appLogisticsHint:toast.deliveryunitaddress'],
    [!publishing.sourceOrderTrend, 'appLogisticsHint:toast.pleaseselectpublisher'],
    [
      readTime(terms.deliverDate).isBefore(now().startOf('hour')),
      'appLogisticsHint:toast.pickuptimecannotbelesscurrenttime',
    ],
    [publishing.needsAgreement && !terms.agreeMent, 'appLogisticsHint:toast.pleaseagreecommissioncontract'],
    [publishing.lacksTaxRate, 'appLogisticsHint:toast.notsetservicechargeratio'],
  ];
  return faults.find(([isWrong]) => isWrong)?.[1];
}

/** Whether the plan can be saved. If not, the user has been told, or is asked for what a side lacks. */
export function isComplete(draft: PlanDraft): boolean {
  const fault = juadge(draft);
  if (fault) {
    Toast.fail(text(fault));
    return false;
  }
  const { deliver, receive } = draft;
  return receive.demand('idCardNo') && deliver.demand('shortAddress') && receive.demand('shortAddress');
}

/** The right that the account lacks to save the plan, or to publish it too. */
export function missingRight({ billId, isPlan, publishing }: PlanDraft, isPublishing: boolean): TextKey | undefined {
  const limits = GetUserAppLimitStore;
  if (billId && !limits.SourceOrderLimitEdit) return 'source.ord_721';
  const rights: { readonly [Mode in AssignMode]?: readonly [isHeld: boolean | undefined, refusal: TextKey] } = {
    [AssignMode.Assign]: [limits.SourceOrderLimitAssign, 'source.ord_383'],
    [AssignMode.Scramble]: [
      isPlan ? limits.SourceOrderLimitScrabmle : limits.CarrierOrderLimitPublicOrder,
      'source.ord_482',
    ],
    [AssignMode.Driver]: [limits.SourceOrderLimitDispatch, 'source.ord_409'],
    [AssignMode.Bidding]: [limits.SourceOrderLimitBidding, 'source.ord_489'],
  };
  const [isHeld, refusal] = (isPublishing && publishing.assignMode && rights[publishing.assignMode]) || [];
  return isHeld ? undefined : refusal;
}
