import { BaseScreen } from '@/components/BaseScreen';
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import { AgreementStatus } from '@/config/enums/agreements';
import { decimal, figure } from '@/config/money/decimal';
import type { Freight } from '@/config/money/freight';
import { text } from '@/i18n/TranslateFactory';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { AuthApi, BillReview } from '@/services/facades';
import { change } from '@/stores/change';
import { getAutoPriceData, getCarrierLinePrice } from '@/stores/dispatch/priceLookups';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import { BidAgreement } from '../BidAgreement';
import { loadBiddingNotices, getBiddingData } from './audience';
import { businessRows } from './businessRows';
import { orderBidding } from './offerBodies';
import { OfferDraft } from './OfferDraft';

interface BusinessBiddingProps {
  item: CarrierOrder;
  /** Its bidding has been closed, and is opened once more. */
  again?: boolean;
  biddingCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    BusinessBidding: BusinessBiddingProps;
  }
}

/** Here the total is an estimate: exact where it is reckoned, and without effect on the price where it is typed. */
function calculatePrice(freight: Freight, edit: Partial<Freight>): Freight {
  const next = { ...freight, ...edit };
  if (edit.total !== undefined || !next.quantity || !next.price) return next;
  return { ...next, total: decimal(figure(next.quantity)).times(figure(next.price)).toString() };
}

async function linePriceOf({ id, sourceOrderId }: CarrierOrder) {
  if (sourceOrderId) return (await getCarrierLinePrice(id)).linePrice;
  const { answer, linePrice } = await getAutoPriceData(id);
  return answer?.isSifangBusiness ? answer : linePrice;
}

/** A carrier offers one of its orders to other carriers for bids. */
export class BusinessBidding extends BaseScreen<BusinessBiddingProps> {
  private readonly draft = new OfferDraft(this.props.item, calculatePrice, this.props.item.sourceOrderId);
  private readonly needsAgreement = this.props.item.agreementStatus === AgreementStatus.Used;
  private agreenMent = false;
  private lacksContact = false;

  private readonly rows = [
    ...businessRows(this.draft),
    row('custom', {
      isShown: () => this.needsAgreement,
      render: () => <BidAgreement order={this.props.item} onChange={(isAgreed) => (this.agreenMent = isAgreed)} />,
    }),
    row('bottomButtonGroup', {
      buttons: [
        {
          text: 'seekGoods.bus_358',
          type: 'main',
          questions: this.draft.questions,
          submit: () => this.submit(),
        },
      ],
    }),
  ];

  override fetchData() {
    const { draft } = this;
    const { item } = this.props;
    void draft.questions.ask(
      'contact',
      () => AuthApi.getStaffService().getIsLinkMan(),
      (page) => (this.lacksContact = !page?.items?.[0]?.id),
    );
    draft.suggestFreight({ price: item.bddingPrice || undefined });
    void draft.questions.insist(
      'line price',
      () => linePriceOf(item),
      (line) =>
        line?.isSifangBusiness
          ? draft.fixPrice(line.freightPrice)
          : draft.suggestFreight({ price: line?.freightPrice }),
    );
    void loadBiddingNotices(draft);
    void CreateSourceStore.getUnitList();
    void getBiddingData(draft, item.id);
  }

  override clearData() {
    this.draft.questions.end();
  }

  override renderView() {
    return <FormPage title={text('seekGoods.bid_96')} rows={this.rows} />;
  }

  private submit(): DealData<boolean> | undefined {
    const knowsInvited = !this.props.again || this.draft.knowsInvited;
    const isComplete =
      demand(!this.lacksContact, 'appLogisticsHint:toast.selectacontact') &&
      demand(knowsInvited, 'appLogisticsHint:toast.waitingfordataacquisition') &&
      demand(!this.needsAgreement || this.agreenMent, 'appLogisticsHint:toast.pleaseagreecommissioncontract');
    if (!isComplete || this.draft.questions.holdsBack()) return undefined;
    const orders = BillReview.getCarrierOrderService();
    const send = this.props.again ? orders.sifangReOpenBidding : orders.sifangCarrierPublishBidding;
    return {
      requestPromise: () =>
        change(send(orderBidding(this.draft)), { done: 'appLogisticsHint:toast.operationsuccessful' }),
      dealResponse: (isDone) => {
        if (!isDone) return;
        this.close();
        this.props.biddingCallBack?.();
      },
    };
  }
}
