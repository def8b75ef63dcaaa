import { titled } from '@/components/buttons/ask';
import type { BarAction } from '@/components/card/ActionBar';
import { shownOf } from '@/components/card/CardActions';
import { demand } from '@/components/form/demand';
import { VehiclesType } from '@/config/enums/cars';
import { AssignMode, SourceOrderStatusEnum as Status } from '@/config/enums/plans';
import { GetUserAppLimitStore as limits } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { hasOpenBids, needs, planActions } from '@/scene/home/plans/planActions';
import type { SourceOrderDetail } from '@/services/bill/sourceOrder';
import { checkJsSameAgency } from '@/stores/source/planSteps';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';

/** A button of the bar below a plan. */
type DetailAction = BarAction<SourceOrderDetail>;

const whileIn = (status: Status) => (plan: SourceOrderDetail) => plan.runStatus === status;
const isUnfinished = (plan: SourceOrderDetail) => plan.runStatus !== Status.Finish;

export const deleteSource: DetailAction = { ...planActions.deleteSource, question: undefined };

/** Both rules are the platform's: a card goes by the plan's state, the detail by what the server says of this plan. */
const finishButton: DetailAction = { ...planActions.finish, isShown: (plan) => plan.isAllowFinish };

const chooseCarrier: DetailAction = { ...planActions.chooseCarrier, isMain: true, isShown: isUnfinished };

const chooseDriver: DetailAction = {
  ...planActions.chooseDriver,
  isMain: true,
  isShown: isUnfinished,
  gate: needs(() => limits.SourceOrderLimitDispatch, 'source.ord_409'),
};

const closeBidding: DetailAction = {
  ...planActions.closeBidding,
  isShown: whileIn(Status.Bidding),
  question: () => titled('source.ord_431', text('source.sou_268')),
};

const openBidding: DetailAction = {
  ...planActions.openBidding,
  isShown: whileIn(Status.BiddingClose),
  question: undefined,
};

const bidding: DetailAction = {
  text: 'source.ord_533',
  isMain: true,
  isShown: hasOpenBids,
  gate: checkJsSameAgency,
  effect: (data) => Actions.open('BiddingList', { data }),
};

const closeGrab: DetailAction = {
  ...planActions.closeGrab,
  isMain: true,
  isShown: whileIn(Status.Scramble),
  gate: needs(() => limits.SourceOrderLimitScrabmleClose, 'source.ord_287'),
  question: (plan) => planActions.closeGrab.question({ ...plan, scramblePrice: plan.unitPrice }),
  // The grab may have ended while the question stood.
  effect: ({ id }) =>
    demand(SourceOrderDetailStore.dataSource?.runStatus === Status.Scramble, 'appLogisticsHint:toast.notcarriedout') &&
    SourceOrderDetailStore.closeDriver(id),
};

const openGrab: DetailAction = {
  ...planActions.openGrab,
  isMain: true,
  isShown: whileIn(Status.ScrambleClose),
  gate: needs(() => limits.SourceOrderLimitScrabmle, 'source.ord_307'),
};

const releaseSource: DetailAction = { ...planActions.releaseSource, isMain: true };

const buttonsByMode: Partial<Record<AssignMode, readonly DetailAction[]>> = {
  [AssignMode.Assign]: [finishButton, chooseCarrier],
  [AssignMode.Bidding]: [closeBidding, openBidding, finishButton, bidding],
  [AssignMode.Driver]: [finishButton, chooseDriver],
  [AssignMode.Scramble]: [finishButton, closeGrab, openGrab],
};

/** The buttons below a plan, from left to right. */
export function getBottomBtn(plan: SourceOrderDetail): readonly DetailAction[] {
  const { runStatus, assignMode = AssignMode.None, vehiclesType } = plan;
  if (vehiclesType === VehiclesType.Drone || runStatus === Status.ScrambleEnd) return [];
  const buttons =
    runStatus === Status.Unpublished ? [deleteSource, finishButton, releaseSource] : buttonsByMode[assignMode];
  return shownOf(buttons ?? [], plan);
}
