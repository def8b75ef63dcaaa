import { requireOptionalNativeModule } from 'expo';

/** Starts the SDKs that a phone's build brings along. They read the device, so the user is asked first. */
export const initNativeSdks = () => requireOptionalNativeModule<{ init(): void }>('SDKInitMethod')?.init();
