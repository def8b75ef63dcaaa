import { compileForm, type FormScope } from './compileForm';
import { longForm, settingsOf } from './longForm.sample';

const scope: FormScope = {
  rootObj: {
    authData: { head_plateNumber: '川A12345' },
    isDetails: false,
    getIfHeadConfig: settingsOf,
    requestPromise: (submit: unknown) => submit,
    dealResponse: (submit: unknown) => submit,
  },
  pageOptions: { onChangeText: () => undefined, isCanRequest: () => undefined, submit: () => undefined },
  roots: { Regular: { checkInt: () => true } },
  translate: (key) => key,
  windowWidth: () => 390,
};

/** Microseconds that it takes to resolve every field of every row of the longest form once, as its first drawing does. */
export function measureFormEvaluation(times = 500): number {
  const form = compileForm(longForm);
  const evaluateAll = () => (form(scope).array as object[]).forEach((row) => Object.values(row));
  for (let time = 0; time < times; time++) evaluateAll();
  const start = performance.now();
  for (let time = 0; time < times; time++) evaluateAll();
  return ((performance.now() - start) * 1000) / times;
}
