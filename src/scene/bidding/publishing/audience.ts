import { EnumPatternSetNotifyType } from '@/config/enums/bidding';
import { BillType } from '@/config/enums/documents';
import { CarrierOrderPatternSetNotifyTypeEnum as GrabScope } from '@/config/enums/grabbing';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { UNANSWERED } from '@/network/take';
import { Actions } from '@/platform/router';
import type { AvailableEnterprise } from '@/services/bill/sourceOrder';
import { AuthApi, BillReview } from '@/services/facades';
import { NIL_GUID } from '@/services/nilGuid';
import type { OfferDraft } from './OfferDraft';

/** Who is told of an offer, and who is invited to bid. */

type Scopes = readonly (readonly [key: string, value: string, label: TextKey])[];

const enterprises: Scopes = [
  ['1', EnumPatternSetNotifyType.Belong, 'source.pub_197'],
  ['2', EnumPatternSetNotifyType.All, 'source.pub_203'],
];
const drivers: Scopes = [
  ['1', GrabScope.BelongDriver, 'source.pub_193'],
  ['2', GrabScope.AllDriver, 'source.pub_198'],
];
const carriers: Scopes = [['3', GrabScope.Carrier, 'source.sub_210']];

const offered = (scopes: Scopes, allowed: object | null | undefined) =>
  scopes.filter(([key]) => key in (allowed ?? {})).map(([, value, label]) => ({ value, label: text(label) }));

export const loadBiddingNotices = (draft: OfferDraft) =>
  draft.questions.ask(
    'notices',
    () => AuthApi.getEnterpriseService().getEnterpriseStatistics(),
    (rights) =>
      draft.takeNotices({
        driverTimelyNotifiyEnabled: !!rights?.enterpriseTimelyNotifiy,
        scopes: offered(enterprises, rights?.type),
        carrierNotifyTypes: [],
      }),
  );

export const loadGrabNotices = (draft: OfferDraft) =>
  draft.questions.ask(
    'notices',
    () => AuthApi.getDriverServiceProxyService().getDriverStatistics(),
    (rights) =>
      draft.takeNotices({
        driverTimelyNotifiyEnabled: !!rights?.driverTimelyNotifiy,
        scopes: offered(drivers, rights?.type),
        carrierNotifyTypes: offered(carriers, rights?.type),
      }),
  );

/** Who may bid depends on the plan. A slow one is waited for; without it the question fails. */
async function planOf(draft: OfferDraft) {
  await draft.questions.awaiting('plan');
  const { planId, bill } = draft;
  const plan = {
    billId: planId,
    billType: BillType.SourceOrder,
    projectId: bill.projectId && bill.projectId !== NIL_GUID ? bill.projectId : undefined,
    isDaifa: !!bill.dropShipId,
  };
  return planId ? plan : Promise.reject(UNANSWERED);
}

/** A bidding that is opened again begins with those who were invited before. */
export function getBiddingData(draft: OfferDraft, biddingOn: string) {
  const invited = async () => {
    const ids = (await BillReview.getCarrierOrderService().getBiddingDetail(biddingOn))?.enterpriseIdList;
    if (!ids?.length) return [];
    const { billId, billType, projectId, isDaifa } = await planOf(draft);
    const all = await BillReview.getSourceOrderService().getAvailableEnterpriseList(
      billId,
      billType,
      projectId,
      isDaifa,
      '',
    );
    return (all ?? []).filter(({ id }) => ids.includes(id));
  };
  return draft.questions.ask('invited', invited, (selectEnterpriseList) => draft.suggest({ selectEnterpriseList }));
}

export const chooseEnterprises = (draft: OfferDraft): void =>
  Actions.open('SelectList', {
    title: text('source.sen_39_2'),
    contrastName: 'id',
    showName: 'name',
    isShowSearch: true,
    selectCarList: draft.terms.selectEnterpriseList,
    chooseBack: (selectEnterpriseList: readonly AvailableEnterprise[]) => draft.enter({ selectEnterpriseList }),
    async onFetch({ queryKey, successCallback }) {
      const all = await BillReview.getSourceOrderService().geCarrierBiddingList({
        ...(await planOf(draft)),
        name: queryKey,
      });
      successCallback((all ?? []).filter(({ name }) => !name || name.includes(queryKey)));
    },
  });
