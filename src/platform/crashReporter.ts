import { requireOptionalNativeModule } from 'expo';
import { redact } from './redact';

/** Takes a report where the build sends its reports. */
export type ReportSink = (report: { message: string; stack?: string }) => void;

/**
 * The crash reporter that a phone's build brings along. It hears of faults from the start on, and has to keep them to
 * itself until the user has agreed and `initNativeSdks` starts it.
 */
const native = requireOptionalNativeModule<{ notify: ReportSink }>('CrashReporter');

const toBuild: ReportSink = (report) => (native ? native.notify(report) : console.warn(report.message));

/** The crash reporter. Reports made before `init` are logged and dropped; every report is redacted. */
export class BugsnagHelper {
  static bugsnag: ReportSink | undefined;

  static init(sink: ReportSink = toBuild) {
    this.bugsnag ??= sink;
  }

  static notify(error: Error) {
    const report = { message: redact(error.message), stack: error.stack && redact(error.stack) };
    if (this.bugsnag) this.bugsnag(report);
    else console.warn('not reported:', report.message);
  }
}
