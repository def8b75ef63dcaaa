import { wired, type Thunks } from '@/platform/wiring';
import type { UserInfo } from '@/services/auth/account';
import type { RoleLimit } from '@/services/auth/role';
import type { PatternSet } from '@/services/bill/patternSet';
import type { FieldSetting, FieldSettingGroup } from '@/services/bill/setting';
import type { RoleEnum } from './enums/account';

/** The field settings by which recognised certificate fields are checked. */
export type CheckedField =
  | 'enterpriseRegisterDate'
  | 'driverCertificateNumber'
  | 'transportationlicenseNo'
  | 'roadOperationPermitNo'
  | 'HouserName'
  | 'CarBrand'
  | 'RegisterLocal'
  | 'drivingLiscenceNo'
  | 'vehicleWeight'
  | 'vehicleLoadWeight'
  | 'vehicleLength'
  | 'vehicleWidth'
  | 'vehicleHeight';

/** What the settings and the start ask and tell the stores of other subjects. */
export interface ConnectedStores {
  LoginStore: {
    readonly userInfo: Partial<UserInfo>;
    readonly roleLimit: Partial<RoleLimit>;
    readonly patternSet: PatternSet;
    /** The tab on which the main tab screen opens. */
    readonly selectIndex: number;
    isOpenCreditRating: boolean;
    getAuthType(): RoleEnum;
  };

  LoginTypeStore: { setLoginType(type: string | undefined): void };

  AuthStore: {
    shipper: boolean;
    shipperAndCarrier: boolean;
    carrier: boolean;
    naturalPerson: boolean;
    getEnterpriseId(): string;
  };

  AuthFieldSettingStore: { readonly [Field in CheckedField]: Pick<Partial<FieldSetting>, 'checkRule'> } & {
    readonly DistanceWay?: Pick<Partial<FieldSetting>, 'isRequired'>;
    /** The platform's ways of pricing. */
    isAutoDenominated: boolean;
    isFixedPrice: boolean;
    isExistDirverStatement: boolean;
    /** Takes these groups, or asks the server for its own. */
    getServerConfig(groups?: readonly FieldSettingGroup[]): void;
  };

  OilCardStore: { setIsOpenOilCard(isOpen: boolean): void; refreshOilCard(): void };

  PayStore: {
    readonly isOpenPay: boolean;
    setOpenPay(isOpen: boolean): void;
    getMyBankEx(): void;
    getBalance(): void;
    getHasWallet(): void;
  };

  SettlementPayStore: { isOpenManagementExpense: boolean };

  FeedbackStore: { hasNewFeedMessage(): void };

  AgreementStore: { getHelpCenterListByOrgType(): void };
}

declare module '@/platform/wiring' {
  interface Wiring {
    stores: Thunks<ConnectedStores>;
  }
}

/** Reading a member calls its thunk. */
export const connectedStores = new Proxy({} as Readonly<ConnectedStores>, {
  get: (_, name: keyof ConnectedStores) => wired().stores[name](),
});
