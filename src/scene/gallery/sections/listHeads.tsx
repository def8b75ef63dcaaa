/*
 * Shows the parts that stand above or around a list: filter menus, tabs, search bar, sort buttons
 * and a selection list. Below them, buttons open whole screens through the router, with sample
 * data and callbacks that report the choice in a toast. The data is held in constants of the
 * module, and the fetch functions answer from it without a server. The filter is the one part here
 * that keeps state, shared between its header and its panel.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton } from '@/components/buttons/CardButton';
import { ClickToSort } from '@/components/list/ClickToSort';
import { FilterContent, TopMenu, type TopMenuHandle } from '@/components/list/FilterHeader';
import { SearchHeaderBar } from '@/components/list/SearchHeaderBar';
import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import { TabSwitchHeader } from '@/components/list/TabSwitchHeader';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

/**
 * The value is the position in the list, so '竞标' becomes { title: '竞标', value: 3 }. Inserting a
 * title in the middle shifts the values after it.
 */
const ways = ['全部', '委托平台', '指派承运商', '竞标', '抢单'].map((title, value) => ({ title, value }));
const menus = [{ selectedIndex: 0, data: ways }];

/** A list that can be narrowed, as its screen wires it up. */
function Narrowed() {
  const header = useRef<TopMenuHandle>(null);
  const [open, setOpen] = useState<number | null>(null);
  // A copy of what the header holds. Reading a ref during render would not cause a redraw when the
  // header changes, so the copy is refreshed in show.
  const [subselected, setSubselected] = useState<readonly number[]>([]);
  // Runs when a tab of the header is selected; null means that no menu is open. The header's
  // subselection is read before the panel is shown, so the panel starts from the current one, and
  // an unattached ref gives an empty list.
  const show = (menu: number | null) => {
    setSubselected(header.current?.state.subselected ?? []);
    setOpen(menu);
  };
  return (
    <View style={styles.screen}>
      <TopMenu
        ref={header}
        config={menus}
        onTabSelect={show}
        onSelectMenu={(_menu, _index, { title }) => Toast.info(title)}
      />
      <TabSwitchHeader tabs={['进行中', '已结束']} onChangeTab={(index) => Toast.info(`${index}`)} />
      <FilterContent
        visible={open !== null}
        data={menus}
        selectedIndex={open}
        subselected={subselected}
        onSelect={(menu, index, item) => {
          // The panel's visibility lives here, while the choice is handed to the header through
          // its ref. Both have to be told, or one would still act as if the menu were open.
          setOpen(null);
          header.current?.onFilterSelect(menu, index, item);
        }}
        onClose={() => {
          // Closing without a choice also has two sides, but leaves onFilterSelect out, so no
          // selection is passed on.
          setOpen(null);
          header.current?.close();
        }}
      />
    </View>
  );
}

const drivers = ['张伟', '王芳', '李强', '陈秀英', '刘洋', '赵敏'].map((name, id) => ({ id, name }));

/**
 * Matches by substring, and an empty queryKey matches all drivers because includes('') is true.
 * The page number is ignored: everything found comes in one answer. The second argument is one
 * more than the number of rows, for example 3 for 2 rows, so the answer is always shorter than the
 * page size it states.
 */
const fetchDrivers = ({ queryKey, successCallback }: PageRequest<(typeof drivers)[number]>) => {
  const found = drivers.filter(({ name }) => name.includes(queryKey));
  successCallback(found, found.length + 1);
};

const carTypes = ['高栏车', '平板车', '厢式车'].map((alias, id) => ({ id, alias }));

const goods = ['热轧卷板', '螺纹钢', '煤炭'].map((name, id) => ({ id, name }));

/**
 * Filters the goods by the typed key and answers with a promise of items, unlike the callback
 * style of fetchDrivers. The right button does nothing but call the onRefresh it is given.
 */
const SelectGoods = () => (
  <SelectComponent
    title="source.sel_30"
    rightTitle="source.sel_31"
    rightPress={(onRefresh) => onRefresh()}
    requestApi={({ queryKey }) => Promise.resolve({ items: goods.filter(({ name }) => name.includes(queryKey)) })}
    renderItem={({ name }) => <SelectName name={name} />}
    chooseBack={({ name }) => Toast.info(name)}
  />
);

/**
 * The keys are the texts of the buttons, and their order here is the order on the page. The
 * functions run on a press, which is why they may use PDF although it is declared further down.
 */
const scenes = {
  选择司机: () =>
    Actions.open('SelectList', {
      title: '我的司机',
      contrastName: 'id',
      showName: 'name',
      selectCarList: drivers.slice(0, 2),
      isShowSearch: true,
      // Ids are positions in the name list, so this is false for the fourth driver alone.
      isEnableSelect: ({ id }: { id: number }) => id !== 3,
      onFetch: fetchDrivers,
      chooseBack: (chosen: readonly { name: string }[]) => Toast.info(chosen.map(({ name }) => name).join()),
    }),
  选择车型: () =>
    Actions.open('SelectList', {
      title: '车型要求',
      contrastName: 'id',
      showName: 'alias',
      selectCarList: [],
      // Like fetchDrivers, states a page size of 4 for 3 rows; the search key is not looked at.
      onFetch: ({ successCallback }) => successCallback(carTypes, carTypes.length + 1),
      chooseBack: (chosen) => Toast.info(`${chosen.length}`),
    }),
  选择日期: () =>
    Actions.open('SelectDate', {
      startTime: '2026-12-01',
      endTime: '',
      callBack: ({ startTime, endTime }) => Toast.info(`${startTime} ~ ${endTime}`),
    }),
  // A contact may have no number at all; the toast then gets an empty string instead of the access
  // throwing.
  通讯录: () =>
    Actions.open('MailList', { itemClick: ({ phoneNumbers }) => Toast.info(phoneNumbers[0]?.number ?? '') }),
  // btoa accepts characters up to U+00FF and throws on others, so the text of PDF must stay free
  // of Chinese characters.
  合同: () => Actions.open('DocumentPDF', { title: '货物委托合同', url: `data:application/pdf;base64,${btoa(PDF)}` }),
};

/** One page with one line. */
const PDF = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj
4 0 obj<</Length 44>>stream
BT /F 24 Tf 72 740 Td (Contract CY20261226) Tj ET
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>`;

export const listHeads: GallerySection = {
  title: '列表头',
  render: () => (
    <View style={styles.list}>
      <Narrowed />
      <SearchHeaderBar search={() => Toast.info('搜索')} />
      <ClickToSort
        sortTypeList={[
          { name: '按时间', asc: 'timeAsc', des: 'timeDesc' },
          { name: '按价格', asc: 'priceAsc', des: 'priceDesc' },
        ]}
        defaultSortType="timeDesc"
      />
      <View style={styles.buttons}>
        {Object.entries(scenes).map(([name, open]) => (
          <CardButton key={name} text={name} onClick={open} />
        ))}
      </View>
      <View style={styles.screen}>
        <SelectGoods />
      </View>
    </View>
  ),
};

const styles = StylesUtil.create({
  list: { gap: 12 },
  screen: { height: 320, borderWidth: 1, borderColor: Colors.line },
  buttons: { flexDirection: 'row', flexWrap: 'wrap' },
});
