import { action, computed, observable } from 'mobx';
import type { DealData } from '@/components/buttons/DealData';
import { encodeHtml } from '@/components/textUtils';
import { FeedBackFrom } from '@/config/enums/feedback';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { take } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { NewFeedBack } from '@/services/auth/feedBack';
import { AuthApi } from '@/services/facades';

interface Draft {
  /** As it was typed. */
  readonly content: string;
  /** The ids of the uploaded pictures. */
  readonly images: readonly string[];
}

const BLANK: Draft = { content: '', images: [] };
const MIN_LENGTH = 6;

/** What the user is writing to the platform's staff, and whether they have answered. A new thread has the empty id. */
class Feedback {
  /** One for each thread: a follow-up may be written over the form of a new one. */
  private readonly drafts = observable.map<string, Draft>({}, { deep: false });
  @observable private accessor hasReply = false;

  @computed get newMsgText(): string {
    return this.hasReply ? text('stores.fee_71') : '';
  }

  hasNewFeedMessage = () =>
    take(AuthApi.getFeedBackService().hasNewFeedMessage(), (hasReply) => (this.hasReply = !!hasReply));

  draftOf(feedBackID: string): Draft {
    return this.drafts.get(feedBackID) ?? BLANK;
  }

  @action setText(feedBackID: string, content: string) {
    this.drafts.set(feedBackID, { ...this.draftOf(feedBackID), content });
  }

  @action setImages(feedBackID: string, images: readonly string[]) {
    this.drafts.set(feedBackID, { ...this.draftOf(feedBackID), images });
  }

  /** Forgets the draft of a thread; without one, all that belongs to the account. */
  @action cleanData(feedBackID?: string) {
    if (feedBackID !== undefined) return void this.drafts.delete(feedBackID);
    this.drafts.clear();
    this.hasReply = false;
  }

  /** The draft as it is sent; nothing for one that is too short, which the user is told. */
  private feedbackData(feedBackID: string): NewFeedBack | undefined {
    const { content, images } = this.draftOf(feedBackID);
    const contents = encodeHtml(content);
    if (contents.replace(/\s/g, '').length < MIN_LENGTH) {
      return void Toast.info(text(contents ? 'appLogisticsHint:toast.opinionreg' : 'appLogisticsHint:toast.opinion'));
    }
    return { contents, feedBackID, feedBackFrom: FeedBackFrom.FromEnterprise, picID: [...images] };
  }

  submit(feedBackID: string, callback: () => void): DealData | undefined {
    const draft = this.draftOf(feedBackID);
    const body = this.feedbackData(feedBackID);
    return (
      body && {
        requestPromise: () =>
          Toast.during(text('appLogisticsHint:toast.submitting'), AuthApi.getFeedBackService().addFeedBackInfo(body)),
        dealResponse: () => {
          Toast.success(text('appLogisticsHint:toast.feedbacksuccessful'));
          // The user may have left while it was on its way, and begun another.
          if (this.draftOf(feedBackID) === draft) this.cleanData(feedBackID);
          callback();
        },
      }
    );
  }
}

export const FeedbackStore = new Feedback();

onLoginEnd(() => FeedbackStore.cleanData());
