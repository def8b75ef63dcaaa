/*
 * Answers what the app asks about its configuration: addresses, business switches, formats, roles,
 * pictures, translation and version. Most handlers call `of` with the request, which finds the
 * settings for the caller's account, and then pick one section from them. Questions about another
 * enterprise go through ofEnterprise instead. The handlers store nothing themselves.
 */
import { TransportStatusEnum } from '@/config/enums/waybills';
import { SysConfigServiceServiceProxy } from '@/services/auth/configuration';
import { ConsignmentServiceProxy } from '@/services/bill/consignment';
import { PatternSetServiceProxy } from '@/services/bill/patternSet';
import { SettingServiceProxy } from '@/services/bill/setting';
import { SourceOrderServiceProxy } from '@/services/bill/sourceOrder';

import { membersOf } from '../model/accounts';
import type { Platform } from '../model/platform';
import { type Login, serve, serveAddress, serveGuests } from '../routes';
import { accountSettingsOf, settingsOf } from '../model/settings';

/**
 * Turns a plain record into the key and value pairs that the list answers use.
 */
const listOf = (values: Readonly<Record<string, string>>) =>
  Object.entries(values).map(([key, value]) => ({ key, value }));

export const settings = ({ documents }: Platform) => {
  // Login is partial because guests call this too, so settingsOf may be given no account at all.
  const of = ({ account }: Partial<Login>) => settingsOf(documents, account);
  /** Its enterprise's settings are those of whoever belongs to it. */
  const ofEnterprise = (enterpriseId: string) => {
    // The first member stands for the whole enterprise. Without members the result is undefined,
    // so callers have to use optional chaining.
    const [account] = membersOf(documents, enterpriseId);
    return account && accountSettingsOf(documents, account);
  };

  return [
    ...serveGuests(SysConfigServiceServiceProxy, {
      /** The app moves to the addresses that it reads here. */
      getSysConfig: (call) => {
        // Both addresses are set after the spread, so they replace whatever the stored system
        // settings hold under these names. The app therefore stays on the origin through which it
        // made this request.
        const { origin } = new URL(call.request.url);
        const { system, login } = of(call);
        return {
          SysConfigObj: { ...system, serviceURL: origin, apiServiceURL: origin },
          LoginValidType: login.validType,
        };
      },
    }),
    ...serveGuests(PatternSetServiceProxy, { getAppInfo: (call) => of(call).appInfo }),
    ...serve(PatternSetServiceProxy, {
      getPatternSet: ({ account }) => accountSettingsOf(documents, account).patternSet,
      // An enterprise without members gets undefined here, not a default pattern set.
      getPatternSetByEnterpriseId: ({ query }) => ofEnterprise(query.enterpriseId)?.patternSet,
    }),
    ...serveGuests(SettingServiceProxy, {
      getSetting: (call) => of(call).business[call.query.Key],
      // Looks up the Key in the caller's own settings, exactly as getSetting does.
      getSettingByOrgcode: (call) => of(call).business[call.query.Key],
      getAllSettingByTop: (call) => listOf(of(call).business),
      getFormatSetting: (call) => ({ formatList: listOf(of(call).decimals) }),
      getDriverSetting: (call) => ({ items: listOf(of(call).driver) }),
      getLogisticsSetting: (call) => ({ items: listOf(of(call).logistics) }),
      getAddValueClientConfig: (call) => ({ isOpenStorage: of(call).isOpenStorage }),
      getSettingFields: (call) => of(call).fields,
    }),
    ...serve(SettingServiceProxy, {
      // The empty text covers two cases: the enterprise has no members, or its role settings lack
      // the key.
      getRoleSettingItemByEnterpriseId: ({ query }) => ({
        value: ofEnterprise(query.EnterpriseId)?.role[query.SettingKey] ?? '',
      }),
      getDriverTaxSetting: ({ account }) => ({
        value: accountSettingsOf(documents, account).role.DriverSettleType ?? '',
      }),
    }),
    ...serve(ConsignmentServiceProxy, {
      getVelmoraDeviceIsOpen: (call) => of(call).hasTrackingDevice,
      // The limit on pictures is looked up by status, so a status added to this list needs its own
      // entry in pictures.
      getProcessSetting: (call) => ({
        items: [TransportStatusEnum.Loadable, TransportStatusEnum.Acceptance].map((currentStatus) => ({
          currentStatus,
          picMaxNum: of(call).pictures[currentStatus],
        })),
      }),
    }),
    ...serve(SourceOrderServiceProxy, {
      getSettingIsAutoDenominated: (call) => of(call).pricing.auto,
      getSettingIsOpenFixedPrice: (call) => of(call).pricing.fixed,
    }),
    serveAddress('GET', '/api/services/Auth/ls/get', (call) => Response.json(of(call).translation)),
    serveAddress('POST', '/api/Apk/GetVersion', (call) => Response.json(of(call).version)),
  ];
};
