/*
 * Shows the form's row kinds empty, filled, wrong and locked, followed after a block of rows that
 * need no value. For each state the examples are copied, and each copy gets a MobX box that holds
 * its value. The form reads the box through a getter and writes to it through the change handlers,
 * so the rows behave as in a live form with no store behind them. For the wrong state, error
 * messages are pushed in once the form is mounted.
 */
import { action, observable } from 'mobx';
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonRow } from '@/components/form/CommonRow';
import type { FormHandle, RowDescriptor, RowKind } from '@/components/form/RowDescriptor';
import { IconButton } from '@/components/form/rows/IconButton';
import { ModalPicker } from '@/components/picker/ModalPicker';
import type { ChosenRegion, RegionChoice } from '@/components/region/RegionRow';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';
import { SAMPLE } from './photos';

/**
 * Must stand above the row lists: plain reads these styles while the module loads, and a const
 * further down would throw there. The margin of -12 cancels the gallery's padding of 12, so the
 * rows reach the screen's edges.
 */
const styles = StylesUtil.create({
  states: { gap: 16, marginHorizontal: -12 },
  buttons: { flexDirection: 'row', marginTop: 8 },
  title: { marginHorizontal: 12, fontSize: 13, color: Colors.faintText },
  custom: { padding: 12, fontSize: 13, color: Colors.faintText },
});

type Example = RowDescriptor & { /** A value of the row, in the field that its kind keeps it in. */ example?: unknown };

/** A row of each kind; the gallery shows it empty, filled, wrong and locked. The first takes no cursor when wrong. */
const examples: readonly Example[] = [
  {
    rowType: 'picker',
    label: '运输方式',
    placeholder: '请选择',
    selectItem: ['汽运', '船运', '铁运'],
    example: '汽运',
  },
  { rowType: 'input', label: '联系人', isStar: true, placeholder: '请输入联系人姓名', example: '王强' },
  {
    rowType: 'input',
    label: '计划数量',
    placeholder: '请输入数量',
    keyboardType: 'numeric',
    unit: '吨',
    example: '32.5',
  },
  {
    rowType: 'input',
    label: '备注信息',
    placeholder: '请填写备注信息',
    multiline: true,
    onClear: () => Toast.info('已清空'),
    example: '到厂后先过磅，再到三号门排队，卸货时请戴好安全帽，现场不得吸烟。',
  },
  { rowType: 'pwdInput', label: '登录密码', placeholder: '请输入密码', example: 'Freight2026' },
  {
    rowType: 'inputCode',
    label: '验证码',
    placeholder: '请输入验证码',
    keyboardType: 'numeric',
    // Agrees at once, as this sample has no phone number to check before the countdown.
    shouldStartCountdown: () => true,
    example: '4821',
  },
  {
    rowType: 'picker',
    label: '收货联系人',
    isStar: true,
    placeholder: '请选择联系人',
    selectItem: ['李海 13800000002', '赵敏 13800000003'],
    example: '李海 13800000002',
  },
  {
    rowType: 'comPicker',
    label: '司机',
    placeholder: '请选择司机',
    callBack: () => Toast.info('打开司机列表'),
    example: '王强',
  },
  { rowType: 'date', label: '有效期至', placeholder: '请选择日期', showLongTerm: true, example: '2030-05-01' },
  {
    rowType: 'comTime',
    label: '装货时间',
    placeholder: '请选择时间',
    timeType: 'mi',
    format: 'YY-MM-DD HH:mm',
    example: '2026-12-28 08:30',
  },
  {
    rowType: 'radio',
    label: '结算方式',
    selectItem: [
      { label: '按吨', value: 'ton' },
      { label: '按车', value: 'car' },
    ],
    example: 'car',
  },
  {
    rowType: 'checkBox',
    label: '随车设备',
    selectItem: ['雨布', '绑带', '垫木', '防滑链'].map((label) => ({ label, value: label })),
    example: ['雨布', '垫木'],
  },
  { rowType: 'switch', label: '允许拼车', example: true },
  { rowType: 'pickerAddr', label: '所在地区', placeholder: '请选择地区', example: ['广东省', '东莞市', ''] },
  { rowType: 'bankAddr', label: '开户地区', placeholder: '请选择地区', example: ['北京', '北京市', '朝阳区'] },
  { rowType: 'bankCity', label: '开户城市', placeholder: '请选择城市', example: ['河北省', '唐山市'] },
  { rowType: 'uploadFileRow', label: '运输合同', propertyEnclosureName: '运输合同.pdf', example: '1' },
  {
    rowType: 'customAttachment',
    config: [{ name: 'policy', friendlyName: '保险单', isRequired: true }],
    example: [{ name: 'policy', friendlyName: '保险单', fileName: '保险单.pdf', values: '1' }],
  },
  { rowType: 'container', example: [{ containerName: '40尺高柜', number: 2 }] },
  { rowType: 'imgPicker', mode: 'task', maxLength: 3, example: [SAMPLE] },
];

/**
 * Holds its own state because the list it sits in is a module constant without boxes. It is a
 * component, since hooks can't be called in that list.
 */
function LossUnit() {
  const [unit, setUnit] = useState('‰');
  return <ModalPicker title="请选择单位" selectItem={['‰', 'kg']} selectedValue={unit} confirmCall={setUnit} />;
}

/** Rows without a value, and what may stand at the end of a row. */
const plain: readonly RowDescriptor[] = [
  { rowType: 'refuseText', yellowBackgroundText: '拒绝原因：营业执照照片不清晰，请重新上传' },
  { rowType: 'line', thickness: 8 },
  {
    rowType: 'createGoodsHeader',
    label: '订单信息',
    rightText: '选择线路',
    rightClick: () => Toast.info('打开线路列表'),
  },
  { rowType: 'none', label: '货物重量', unit: '换单位', unitCall: () => Toast.info('换单位') },
  { rowType: 'none', label: '里程', endView: <Text>128 km</Text> },
  {
    rowType: 'comPicker',
    label: '提货单位',
    placeholder: '请选择提货单位',
    endView: <IconButton label="添加" icon={Images.common.icon_add} onPress={() => Toast.info('添加单位')} />,
  },
  {
    rowType: 'comPicker',
    label: '项目名称',
    select: '西南钢材专线',
    endView: <IconButton label="删除" icon={Images.common.icon_clear} onPress={() => Toast.info('已清空')} />,
  },
  {
    rowType: 'input',
    label: '损耗阈值',
    placeholder: '请输入损耗阈值',
    keyboardType: 'numeric',
    endView: <LossUnit />,
  },
  { rowType: 'serviceCharge', serviceCharge: { cost: '6', price: '58.00元/吨', estimate: '111.36元' } },
  { rowType: 'changeUri', label: '以下信息仅用于开票' },
  { rowType: 'custom', render: () => <Text style={styles.custom}>由页面自己绘制</Text> },
  {
    rowType: 'buttonGroup',
    buttonGroup: [{ style: styles.buttons, buttons: [{ text: '保存' }, { text: '保存并发布', type: 'main' }] }],
  },
  { rowType: 'bottomView', bottomView: <Text style={styles.custom}>固定在表单下方</Text> },
];

/** Where the kinds keep their value that don't keep it in `select`. */
const fields: { readonly [Kind in RowKind]?: keyof RowDescriptor } = {
  input: 'initValue',
  pwdInput: 'initValue',
  inputCode: 'initValue',
  uploadFileRow: 'propertyEnclosure',
  customAttachment: 'data',
  container: 'selectItem',
  imgPicker: 'images',
};

/** An address row reports the places and shows their names. */
function shownOf(value: unknown): unknown {
  // Strings, booleans and arrays of names pass through unchanged; only an object with a province
  // key is converted. A province named 广东省 followed by a part named 东莞市 becomes those two names in
  // that order, the same form the examples use.
  if (typeof value !== 'object' || value === null || !('province' in value)) return value;
  return Object.values(value as RegionChoice).map(({ name }: ChosenRegion) => name);
}

/**
 * Two questions make the four: empty and wrong start without a value, filled and locked with the
 * example; wrong adds messages to empty, and locked takes editing away from filled.
 */
type State = 'empty' | 'filled' | 'wrong' | 'locked';

/**
 * Builds new rows and boxes at each call, so typing in one block doesn't reach the same row in
 * another.
 */
function rowsOf(state: State): RowDescriptor[] {
  return examples.map(({ example, ...row }, index) => {
    // With deep off, the box keeps arrays and objects as they are and doesn't turn them into
    // observables. Replacing the value is noticed; changing it in place is not.
    const value = observable.box(state === 'empty' || state === 'wrong' ? undefined : example, { deep: false });
    // Wrapped in an action because it changes observable state from event handlers. Converting
    // here means that the box holds names even when an address row reports places.
    const keep = action((next: unknown) => value.set(shownOf(next)));
    // The attachment row gets its handler as callBack, placed before the spread so that a callBack
    // in the example would win. The index as serverName is unique even where labels are missing,
    // and the error messages rely on it to find their row.
    const shown: RowDescriptor = {
      ...(row.rowType === 'customAttachment' && { callBack: keep }),
      ...row,
      serverName: `${index}`,
      editable: state !== 'locked',
      isEdit: state !== 'locked',
      changeValue: keep,
      onChangeImages: keep,
    };
    // A getter, not a copied value, so an observing reader is tracked and sees later edits. An
    // input gets it on initValue, while a picker, absent from the table, falls back to select. It
    // is enumerable so that spreading a row includes it, though a spread copy holds just the value
    // of that moment. There is no setter: changes must go through keep.
    return Object.defineProperty(shown, fields[row.rowType] ?? 'select', { enumerable: true, get: () => value.get() });
  });
}

function Rows({ title, state }: { title: string; state: State }) {
  // The initializer runs once per mount. Building the rows in the render itself would make new
  // boxes each time and throw away what was typed.
  const [rows] = useState(() => rowsOf(state));
  // Filled by the callback ref below, which uses void so that it returns nothing to React. It is
  // null before mounting and after unmounting, hence the optional call in the effect.
  const form = useRef<FormHandle | null>(null);
  useEffect(() => {
    // Effects run after refs are attached, so the form is there to receive the messages. As rows
    // and state keep their identity, the messages are sent on mount and not again after each edit.
    if (state !== 'wrong') return;
    // Rows are matched by serverName. One without a label, such as the container row, gets the
    // fallback and reads 此项不能为空.
    form.current?.showServerState(
      rows.map(({ serverName = '', label = '此项' }) => ({ serverName, errMsg: `${label}不能为空` })),
    );
  }, [rows, state]);
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <CommonRow ref={(handle: FormHandle | null) => void (form.current = handle)} array={rows} isShowRoundedCorners />
    </View>
  );
}

export const formRows: GallerySection = {
  title: '表单行',
  // All four states stand on the page together, each with its own form, so they can be compared
  // without switching.
  render: () => (
    <View style={styles.states}>
      <CommonRow isShowRoundedCorners array={plain} />
      <Rows title="未填" state="empty" />
      <Rows title="已填" state="filled" />
      <Rows title="有误" state="wrong" />
      <Rows title="锁定" state="locked" />
    </View>
  ),
};
