/*
 * Shows the messages of one thread and lets the user declare it solved or write again. Loading the
 * messages also decides whether the two buttons appear. Solving goes through a dialog with a
 * rating, and then up to two requests in a fixed order: first the status, then the rating if there
 * is one. Every change is reported to the opener through callback, so that its list can load
 * again.
 */
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { settled } from 'kiv-app-basic-module/settled';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { NavBar } from '@/components/NavBar';
import { FeedBackEva, FeedBackSee, FeedBackStatus } from '@/config/enums/feedback';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { FeedBack, FeedBackMessage } from '@/services/auth/feedBack';
import { AuthApi } from '@/services/facades';
import { FeedbackEntry } from './FeedbackEntry';
import { FeedbackStore } from './FeedbackStore';
import { SatisfactionPicker } from './SatisfactionPicker';

/**
 * The item is the list's copy: its status is the one from when the thread was opened.
 */
interface FeedbackProcessProps {
  item: FeedBack;
  /** The thread has changed. */
  callback?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    FeedbackProcess: FeedbackProcessProps;
  }
}

/**
 * Kept outside the class, as it needs nothing of the screen and so stays the same function across
 * renders.
 */
const renderEntry = ({ item }: { item: FeedBackMessage }) => <FeedbackEntry entry={item} />;

/** One thread with the staff's answers, which the user closes or follows up. */
export class FeedbackProcess extends BaseScreen<FeedbackProcessProps, { showBtn: boolean }> {
  override state = { showBtn: false };
  private readonly list = createRef<CommonList<FeedBackMessage>>();
  /**
   * A plain field, since the picker draws the choice itself. It outlives the dialog, so a rating
   * chosen before the cross was pressed is still chosen when the dialog opens again. Submitting
   * without a choice rates as Satisfied.
   */
  private selectedFeedBackEva: FeedBackEva = FeedBackEva.Satisfied;

  private onFetch = async ({ successCallback }: PageRequest<FeedBackMessage>) => {
    const { feedBackID, feedBackStatus } = this.props.item;
    const entries = (await AuthApi.getFeedBackService().getFeedBackDetail(feedBackID)) ?? [];
    // Only now does the server count the answers as read.
    void FeedbackStore.hasNewFeedMessage();
    // A single entry is a message without an answer yet, and offers no buttons; from the second
    // entry on they appear, unless the thread was already solved when opened.
    this.setState({ showBtn: feedBackStatus !== FeedBackStatus.Solved && entries.length > 1 });
    successCallback(entries);
  };

  private followUp = () =>
    Actions.open('Feedback', {
      feedBackID: this.props.item.feedBackID,
      // Both views are out of date after a follow-up: this thread lacks the new message, and the
      // opener's list may show an old status.
      callback: () => {
        this.list.current?.onRefresh();
        this.props.callback?.();
      },
    });

  /** Who declines to rate has still said that it is solved; only the cross takes that back. */
  private askRating = () =>
    this.showModal({
      type: ModalEnum.Confirm,
      title: text('mine.fee_231'),
      height: 275,
      isShowClose: true,
      content: (
        <SatisfactionPicker
          first={this.selectedFeedBackEva}
          selectItem={(rating) => (this.selectedFeedBackEva = rating)}
        />
      ),
      // The field is read when the button is pressed, so the last choice counts and not the one
      // from when the dialog was built.
      onSubmit: () => settled(this.solve(this.selectedFeedBackEva)),
      // No rating is passed, so solve closes the thread and skips the second request.
      onCancel: () => settled(this.solve()),
    });

  /**
   * If the first request fails, nothing after it runs: the opener is not told and the screen
   * stays. If only the rating fails, the opener has already been told, but the screen stays open.
   */
  private async solve(feedBackEva?: FeedBackEva) {
    const { feedBackID } = this.props.item;
    const service = AuthApi.getFeedBackService();
    const waiting = text('appLogisticsHint:toast.submitting');
    const solved = { feedBackID, feedBackStatus: FeedBackStatus.Solved, feedBackSee: FeedBackSee.None };
    await Toast.during(waiting, service.updateFeedBackSeeStatus(solved));
    // It is solved, whatever becomes of the rating.
    this.props.callback?.();
    // Undefined for a user who declined to rate; they also get no message of success.
    if (feedBackEva) {
      await Toast.during(waiting, service.addEvaFeedBack({ feedBackID, feedBackEva }));
      Toast.success(text('appLogisticsHint:toast.submittedsuccessfully'));
    }
    // Reached with and without a rating.
    this.close();
  }

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('mine.fee_277')} />
        <CommonList<FeedBackMessage> ref={this.list} allLoadedText="" onFetch={this.onFetch} renderItem={renderEntry} />
        {this.state.showBtn && (
          <ButtonBar>
            <FlexButton text={text('mine.fee_246')} onClick={this.askRating} />
            <FlexButton text={text('mine.fee_257')} type="main" onClick={this.followUp} />
          </ButtonBar>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
