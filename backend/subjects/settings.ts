import { SmallChangeRangeEnum } from '@/config/enums/settlement';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { SysConfigServiceServiceProxy } from '@/services/auth/configuration';
import { ConsignmentServiceProxy } from '@/services/bill/consignment';
import { PatternSetServiceProxy } from '@/services/bill/patternSet';
import { SettingServiceProxy } from '@/services/bill/setting';
import { SourceOrderServiceProxy } from '@/services/bill/sourceOrder';

import { accountsOf } from '../accounts';
import type { Platform } from '../platform';
import { serve, serveAddress, serveGuests } from '../routes';
import { accountSettingsOf, settingsOf } from '../settings';

const listOf = (values: Readonly<Record<string, string>>) =>
  Object.entries(values).map(([key, value]) => ({ key, value }));

export const settings = ({ documents }: Platform) => {
  const now = () => settingsOf(documents);
  /** Its enterprise's settings are those of whoever belongs to it. */
  const ofEnterprise = (enterpriseId: string) => {
    const account = accountsOf(documents).find((other) => enterpriseId !== '' && other.enterpriseId === enterpriseId);
    return account && accountSettingsOf(documents, account);
  };

  return [
    ...serveGuests(SysConfigServiceServiceProxy, {
      /** The app moves to the addresses that it reads here. */
      getSysConfig: ({ request }) => {
        const { origin } = new URL(request.url);
        const { system, login } = now();
        return {
          SysConfigObj: { ...system, serviceURL: origin, apiServiceURL: origin },
          LoginValidType: login.validType,
        };
      },
    }),
    ...serveGuests(PatternSetServiceProxy, { getAppInfo: () => now().appInfo }),
    ...serve(PatternSetServiceProxy, {
      getPatternSet: ({ account }) => accountSettingsOf(documents, account).patternSet,
      getPatternSetByEnterpriseId: ({ query }) => ofEnterprise(query.enterpriseId)?.patternSet,
    }),
    ...serveGuests(SettingServiceProxy, {
      getSetting: ({ query }) => now().business[query.Key],
      getSettingByOrgcode: ({ query }) => now().business[query.Key],
      getAllSettingByTop: () => listOf(now().business),
      getFormatSetting: () => now().format,
      getDriverSetting: () => ({ items: listOf(now().driver) }),
      getLogisticsSetting: () => ({ items: listOf(now().logistics) }),
      getAddValueClientConfig: () => ({ isOpenStorage: now().isOpenStorage }),
      getSettingFields: () => now().fields,
    }),
    ...serve(SettingServiceProxy, {
      getRoleSettingItemByEnterpriseId: ({ query }) => ({
        value: ofEnterprise(query.EnterpriseId)?.role[query.SettingKey] ?? '',
      }),
      getDriverTaxSetting: ({ account }) => ({
        value: accountSettingsOf(documents, account).role.DriverSettleType ?? '',
      }),
      getMySmallChangeSetting: () => ({ isOpen: false, smallChangeRange: SmallChangeRangeEnum.None }),
    }),
    ...serve(ConsignmentServiceProxy, {
      getProcessSetting: () => ({
        items: [TransportStatusEnum.Loadable, TransportStatusEnum.Acceptance].map((currentStatus) => ({
          currentStatus,
          picMaxNum: now().pictures[currentStatus],
        })),
      }),
    }),
    ...serve(SourceOrderServiceProxy, {
      getSettingIsAutoDenominated: () => now().pricing.auto,
      getSettingIsOpenFixedPrice: () => now().pricing.fixed,
    }),
    serveAddress('GET', '/api/services/Auth/ls/get', () => Response.json(now().translation)),
    serveAddress('POST', '/api/Apk/GetVersion', () => Response.json(now().version)),
  ];
};
