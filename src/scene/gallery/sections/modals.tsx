/*
 * Shows dialogs and toasts, each behind a button. Both sections describe their samples as a record
 * from button text to content: dialog configurations in one, functions in the other. The
 * configurations are first turned into functions that show them, so a single Buttons component can
 * serve both. Choices made in a dialog are mostly reported by told, which prints them in a toast.
 */
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { TextField } from '@/components/form/TextField';
import { ButtonEnum, ModalEnum, PositionEnum, type ModalConfig } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

const styles = StylesUtil.create({
  field: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.page,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: {
    minHeight: 44,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Colors.card,
  },
});

const question = '确认接单后请按时到达装货地，逾期未到将影响您的信用评分。';
/**
 * JSON.stringify returns undefined for a missing choice, which would be printed as a word, so it
 * is replaced by an empty string. Texts keep their quotes: told('抢单') shows 已选择 "抢单".
 */
const told = (choice?: unknown) => Toast.info(`已选择 ${JSON.stringify(choice) ?? ''}`);

/**
 * Type, title and handlers may be left out, as in 确认, which states no type. The keys become the
 * button texts, in this order.
 */
const configs: Readonly<Record<string, ModalConfig>> = {
  提醒: { type: ModalEnum.Alert, content: question, submitText: '知道了' },
  确认: { content: question, isShowClose: true, onSubmit: told },
  长文字: { content: question.repeat(24), onSubmit: told },
  表单: {
    title: '填写备注',
    content: (
      <View style={styles.field}>
        <TextField placeholder="请输入备注" />
      </View>
    ),
    btnAutoHide: false,
    // Stays pending for three seconds, long enough to see how the dialog behaves during a slow
    // submission while btnAutoHide is off.
    onSubmit: () => new Promise((resolve) => setTimeout(resolve, 3000)),
  },
  按钮组: {
    type: ModalEnum.Common,
    title: '选择发布方式',
    content: '发布后承运商可以立即看到货源。',
    buttons: [
      { text: '稍后', textStyle: { color: Colors.dimText } },
      { type: ButtonEnum.Line },
      { text: '竞价', onClick: () => told('竞价') },
      { type: ButtonEnum.Line },
      { text: '抢单', onClick: () => told('抢单') },
    ],
  },
  自定义: {
    type: ModalEnum.Custom,
    position: PositionEnum.Top,
    content: <Text style={{ padding: 40 }}>{question}</Text>,
  },
  底部面板: { type: ModalEnum.Popup, title: '选择车型', content: <View style={{ height: 200 }} />, onSubmit: told },
  付款方式: { type: ModalEnum.PayMethod, modalData: ['线上支付', '线下支付', '预付款', '油卡'], onSubmit: told },
  支付密码: { type: ModalEnum.PayPwdSet, onSubmit: told },
  出错: { type: ModalEnum.Tips, content: '收款账户尚未开通，暂时不能提现。' },
  看大图: { type: ModalEnum.EnlargeImg, modalData: Images.newbroker.idcard_front },
};

/**
 * Unlike the configurations, these are ready to be called, so they go to Buttons as they are.
 */
const toasts = {
  加载中: () => {
    const toast = Toast.loading('正在提交');
    // A loading toast is taken down through the handle that Toast.loading returned. The timer
    // calls hide without its object, so hide must not depend on this.
    setTimeout(toast.hide, 3000);
  },
  成功: () => Toast.success('提交成功'),
  失败: () => Toast.fail('余额不足，请先充值后再支付运费'),
  提示: () => Toast.info('请先选择车辆'),
  文字: () => Toast.plain('再按一次退出应用'),
};

/**
 * Names serve as both key and label, and a record cannot hold one twice, so the keys are unique.
 * The void drops whatever an action returns, so onPress gives OnceTouch undefined and never a
 * promise or a toast handle.
 */
const Buttons = ({ actions }: { actions: Readonly<Record<string, () => unknown>> }) => (
  <View style={styles.buttons}>
    {Object.entries(actions).map(([name, act]) => (
      <OnceTouch key={name} style={styles.button} onPress={() => void act()}>
        <Text>{name}</Text>
      </OnceTouch>
    ))}
  </View>
);

export const modals: GallerySection = {
  title: '弹窗',
  // Rebuilds the record with the same names but a function for each configuration, so a dialog is
  // shown on a press and not during render. The same configuration object is used again on the
  // next press and must stay unmodified.
  render: () => (
    <Buttons
      actions={Object.fromEntries(Object.entries(configs).map(([name, config]) => [name, () => Modals.show(config)]))}
    />
  ),
};

export const messages: GallerySection = { title: '轻提示', render: () => <Buttons actions={toasts} /> };
