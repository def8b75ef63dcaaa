import { act, cleanup, fireEvent, screen } from '@testing-library/react-native';
import { layOutTabs, renderScenes, takeTime } from '@/components/scenes.testing';
import { ApiTokenService } from '@/network/ApiTokenService';
import { HttpClient } from '@/network/HttpClient';
import { Loads } from '@/network/Loads';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions, type SceneKey } from '@/platform/router';
import { wire } from '@/platform/wiring';
import { scenes } from './scenes';
import { wiring } from './wiring';

const roles = ['button', 'radio', 'checkbox', 'link'] as const;

/**
 * The app as a phone starts it, for tests that load this file anew each time: it knows nothing yet. Its user waits until
 * every request has ended, looks once for a control, and does without one that isn't there.
 */
export function startApp(token: string) {
  const reads = new Set<string>();
  const writes: { operation: string | undefined; body: unknown }[] = [];
  let [asked, underWay] = [0, 0];
  const send = HttpClient.prototype.fetch;
  HttpClient.prototype.fetch = function (url, init, kind) {
    if (kind === 'write')
      writes.push({ operation: /\w+(\?.*)?$/.exec(url)?.[0], body: JSON.parse(String(init?.body || '{}')) });
    else reads.add(url.replace(/^http:\/\/platform/, ''));
    [asked, underWay] = [asked + 1, underWay + 1];
    return send.call(this, url, init, kind).finally(() => underWay--);
  };

  const quiet = async () => {
    for (let turns = 0; turns < 2; turns++) {
      await new Promise((resolve) => setTimeout(resolve, 0));
      if (underWay > 0) turns = 0;
    }
  };
  async function settle(work: () => unknown) {
    await act(async () => void work());
    for (let before = -1; before < asked;) {
      before = asked;
      await act(quiet);
    }
  }

  const find = (name: string | RegExp) =>
    roles.flatMap((role) => screen.queryAllByRole(role, { name }))[0] ?? screen.queryAllByText(name)[0];

  /** Presses what has these names or shows these texts, one after the other. */
  async function tap(...names: (string | RegExp)[]) {
    for (const name of names) {
      const target = find(name);
      if (target) await settle(() => fireEvent.press(target));
    }
  }

  return {
    reads,
    writes,
    tap,
    /** Opens this row's list, and takes an entry if it is there. */
    async choose(row: RegExp, entry: string) {
      await tap(row);
      await (find(entry) ? tap(entry, '确定') : tap('取消'));
    },
    async open(scene: SceneKey, props: object) {
      BugsnagHelper.init(() => {});
      wire(wiring);
      takeTime();
      ApiTokenService.setToken(token);
      await Loads.ask('start');
      Actions.reset('MainScreen');
      renderScenes({ ...scenes, MainScreen: undefined });
      await settle(() => Actions.open(scene as 'Gallery', props));
      if (screen.queryByTestId('tab-pages')) await settle(layOutTabs);
    },
    /** Types into the field with this label or placeholder, if it can be edited. */
    async fill(name: string, value: string) {
      const field = screen.queryAllByPlaceholderText(name)[0] ?? screen.queryAllByLabelText(name)[0];
      if (field && !field.props.readOnly) await settle(() => fireEvent.changeText(field, value));
    },
    /** The line is good again: what was missing comes, and what was said of it is put away. */
    async goOn() {
      await settle(() => Loads.hurry());
      await tap('重试', '知道了');
    },
    close() {
      cleanup();
      Loads.stop();
    },
  };
}

export type App = ReturnType<typeof startApp>;
