import { lazyScreen, type Screen } from '@/components/lazyScreen';
import type { SceneKey } from '@/platform/router';
import { MainScreen } from '@/scene/main/MainScreen';
import { SplashScene } from '@/scene/main/SplashScene';

/** The gallery is there for those who build the app. */
export const isWorkshop = __DEV__ || process.env.EXPO_PUBLIC_WORKSHOP === 'true';

/** Scene key to screen. What has no row here cannot be opened. */
export const scenes: Readonly<Partial<Record<SceneKey, Screen>>> = {
  SplashScene,
  MainScreen,
  ...(isWorkshop && { Gallery: lazyScreen(() => import('@/scene/gallery/GalleryScene'), 'GalleryScene') }),
  LoginScreen: lazyScreen(() => import('@/scene/account/login/LoginScreen'), 'LoginScreen'),
  RegScreen: lazyScreen(() => import('@/scene/account/registration/RegScreen'), 'RegScreen'),
  ForgetPassword: lazyScreen(() => import('@/scene/account/password/ForgetPassword'), 'ForgetPassword'),
  ModifyPwd: lazyScreen(() => import('@/scene/account/password/ModifyPwd'), 'ModifyPwd'),
  WXBindPhoe: lazyScreen(() => import('@/scene/account/wechat/WXBindPhoe'), 'WXBindPhoe'),
  AccountSafety: lazyScreen(() => import('@/scene/account/safety/AccountSafety'), 'AccountSafety'),
  SafetyCenter: lazyScreen(() => import('@/scene/account/safety/SafetyCenter'), 'SafetyCenter'),
  DeleteAccount: lazyScreen(() => import('@/scene/account/safety/DeleteAccount'), 'DeleteAccount'),
  CancelAccount: lazyScreen(() => import('@/scene/account/safety/CancelAccount'), 'CancelAccount'),
  MessageScene: lazyScreen(() => import('@/scene/message/MessageScene'), 'MessageScene'),
  MessageScene2: lazyScreen(() => import('@/scene/message/MessageScene2'), 'MessageScene2'),
  RealTimeDetails: lazyScreen(() => import('@/scene/message/RealTimeDetails'), 'RealTimeDetails'),
  MsgDetail: lazyScreen(() => import('@/scene/message/MsgDetail'), 'MsgDetail'),
  JpushConfig: lazyScreen(() => import('@/scene/message/JpushConfig'), 'JpushConfig'),
  DocumentPDF: lazyScreen(() => import('@/scene/common/DocumentPDF'), 'DocumentPDF'),
  MailList: lazyScreen(() => import('@/scene/common/MailList'), 'MailList'),
  SelectDate: lazyScreen(() => import('@/scene/common/SelectDate'), 'SelectDate'),
  SelectList: lazyScreen(() => import('@/scene/common/SelectList'), 'SelectList'),
  ComAgreement: lazyScreen(() => import('@/scene/mine/ComAgreement'), 'ComAgreement'),
};
