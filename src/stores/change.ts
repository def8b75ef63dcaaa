import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';

export const whileWaiting = <Answer>(request: Promise<Answer>, waiting: TextKey = 'appLogisticsHint:toast.loading') =>
  Toast.during(text(waiting), request);

/** The server answers false for what it hasn't done, without a word. */
export async function change(request: Promise<boolean>, { waiting, done }: { waiting?: TextKey; done?: TextKey }) {
  const isDone = await whileWaiting(request, waiting);
  if (!isDone) Toast.fail(text('appLogisticsHint:toast.notcarriedout'));
  else if (done) Toast.info(text(done));
  return isDone;
}
