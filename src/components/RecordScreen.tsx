import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from 'kiv-app-basic-module/LoadingSpinner';
import { isFault } from 'kiv-app-basic-module/settled';
import { inSameTone } from '@/network/quietly';
import { AppEvent } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { BaseScreen } from './BaseScreen';
import { NavBar, type NavBarProps } from './NavBar';
import { PageFailed } from './PageFailed';

interface RecordState<Shown> {
  record?: Shown;
  hasFailed: boolean;
}

/**
 * The base of a screen that shows what it has to load first: a spinner until then, another try when that fails.
 * While it reloads, and when that fails, it shows what it has.
 */
export abstract class RecordScreen<Props, Shown> extends BaseScreen<Props, RecordState<Shown>> {
  override state: RecordState<Shown> = { hasFailed: false };

  /** For what only shows a record: it loads anew when that may have changed. A form would lose what was typed. */
  protected readonly looksAgain: boolean = false;

  /** An answer without a record is a failure. */
  protected abstract load(): Promise<Shown | null | undefined>;
  /** Nothing for a page that stands under the bar of another screen. */
  protected abstract navigation(record: Shown | undefined): NavBarProps | undefined;
  protected abstract renderRecord(record: Shown): ReactNode;

  override initData() {
    if (!this.looksAgain) return;
    for (const event of [AppEvent.updateList, AppEvent.unseenChange]) this.listen(event, this.lookAgain);
  }

  /** After a change. Who has made it often leaves right away, or loads the record anew: then nothing is left to do. */
  private lookAgain = () => {
    const { signal } = this;
    const goOn = inSameTone();
    setTimeout(() => !signal.aborted && Actions.isOpen(this.opening?.id) && goOn(this.reload));
  };

  override async fetchData() {
    const { signal } = this;
    this.setState({ hasFailed: false });
    const record = await this.load().catch((reason: unknown) => {
      if (isFault(reason)) BugsnagHelper.notify(reason);
      return undefined;
    });
    if (!signal.aborted) this.setState((before) => ({ record: record || before.record, hasFailed: !record }));
  }

  override renderView() {
    const { record, hasFailed } = this.state;
    const instead = hasFailed ? <PageFailed onRetry={this.reload} /> : <LoadingSpinner />;
    const bar = this.navigation(record);
    return (
      <View style={styles.screen}>
        {bar && <NavBar {...bar} />}
        {record ? this.renderRecord(record) : <View style={styles.instead}>{instead}</View>}
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 }, instead: { flex: 1, justifyContent: 'center' } });
