import { action } from 'mobx';

/** Applies the answer of a request, in an action, and tells whether it has come. What can't be had stays as it was. */
export const take = <Answer>(request: Promise<Answer>, apply: (answer: Answer) => unknown): Promise<boolean> =>
  request.then(
    action((answer) => {
      apply(answer);
      return true;
    }),
    () => false,
  );

/** Whether all of them have come. */
export const allOf = async (...parts: Promise<boolean>[]): Promise<boolean> =>
  (await Promise.all(parts)).every(Boolean);
