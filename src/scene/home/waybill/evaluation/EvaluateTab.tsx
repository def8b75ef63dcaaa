/*
 * Holds two tabs, the user's rating and the driver's, under one bar, and may ask how a complaint
 * was handled before it lets the user go. The first tab finds out whether that question is due and
 * reports it through `AppEventBus`; this screen keeps the id until the bar's arrow is pressed. The
 * arrow then either closes the screen or opens the question, whose two buttons both end in
 * closing. A rating goes out in points, not in stars.
 */
import { Text, View } from 'react-native';
import { settled } from 'kiv-app-basic-module/settled';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { TabView } from '@/components/list/TabView';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { NavBar } from '@/components/NavBar';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent } from '@/platform/AppEventBus';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { EvaluateStarRow, type Stars } from './EvaluateStarRow';
import { POINTS_OF_A_STAR } from './evaluationCards';
import { CarrierEvaluateResult, DriverEvaluateResult } from './evaluationPages';

/**
 * Has a text for each value of `Stars`, so the lookup in the modal can't come out undefined.
 */
const satisfactions = {
  1: 'manage.eva_31',
  2: 'manage.eva_31_1',
  3: 'manage.eva_31_2',
  4: 'manage.eva_31_3',
  5: 'manage.eva_31_4',
} as const;

/** What the user and the driver think of each other, for the waybill that the list has handed over. */
export class EvaluateTab extends BaseScreen<object, { index: number }> {
  override state = { index: 0 };
  /** The user's decided complaint whose handling hasn't been rated. */
  private unratedId?: string;

  /**
   * Each route carries its page class, so `renderScene` needs no switch. The order matters: index
   * 0 is the user's own rating, which `feedback` relies on.
   */
  private readonly routes = [
    { key: 'CarrierEvaluateResult', title: text('manage.eva_43'), Page: CarrierEvaluateResult },
    { key: 'DriverEvaluateResult', title: text('manage.eva_44'), Page: DriverEvaluateResult },
  ];

  /**
   * The event is sent while the first tab loads, so the listener has to be in place by then.
   */
  override initData() {
    this.listen(AppEvent.isShowFeedback, ({ evaluateId, isShow }) => {
      // Not kept in `state`, because nothing drawn depends on it. A later load that reports
      // `isShow: false` clears it again.
      this.unratedId = isShow ? evaluateId : undefined;
    });
  }

  /** The arrow asks first; the phone's back key doesn't. */
  private feedback = () => {
    // The question belongs to the user's own tab, so leaving from the driver's tab closes at once.
    // An empty id counts as none. The question starts at five stars.
    if (this.unratedId && this.state.index === 0) this.askSatisfaction(this.unratedId, 5);
    else this.close();
  };

  /**
   * The stars are a parameter rather than state: each press calls this again with the new count,
   * which renews the stars, the verdict and the submit callback together. What is sent therefore
   * matches what is shown.
   */
  private askSatisfaction(evaluateId: string, stars: Stars) {
    // Two stars become 2 × 20 = 40 points.
    const submitFeedback = () =>
      BillReview.getEvaluateService().updateEvaluateSatisfaction({
        evaluateId,
        satisfaction: stars * POINTS_OF_A_STAR,
      });
    // Submitting closes the screen through `finally`, after a failure as well as a success.
    // Cancelling closes it without sending anything, so `unratedId` never has to be reset here.
    this.showModal({
      type: ModalEnum.Alert,
      title: text('manage.eva_98'),
      content: (
        <View style={styles.question}>
          <Text style={styles.words}>{text('manage.eva_101')}</Text>
          <EvaluateStarRow star={stars} onClick={(count) => this.askSatisfaction(evaluateId, count)} />
          <Text style={styles.verdict}>{text(satisfactions[stars])}</Text>
        </View>
      ),
      blankBackPress: false,
      btnAutoHide: false,
      // A rating that is lost is asked for again on the next visit.
      onSubmit: () => settled(submitFeedback().finally(this.close)),
      onCancel: this.close,
    });
  }

  /**
   * A field rather than a function made in `renderView`, so `TabView` receives the same one at
   * each render.
   */
  private renderScene = ({ Page }: (typeof this.routes)[number]) => <Page />;

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar
          title={text('manage.eva_97')}
          rightTitle={text('manage.eva_117')}
          onRight={() => Actions.open('ComAgreement', { TypeId: HelpCenterEnum.ScoringRules })}
          onBack={this.feedback}
        />
        <View style={styles.tabs}>
          <TabView
            routes={this.routes}
            index={this.state.index}
            onIndexChange={(index) => this.setState({ index })}
            renderScene={this.renderScene}
          />
        </View>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  tabs: { flex: 1, marginTop: 6 },
  question: { alignItems: 'center', gap: 6 },
  words: { fontSize: 14, color: Colors.dimText },
  verdict: { fontSize: 14, color: Colors.theme },
});
