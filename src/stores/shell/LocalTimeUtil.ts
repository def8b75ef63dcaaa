import { now } from '@/platform/chinaTime';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { LoginStore } from '@/stores/account/LoginStore';

export const LocalTimeUtil = {
  /** Keeps the day of the month on which this account has closed the reminder of its certificates. */
  saveCertificatesReturnLocalTime(): void {
    const key = `${StorageKeys.certificatesReturnKey}-${LoginStore.userInfo.accountName ?? ''}`;
    StorageUtil.saveStringData(key, String(now().date()));
  },
};
