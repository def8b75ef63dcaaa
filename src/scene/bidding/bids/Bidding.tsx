import { BaseScreen } from '@/components/BaseScreen';
import type { DealData } from '@/components/buttons/DealData';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import type { BiddingOrder } from '@/services/bill/bidding';
import { BiddingStore } from './BiddingStore';
import { bidRows } from './bidRows';

interface BiddingProps {
  item: BiddingOrder;
  /** The carrier has bid on it before. */
  again: boolean;
  biddingCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    Bidding: BiddingProps;
  }
}

/** A carrier bids on a plan or an order, or changes its bid. */
export class Bidding extends BaseScreen<BiddingProps> {
  private readonly store = new BiddingStore(this.props.item, this.props.again);

  private readonly rows = [
    ...bidRows(this.store),
    row('bottomButtonGroup', {
      buttons: [
        {
          text: 'bidding.stob104',
          type: 'main',
          questions: this.store.questions,
          submit: () => this.submit(),
        },
      ],
    }),
  ];

  override fetchData() {
    this.store.load();
  }

  override clearData() {
    this.store.questions.end();
  }

  override renderView() {
    return <FormPage title={text('bidding.stob58_1')} rows={this.rows} />;
  }

  private submit(): DealData<boolean> | undefined {
    if (!this.store.isComplete() || this.store.questions.holdsBack()) return undefined;
    return {
      requestPromise: this.store.send,
      dealResponse: (isDone) => {
        if (!isDone) return;
        this.close();
        this.props.biddingCallBack?.();
      },
    };
  }
}
