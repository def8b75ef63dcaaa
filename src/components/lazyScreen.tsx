import { action, observable, observableRef } from 'mobx';
import { observer } from 'mobx-react';
import { use, useLayoutEffect, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppBasicModule } from 'kiv-app-basic-module/AppBasicModule';
import { BasicModuleImages } from 'kiv-app-basic-module/BasicModuleImages';
import { Notice } from 'kiv-app-basic-module/Notice';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { NavBar } from './NavBar';
import { OpeningContext } from './opening';

export type Screen = ComponentType<object>;

class ScreenFile {
  @observableRef accessor screen: Screen | undefined;
  @observable accessor hasFailed = false;

  constructor(private readonly read: () => Promise<Screen>) {}

  /** A failure isn't kept: the next call tries again. */
  load = async (): Promise<void> => {
    if (this.screen) return;
    this.settle(undefined, false);
    try {
      this.settle(await this.read(), false);
    } catch (error) {
      BugsnagHelper.notify(error as Error);
      this.settle(undefined, true);
    }
  };

  @action private settle(screen: Screen | undefined, hasFailed: boolean) {
    this.screen ??= screen;
    this.hasFailed = hasFailed;
  }
}

const files: ScreenFile[] = [];

/**
 * A screen whose file runs when it is first drawn. A phone has the file at hand, and draws the screen before it shows
 * the frame. Not `lazy`: React holds back for 300 ms what follows a fallback, and never tries a failed load again.
 */
export function lazyScreen<Name extends string>(read: () => Promise<Record<Name, unknown>>, name: Name): Screen {
  const file = new ScreenFile(async () => (await read())[name] as Screen);
  files.push(file);
  return observer(function LazyScreen(props: object) {
    useLayoutEffect(() => void file.load(), []);
    if (file.screen) return <file.screen {...props} />;
    return file.hasFailed ? <NotLoaded onRetry={file.load} /> : null;
  });
}

/** For a browser, which has to fetch each screen: one after the other while nothing else goes on, until one fails. */
export async function fetchScreensAhead(): Promise<void> {
  for (const file of files) {
    await new Promise((resolve) => requestIdleCallback(resolve));
    await file.load();
    if (file.hasFailed) return;
  }
}

function NotLoaded({ onRetry }: { onRetry: () => unknown }) {
  const opening = use(OpeningContext);
  const { networkConnectionFailed, tryAgain } = AppBasicModule.appData;
  return (
    <View style={styles.page}>
      {opening && opening.id !== Actions.stack[0]?.id && <NavBar />}
      <View style={styles.notice}>
        <Notice
          image={BasicModuleImages.default.no_network}
          title={networkConnectionFailed}
          buttonText={tryAgain}
          onClick={onRetry}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: '#F7F7F7' },
  notice: { flex: 1, justifyContent: 'center' },
});
