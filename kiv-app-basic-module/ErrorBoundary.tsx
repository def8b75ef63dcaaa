import { Component, type ErrorInfo, type ReactNode } from 'react';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { AppBasicModule } from './AppBasicModule';
import { Notice } from './Notice';

/** Keeps a failure while drawing to the part of the app that it befell. */
export class ErrorBoundary extends Component<{ children?: ReactNode; onError?: () => void }, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: Error, info: ErrorInfo) {
    console.warn('出现错误：', info.componentStack);
    BugsnagHelper.notify(error);
    this.props.onError?.();
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    // The whole stack goes: the way back would lead to the scene that failed.
    return <ErrorView pressEvent={() => Actions.reset('MainScreen')} />;
  }
}

export function ErrorView({ title, pressEvent }: { title?: string; pressEvent?: () => void }) {
  const { systemError, clickReturnHome, returnHome } = AppBasicModule.appData;
  return <Notice title={title ?? systemError} content={clickReturnHome} buttonText={returnHome} onClick={pressEvent} />;
}
