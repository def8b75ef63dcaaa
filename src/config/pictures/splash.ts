import { pictures } from '@/platform/pictures';

/** Apart from the other pictures, so that the first screen doesn't wait for all of them. */
export const { splash } = pictures({ splash: require('@/assets/splash/splash.jpg') });
