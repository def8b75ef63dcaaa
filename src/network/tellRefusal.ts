import { Toast } from '@/platform/toast';
import type { Failure } from './transformResult';

/** Says what the server found wrong with the input, where no form marks it. The user knows of every other failure. */
export function tellRefusal(reason: unknown): void {
  const errors = Array.isArray(reason) ? (reason as Failure) : [];
  const text = errors
    .map(({ errorMessage }) => errorMessage)
    .filter(Boolean)
    .join('\n');
  if (text) Toast.fail(text, 3);
}
