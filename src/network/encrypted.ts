import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';

/** `Encrypt` for the stores that the start loads: the cipher is large, and the first thing that is fetched after it. */
export async function encrypted(plain: string): Promise<string> {
  const { Encrypt } = await import('./aes').catch((reason: unknown) => {
    Toast.fail(text('appLogisticsHint:toast.networknotsmooth'));
    throw reason;
  });
  return Encrypt(plain);
}
