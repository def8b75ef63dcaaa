import { action, observable, observableRef, when } from 'mobx';
import { observer } from 'mobx-react';
import { use, useEffect, useLayoutEffect, useState, type ComponentType, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { AppBasicModule } from 'kiv-app-basic-module/AppBasicModule';
import { BasicModuleImages } from 'kiv-app-basic-module/BasicModuleImages';
import { LoadingSpinner } from 'kiv-app-basic-module/LoadingSpinner';
import { Notice } from 'kiv-app-basic-module/Notice';
import { Loads } from '@/network/Loads';
import type { Matter } from '@/network/take';
import { Colors } from '@/platform/colors';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { NavBar } from './NavBar';
import { OpeningContext } from './opening';

export type Screen = ComponentType<object>;

class ScreenFile {
  @observableRef accessor screen: Screen | undefined;
  @observable accessor hasFailed = false;

  constructor(private readonly read: () => Promise<Screen>) {}

  fetch = async (): Promise<void> => this.settle(this.screen ?? (await this.read()), false);

  /** For a screen that is wanted now. A failure isn't kept: the next call tries again. */
  load = async (): Promise<void> => {
    this.settle(undefined, false);
    await this.fetch().catch((error: Error) => {
      BugsnagHelper.notify(error);
      this.settle(undefined, true);
    });
  };

  @action private settle(screen: Screen | undefined, hasFailed: boolean) {
    this.screen ??= screen;
    this.hasFailed = hasFailed;
  }
}

/** What fetches each of them, for a browser that does so ahead. */
export const lazyScreens: (() => Promise<void>)[] = [];

/**
 * A screen whose file runs when it is first drawn. A phone has the file at hand, and draws the screen before it shows
 * the frame. Not `lazy`: React holds back for 300 ms what follows a fallback, and never tries a failed load again.
 * A form waits a moment for what forms read, and for good for the answers that it `needs`.
 */
export function lazyScreen<Name extends string>(
  read: () => Promise<Record<Name, unknown>>,
  name: Name,
  needs?: readonly Matter[],
): Screen {
  const file = new ScreenFile(async () => (await read())[name] as Screen);
  lazyScreens.push(file.fetch);
  return observer(function LazyScreen(props: object) {
    useLayoutEffect(() => void file.load(), []);
    const drawn = file.screen && <file.screen {...props} />;
    if (drawn) return needs ? <Waiting for={needs}>{drawn}</Waiting> : drawn;
    if (file.hasFailed) return <NotLoaded onRetry={file.load} />;
    return Platform.OS === 'web' ? <LoadingSpinner /> : null;
  });
}

/** What is drawn once stays: a form must not lose what was typed because another login begins. */
function Waiting({ for: needs, children }: { for: readonly Matter[]; children: ReactNode }) {
  const [isDrawn, setDrawn] = useState(() => !Loads.isAwaited && Loads.knows(...needs));
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (isDrawn) return undefined;
    if (isLate)
      return when(
        () => Loads.knows(...needs),
        () => setDrawn(true),
      );
    let isGone = false;
    void Promise.all([Loads.obtain(...needs), Loads.catchUp()]).then(([isKnown]) => {
      if (!isGone) (isKnown ? setDrawn : setLate)(true);
    });
    return () => {
      isGone = true;
    };
  }, [needs, isDrawn, isLate]);
  if (isDrawn) return children;
  return isLate ? (
    <NotLoaded onRetry={() => setLate(false)} />
  ) : (
    <Frame>
      <LoadingSpinner />
    </Frame>
  );
}

function NotLoaded({ onRetry }: { onRetry: () => unknown }) {
  const { networkConnectionFailed, tryAgain } = AppBasicModule.appData;
  return (
    <Frame>
      <Notice
        image={BasicModuleImages.default.no_network}
        title={networkConnectionFailed}
        buttonText={tryAgain}
        onClick={onRetry}
      />
    </Frame>
  );
}

/** Leads back, except from the lowest scene. */
function Frame({ children }: { children: ReactNode }) {
  const opening = use(OpeningContext);
  return (
    <View style={styles.page}>
      {opening && opening.id !== Actions.stack[0]?.id && <NavBar />}
      <View style={styles.notice}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: Colors.page },
  notice: { flex: 1, justifyContent: 'center' },
});
