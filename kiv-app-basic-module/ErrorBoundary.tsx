import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { AppBasicModule } from './AppBasicModule';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';

/** Keeps a failure while drawing to the part of the app that it befell. */
export class ErrorBoundary extends Component<{ children?: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: Error, info: ErrorInfo) {
    console.warn('出现错误：', info.componentStack);
    BugsnagHelper.notify(error);
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    // The whole stack goes: the way back would lead to the scene that failed.
    return <ErrorView title={AppBasicModule.appData.systemError} pressEvent={() => Actions.reset('MainScreen')} />;
  }
}

export function ErrorView({ title, pressEvent }: { title?: string; pressEvent?: () => void }) {
  const { systemError, clickReturnHome, returnHome } = AppBasicModule.appData;
  return (
    <View style={styles.page}>
      <Text style={styles.title}>{title ?? systemError}</Text>
      <Text style={styles.hint}>{clickReturnHome}</Text>
      <OnceTouch style={styles.button} onPress={pressEvent}>
        <Text style={styles.buttonText}>{returnHome}</Text>
      </OnceTouch>
    </View>
  );
}

const styles = StylesUtil.create({
  page: { marginTop: '40%', alignItems: 'center', paddingHorizontal: 24 },
  title: { fontSize: 17, color: '#333', textAlign: 'center' },
  hint: { marginTop: 8, fontSize: 14, color: '#666', textAlign: 'center' },
  button: {
    marginTop: 20,
    minWidth: 132,
    height: 44,
    borderRadius: 22,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFA632',
  },
  buttonText: { fontSize: 15, fontWeight: '500', color: '#FFF' },
});
