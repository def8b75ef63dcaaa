/*
 * Lets the user write a message with up to two pictures, either as a new thread or as a follow-up
 * to an existing one. The screen keeps neither text nor picture ids itself: both go to
 * FeedbackStore as a draft under the thread's id, and rendering reads them from there. Submitting
 * asks the store for a request made from that draft; once it has succeeded, the opener is told and
 * the screen closes.
 */
import { observer } from 'mobx-react';
import { createRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { Editable } from '@/components/Editable';
import { CountedText } from '@/components/form/CountedText';
import { NavBar } from '@/components/NavBar';
import { ImageUploader, ModeType } from '@/components/photo/ImageUploader';
import type { PhotoSlots } from '@/components/photo/PhotoSlots';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { FeedbackStore } from './FeedbackStore';

interface FeedbackProps {
  /** The thread that is followed up; without it a new one begins. */
  feedBackID?: string;
  /** It has been sent. */
  callback?: () => void;
}

/**
 * Merges the screen's props into the router's own interface. This concerns types only and does
 * nothing at run time.
 */
declare module '@/platform/router' {
  interface SceneProps {
    Feedback: FeedbackProps;
  }
}

/**
 * Counts the characters as typed, blanks included. The lower limit is kept by FeedbackStore, which
 * counts the encoded text without blanks.
 */
const MAX_LENGTH = 200;

/**
 * The box has no state of its own: it shows the draft's content and hands each change to setText
 * under the same thread id.
 */
const TextBox = observer(function TextBox({ thread }: { thread: string }) {
  const { content } = FeedbackStore.draftOf(thread);
  return (
    <View style={[styles.card, styles.box]}>
      <CountedText
        value={content}
        maxLength={MAX_LENGTH}
        placeholder={text('mine.fee_76')}
        style={styles.input}
        onChangeText={(typed) => FeedbackStore.setText(thread, typed)}
      />
    </View>
  );
});

/** The user writes to the platform's staff. */
@observer
export class Feedback extends BaseScreen<FeedbackProps> {
  /**
   * The empty id stands for a new thread, and being falsy it also serves as the test for one
   * below.
   */
  private readonly thread = this.props.feedBackID ?? '';
  /**
   * Empty until the uploader is mounted, hence the optional calls on it.
   */
  private readonly photos = createRef<PhotoSlots>();

  /**
   * A follow-up asks for nothing. A new thread asks whether the staff have answered, which sets
   * the red point beside the history title.
   */
  override fetchData() {
    return this.thread || FeedbackStore.hasNewFeedMessage();
  }

  override clearData() {
    // The id must be passed even when it is empty: without an argument cleanData would forget the
    // drafts of all threads and the mark of a reply.
    FeedbackStore.cleanData(this.thread);
  }

  /**
   * Gives undefined for a draft that is too short, which the store has then told the user. As a
   * field it stays the same function across renders, and renderView passes it to both
   * requestPromise and dealResponse.
   */
  private submit = () => {
    // This callback runs after a successful answer only, and the opener hears of it before the
    // screen closes.
    const request = FeedbackStore.submit(this.thread, () => {
      this.props.callback?.();
      this.close();
    });
    // The uploader is told as soon as the draft has passed the check, before the outcome of
    // sending is known.
    if (request) this.photos.current?.noteSent();
    return request;
  };

  override renderView() {
    const { thread } = this;
    return (
      <View style={styles.screen}>
        <NavBar
          title={text('mine.fee_66')}
          rightTitle={thread ? undefined : text('mine.fee_62')}
          rightTitleRedPoint={!!FeedbackStore.newMsgText}
          onRight={() => Actions.open('FeedbackList')}
        />
        <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets>
          <Editable>
            <TextBox thread={thread} />
            <View style={styles.card}>
              <Text style={styles.heading}>
                {text('mine.fee_81')}
                <Text style={styles.optional}>{`（${text('mine.fee_82')}）`}</Text>
              </Text>
              <ImageUploader
                ref={this.photos}
                mode={ModeType.Task}
                isShowTitle={false}
                maxLength={2}
                images={FeedbackStore.draftOf(thread).images}
                onChangeImages={(ids: string[]) => FeedbackStore.setImages(thread, ids)}
              />
            </View>
          </Editable>
          <SubmitButton
            buttonText={text('mine.fee_99')}
            style={styles.button}
            checkParam={() => !this.photos.current?.isWaiting()}
            requestPromise={this.requestPromise(this.submit)}
            dealResponse={this.dealResponse(this.submit)}
          />
        </ScrollView>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  card: { marginTop: 8, marginHorizontal: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  box: { paddingHorizontal: 12, paddingBottom: 12 },
  input: { minHeight: 150 },
  heading: { marginTop: 14, marginHorizontal: 12, fontSize: 15, color: Colors.text },
  optional: { fontSize: 13, color: Colors.faintText },
  button: { marginVertical: 24, marginHorizontal: 12 },
});
