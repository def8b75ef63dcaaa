import app from '../../app.json';
import { savedAddresses } from './savedAddresses';

/** What the app itself is built with. */
export const BuildConfig = {
  /** 1 skips the version check. */
  loginType: 0 as number,
  /** Map provider of the server's map pages. */
  mapChannel: 'baidu' as string,
  /** "2" is the second template, anything else the first. */
  uiTemplate: process.env.EXPO_PUBLIC_UI_TEMPLATE ?? '1',
  application_id: app.expo.android.package,
} as const;

/** Whoever can edit the addresses sends every login elsewhere: real users' builds have to ask for it. */
const editable = __DEV__ || process.env.EXPO_PUBLIC_EDITABLE === 'true';

const saved = editable ? savedAddresses.read() : undefined;

/** A page that was built without addresses talks to the server that it came from. */
const ownServer = globalThis.location?.origin ?? '';

/** The settings of this build. They are set in the environment of the build, see `.env`. */
export const buildSettings = {
  /** Base address of the back end. */
  appApi: saved?.appApi ?? (process.env.EXPO_PUBLIC_APP_API || ownServer),
  /** Base address of the server's web pages. */
  webApi: saved?.webApi ?? (process.env.EXPO_PUBLIC_WEB_API || ownServer),
  /** Base address of the version service. */
  auto_update_url: saved?.auto_update_url ?? (process.env.EXPO_PUBLIC_AUTO_UPDATE_URL || ownServer),
  /** Whether the server-address dialog lets the addresses be edited. */
  editable,
  /** Addresses entered by hand are in force, and the server doesn't replace them. */
  is_custom: saved !== undefined,
  currentVersion: app.expo.version,
  build_count: process.env.EXPO_PUBLIC_BUILD_COUNT ?? '1',
  clientKey: process.env.EXPO_PUBLIC_CLIENT_KEY ?? '',
  role: process.env.EXPO_PUBLIC_ROLE ?? '',
  product: process.env.EXPO_PUBLIC_PRODUCT ?? '',
  appName: process.env.EXPO_PUBLIC_APP_NAME ?? '',
  appleId: process.env.EXPO_PUBLIC_APPLE_ID ?? '',
  /** Script packages are looked for. */
  is_update: process.env.EXPO_PUBLIC_IS_UPDATE === 'true',
  themeColor: process.env.EXPO_PUBLIC_THEME_COLOR ?? '',
  contactHelpTel: process.env.EXPO_PUBLIC_CONTACT_HELP_TEL ?? '',
  weChatPublicNo: process.env.EXPO_PUBLIC_WECHAT_PUBLIC_NO ?? '',
  companyEmail: process.env.EXPO_PUBLIC_COMPANY_EMAIL ?? '',
  companyAddress: process.env.EXPO_PUBLIC_COMPANY_ADDRESS ?? '',
  /** Of the e-mail address that is suggested to a bank which asks for one. */
  walletMailDomain: process.env.EXPO_PUBLIC_WALLET_MAIL_DOMAIN ?? '',
  /** The site at which the operator's filing number is looked up. */
  filingLookupUrl: process.env.EXPO_PUBLIC_FILING_LOOKUP_URL ?? '',
  /** Opens the server's map pages, until the server has named a key of its own. */
  mapWebKey: process.env.EXPO_PUBLIC_MAP_WEB_KEY ?? '',
  /** Four pieces, joined to the key that the servers decrypt passwords with, and its vector. */
  aesKeyPieces: (process.env.EXPO_PUBLIC_AES_KEY ?? '').split(','),
  aesVector: process.env.EXPO_PUBLIC_AES_VECTOR ?? '',
  /** Stands in every request for an SMS code. */
  smsMarker: process.env.EXPO_PUBLIC_SMS_MARKER ?? '',
  /** Typed on the login screen, this pair opens the server-address dialog. It belongs to no account. */
  addressAccess: {
    phone: process.env.EXPO_PUBLIC_ADDRESS_PHONE ?? '',
    password: process.env.EXPO_PUBLIC_ADDRESS_PASSWORD ?? '',
  },
};
