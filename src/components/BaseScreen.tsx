import { Component, type ContextType, type ReactNode } from 'react';
import { ErrorBoundary } from 'kiv-app-basic-module/ErrorBoundary';
import { settled } from 'kiv-app-basic-module/settled';
import { tellRefusal } from '@/network/tellRefusal';
import { AppEventBus, type AppEvents } from '@/platform/AppEventBus';
import { Actions, type SceneKey } from '@/platform/router';
import { dealResponse, requestPromise } from './buttons/DealData';
import { Work, WorkContext } from './buttons/Work';
import type { FormHandle } from './form/RowDescriptor';
import { ModalEnum, type ModalConfig } from './modal/ModalConfig';
import { Modals, type ModalHandle } from './modal/Modals';
import { closeScene, OpeningContext } from './opening';

/** The base of every screen: one life cycle, one drawing frame, one modal. */
export abstract class BaseScreen<Props = object, State = object> extends Component<Props, State> {
  static override contextType = OpeningContext;

  isUnmount = false;
  /** Stands for the fetch under way: aborted when the screen closes or fetches anew. */
  controller = new AbortController();
  /** Set by a screen whose back key does what its back arrow does: `onBack`, which may ask first. */
  protected readonly takesBackKey: boolean = false;

  /** The form that the screen shows last. */
  commonRowRef: FormHandle | null = null;
  generateFormRef = (form: FormHandle | null): void => {
    this.commonRowRef = form;
  };
  /** What the server refuses is marked in the form; who has left it is told. */
  markRefusal = (reason: unknown): void =>
    this.commonRowRef ? this.commonRowRef.dealCatch(reason) : tellRefusal(reason);

  /** The two halves of a request button. */
  readonly requestPromise = requestPromise;
  readonly dealResponse = dealResponse;

  private readonly work = new Work();
  private modal?: ModalHandle;
  private readonly subscriptions: { remove(): void }[] = [];

  get signal(): AbortSignal {
    return this.controller.signal;
  }

  /** The opening that the screen is drawn for; none for what stands over all scenes. */
  protected get opening() {
    return this.context as ContextType<typeof OpeningContext>;
  }

  abstract renderView(): ReactNode;

  /** Prepares what the screen needs before it fetches. */
  initData(): void {}
  /** Fetches what the screen shows. */
  fetchData(): unknown {
    return undefined;
  }
  /** Leaves nothing behind when the screen closes. */
  clearData(): void {}

  /** Fetches again; what the earlier fetch still brings is dropped. */
  reload = async (): Promise<void> => {
    if (this.isUnmount) return;
    this.controller.abort();
    this.controller = new AbortController();
    return settled(Promise.resolve(this.fetchData()));
  };

  /** Starts a request for this screen. An answer that comes after the screen closed, or fetched anew, is dropped. */
  async fetchSignal<Result>(start: () => Promise<Result>): Promise<Result> {
    const { signal } = this;
    if (signal.aborted) return Promise.reject();
    const result = await start();
    if (signal.aborted) throw new Error('');
    return result;
  }

  /** Shows the screen's modal, in place of the one that it shows. */
  showModal = (config: ModalConfig): void => {
    if (this.isUnmount) return;
    if (this.modal?.isShown) this.modal.update(config);
    else this.modal = Modals.show(config, this.opening?.id ?? 'every');
  };

  hideModal = (): void => this.modal?.hide();

  getModalEnum = () => ModalEnum;

  /** Closes this screen, and no other that has come on top. */
  close = (): void => closeScene(this.opening);

  /** Closes all above that scene; this screen alone when it isn't open, and nothing when the user has left. */
  protected returnTo(key: SceneKey): void {
    if (!this.isUnmount && !Actions.popTo(key)) this.close();
  }

  /** Hears of an event until the screen closes. */
  protected listen<Name extends keyof AppEvents>(name: Name, handler: (...args: AppEvents[Name]) => void): void {
    this.subscriptions.push(AppEventBus.addListener(name, handler));
  }

  /** What the back arrow does; a screen may ask first, or tell its opener. */
  onBack = (): void => this.close();

  override componentDidMount() {
    if (this.takesBackKey && this.opening) Actions.answerBack(this.opening.id, () => this.onBack());
    this.initData();
    void settled(Promise.resolve(this.fetchData()));
  }

  override componentWillUnmount() {
    this.isUnmount = true;
    this.modal?.hide();
    this.subscriptions.forEach((subscription) => subscription.remove());
    this.clearData();
    this.controller.abort();
  }

  override render() {
    return (
      <WorkContext value={this.work}>
        <ErrorBoundary>{this.draw()}</ErrorBoundary>
      </WorkContext>
    );
  }

  /** The boundary catches only what fails inside it. */
  private draw(): ReactNode {
    try {
      return this.renderView();
    } catch (error) {
      return <Failed error={error} />;
    }
  }
}

function Failed({ error }: { error: unknown }): ReactNode {
  throw error;
}
