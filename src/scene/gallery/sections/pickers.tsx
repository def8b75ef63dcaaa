/*
 * Shows ways to choose something: a unit, a region on three dependent wheels, tabs, and cells that
 * open the photo and attachment sheets. A second section displays an HTML notice that can send a
 * message to the app. The unit and region pickers keep their choice in state and show it in their
 * row, while the sheets and the notice report through a toast.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { pickFromWheels, type WheelColumn } from 'kiv-app-basic-module/wheel/WheelPicker';
import { CommonCell } from '@/components/CommonCell';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { TabSelector } from '@/components/modal/TabSelector';
import { ModalPicker } from '@/components/picker/ModalPicker';
import { CommonWebView } from '@/components/web/CommonWebView';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

/**
 * A tree of any depth; a place without children is a leaf.
 */
interface Place {
  name: string;
  children?: readonly Place[];
}

const places: readonly Place[] = [
  {
    name: '广东省',
    children: [
      { name: '广州市', children: [{ name: '天河区' }, { name: '越秀区' }] },
      { name: '深圳市', children: [{ name: '南山区' }, { name: '福田区' }, { name: '宝安区' }] },
      { name: '东莞市' },
    ],
  },
  { name: '四川省', children: [{ name: '成都市', children: [{ name: '武侯区' }, { name: '锦江区' }] }] },
];

const level = (name: string): WheelColumn<Place> => ({
  name,
  // Each column depends on the choices to its left. With nothing before it, it offers the
  // provinces; after 广东省 and 深圳市 it offers the three districts of the latter. A place without
  // children, such as 东莞市, gives an empty column.
  entries: (before) => (before.length === 0 ? places : (before.at(-1)!.children ?? [])),
  text: (place) => place.name,
});

function Unit() {
  const [unit, setUnit] = useState('吨');
  return (
    <View style={styles.row}>
      <Text style={styles.name}>货物单位</Text>
      <ModalPicker
        title="请选择单位"
        selectItem={['吨', '方', '件', '车', '千克', '柜']}
        selectedValue={unit}
        confirmCall={setUnit}
      />
    </View>
  );
}

function Region() {
  // The path from province down, not just the last place, because the wheels need all of it to
  // open at the earlier choice.
  const [chosen, setChosen] = useState<readonly Place[]>([]);
  const open = () =>
    void pickFromWheels({ title: '省市区', columns: ['省', '市', '区'].map(level), chosen, onConfirm: setChosen });
  // The names are joined without a separator, for example 广东省深圳市南山区. An empty choice joins to an
  // empty string, which is falsy, so the prompt appears instead.
  return (
    <OnceTouch style={styles.row} onPress={open}>
      <Text style={styles.name}>所在地区</Text>
      <Text>{chosen.map(({ name }) => name).join('') || '请选择地区'}</Text>
    </OnceTouch>
  );
}

/**
 * Serves the sheets and the web page alike, whatever type they deliver. Texts are shown with
 * quotes.
 */
const tell = (choice: unknown) => Toast.plain(JSON.stringify(choice));

export const pickers: GallerySection = {
  title: '选择',
  // The tab index counts from 0, so 2 preselects 按方. Cells without onPress, such as the version
  // entry, are there for their looks.
  render: () => (
    <View style={styles.list}>
      <Unit />
      <Region />
      <TabSelector
        items={[{ label: '按吨' }, { label: '按车', type: ['car'] }, { label: '按方' }, { label: '按件' }]}
        selectIndex={2}
        paymentStyle={styles.chips}
      />
      <CommonCell
        containerStyle={styles.cells}
        cellData={[
          {
            labelText: '头像',
            statusText: '从相册选择或拍照',
            onPress: () => Modals.show({ type: ModalEnum.CameraAndAlbum, onSubmit: tell }),
          },
          {
            labelText: '附件',
            showBadge: true,
            onPress: () => Modals.show({ type: ModalEnum.Attachment, onSubmit: tell }),
          },
          {
            labelText: '关于我们',
            leftIcon: Images.newbroker.about_me_logo,
            labelTips: '新版本',
            statusText: 'v1.0.0',
          },
          { labelText: '没有箭头', showRightIcon: false, statusText: '已认证', statusStyle: { color: Colors.success } },
        ]}
      />
    </View>
  ),
};

/**
 * The button posts a text to the embedding window, which the section below shows in a toast. The
 * script tests whether the page can reach the app's document: reading parent.document.body throws
 * if the two have different origins, and the sentence written tells which case holds.
 */
const notice = `<meta name="viewport" content="width=device-width"><h3>放假通知</h3><p>春节期间运单照常结算。</p>
<button onclick="parent.postMessage('你好', '*')">告诉应用</button>
<script>
  try { parent.document.body; document.write('<p>能看到应用</p>'); } catch { document.write('<p>看不到应用</p>'); }
</script>`;

export const pages: GallerySection = {
  title: '网页',
  render: () => (
    <View style={styles.page}>
      <CommonWebView title="公告" html={notice} onMessage={({ nativeEvent }) => tell(nativeEvent.data)} />
    </View>
  ),
};

const styles = StylesUtil.create({
  list: { gap: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.card,
  },
  name: { width: 80, fontSize: 14, color: Colors.text },
  chips: { padding: 12, gap: 6, borderRadius: 8, backgroundColor: Colors.card },
  cells: { borderRadius: 8, overflow: 'hidden' },
  page: { height: 360, backgroundColor: Colors.card },
});
