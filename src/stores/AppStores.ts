import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import { LoginStore } from './account/LoginStore';
import { AuthStore } from './certification/AuthStore';
import { AppState } from './shell/AppState';

/** The stores that are there from the start of the app, and so hear of every setting and of the end of every login. */
export const AppStores = { AppState, LoginStore, AuthStore, PickerDataStore, GetUserAppLimitStore } as const;
