import { observer } from 'mobx-react';
import { Image, View } from 'react-native';
import { OnceTouch, Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { holds } from '@/components/Gate';
import { AuditState } from '@/config/enums/certification';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { PublishRow } from '@/scene/main/PublishRow';
import { LoginStore } from '@/stores/account/LoginStore';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';
import { UITemplateFactory, type PublishItem } from '@/stores/shell/UITemplateFactory';

const hideModal = () => GlobalModalStore.setIsShowPublicSource(false);

const refusals: Readonly<Partial<Record<string, TextKey>>> = {
  [AuditState.None]: 'components.pub_33',
  [AuditState.Auditing]: 'components.pub_36',
  [AuditState.AuditReject]: 'components.pub_39',
};

/** Publishing is for certified shippers; everybody else hears what is missing. */
function checkStatus(): boolean {
  if (!ApiTokenService.getToken()) {
    hideModal();
    Actions.open('LoginScreen', { showBack: true });
    return false;
  }
  const { shipperState = AuditState.None } = LoginStore.userInfo;
  return holds(shipperState === AuditState.Audited, () =>
    Toast.fail(text(refusals[shipperState] ?? 'appLogisticsHint:toast.nopublishpermission')),
  );
}

/** Opens the form of a plan or, without `isCreateOrder`, that of an order. */
const create = (props: { isCreateOrder?: true }) => () => {
  if (!checkStatus()) return;
  Actions.open('Create', { ...props, callBack: () => AppEventBus.emit(AppEvent.updateList) });
  hideModal();
};

const gotoPlan = create({ isCreateOrder: true });
const gotoOrder = create({});

function publishItems(): readonly (PublishItem & { readonly isShow?: boolean })[] {
  const { limitPoints } = LoginStore.roleLimit;
  return [
    {
      isShow: GetUserAppLimitStore.SourceOrderLimitCreate,
      color: '#FFF3E5',
      title: text('components.pub_76'),
      remark: text('components.pub_76_1'),
      img: Images.home.icon_plan,
      onPress: gotoPlan,
    },
    {
      isShow: !limitPoints || limitPoints.includes('CarrierOrderLimit.CreateSourceOrder'),
      color: '#DDF9FE',
      title: text('components.pub_77'),
      remark: text('components.pub_77_1'),
      img: Images.home.icon_order,
      onPress: gotoOrder,
    },
  ];
}

/** The choice between publishing a plan and an order. */
export const PublicSourceModal = observer(function PublicSourceModal() {
  const { bottom } = useInsets();
  const backgroundColor = UITemplateFactory.getUITemplate().getPublichModalBg();
  return (
    <Touch accessible={false} tabIndex={-1} style={styles.screen} onPress={hideModal}>
      <View style={[styles.panel, { backgroundColor, paddingBottom: bottom }]}>
        {publishItems().map((item) => item.isShow && <PublishRow key={item.title} item={item} />)}
        <OnceTouch aria-label={text('components.ban_275')} style={styles.close} onPress={hideModal}>
          <Image source={Images.home.icon_close} resizeMode="contain" style={styles.closeIcon} />
        </OnceTouch>
      </View>
    </Touch>
  );
});

const styles = StylesUtil.create({
  screen: { flex: 1, width: '100%', justifyContent: 'flex-end' },
  panel: {
    alignItems: 'center',
    paddingTop: 24,
    paddingHorizontal: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  /** In the place of the button that has opened the choice. */
  close: {
    width: 50,
    height: 50,
    marginBottom: 10,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.page,
  },
  closeIcon: { width: 24, height: 24 },
});
