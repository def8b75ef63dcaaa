import { observable, runInAction } from 'mobx';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonRow } from '@/components/form/CommonRow';
import type { FormHandle, RowDescriptor } from '@/components/form/RowDescriptor';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

type Example = RowDescriptor & { /** A value of the row, in the field that its kind keeps it in. */ example?: unknown };

/** A row of each kind; the gallery shows it empty, filled, wrong and locked. */
const examples: readonly Example[] = [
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
];

/** Where rows of each kind keep their value. */
const fieldOf = ({ rowType }: RowDescriptor) => (rowType === 'input' ? 'initValue' : 'select');

function rowsOf(state: 'empty' | 'filled' | 'wrong' | 'locked'): RowDescriptor[] {
  return examples.map(({ example, ...row }, index) => {
    const values = observable(
      { value: state === 'empty' || state === 'wrong' ? undefined : example },
      {},
      { deep: false },
    );
    const shown = {
      ...row,
      name: `${index}`,
      serverName: `${index}`,
      editable: state !== 'locked',
      changeValue: (value: unknown) => runInAction(() => (values.value = value)),
    };
    return Object.defineProperty(shown, fieldOf(row), { enumerable: true, get: () => values.value });
  });
}

function Rows({ title, state }: { title: string; state: Parameters<typeof rowsOf>[0] }) {
  const [rows] = useState(() => rowsOf(state));
  const mark = (form: FormHandle | null) => {
    if (state !== 'wrong') return;
    form?.showServerState(rows.map((row) => ({ serverName: row.serverName!, errMsg: `${row.label}不能为空` })));
  };
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <CommonRow ref={mark} array={rows} isShowRoundedCorners />
    </View>
  );
}

export const formRows: GallerySection = {
  title: '表单行',
  render: () => (
    <View style={styles.states}>
      <Rows title="未填" state="empty" />
      <Rows title="已填" state="filled" />
      <Rows title="有误" state="wrong" />
      <Rows title="锁定" state="locked" />
    </View>
  ),
};

const styles = StylesUtil.create({
  states: { gap: 16 },
  title: { marginHorizontal: 12, fontSize: 13, color: '#999' },
});
