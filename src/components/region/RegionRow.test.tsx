/*
 * Tests the address rows from the press on the row, through the wheels, to the value that the form
 * receives. Server regions come from an in-process backend, bank regions from `RegionData`, whose
 * codes are checked here, too. `open` draws a row and presses it, and `confirm` accepts what the
 * wheels stand on, so `select` decides the result.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { GlobalData } from '@/config/settings/GlobalData';
import { Toast } from '@/platform/toast';
import { CommonRow } from '../form/CommonRow';
import type { RowDescriptor } from '../form/RowDescriptor';
import { ModalLayer } from '../modal/ModalLayer';
import { RegionData } from './RegionData';

const platform = connectPlatform();
afterEach(() => {
  platform.faults.clear();
  Toast.hide();
});

async function open(row: Partial<RowDescriptor>) {
  const changeValue = jest.fn();
  render(
    <>
      <CommonRow array={[{ rowType: 'pickerAddr', label: '地区', placeholder: '请选择', changeValue, ...row }]} />
      <ModalLayer />
    </>,
  );
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: /^地区/ })));
  return changeValue;
}

/**
 * Waits for the button, since the regions load before the sheet opens.
 */
const confirm = async () => fireEvent.press(await screen.findByText('确定'));

it('loads the regions when there are none yet', async () => {
  // One failed answer: the first press meets it, and the second press loads the regions.
  platform.faults.set({ on: 'GetTreeArea', times: 1, answer: { status: 500 } });
  // With stored regions the row would not ask the server at all.
  GlobalData.setArea([]);
  await open({});
  await waitFor(() => expect(Toast.current?.text).toBe('地区数据错误'));
  // Leaves a single row and a single modal layer for the second `open`.
  screen.unmount();

  // City and district share a name here; each is looked up only among the children of the level
  // above, so they don't mix.
  const changeValue = await open({ select: '广东省-东莞市-东莞市' });
  await confirm();
  expect(changeValue).toHaveBeenCalledWith(
    {
      province: expect.objectContaining({ name: '广东省', id: '440000' }),
      city: expect.objectContaining({ name: '东莞市', id: '441900' }),
      district: expect.objectContaining({ name: '东莞市' }),
    },
    0,
  );
});

// An empty `select` stands for the default place. The bank's province is "北京", which "北京市" finds
// because it contains that name.
it.each<[string, Partial<RowDescriptor>, object]>([
  [
    'from its default place',
    { select: '' },
    { province: { name: '北京市' }, city: { name: '北京市' }, district: { name: '朝阳区' } },
  ],
  [
    'as banks know it',
    { rowType: 'bankAddr', select: ['北京市', '北京市', '海淀区'] },
    { province: { code: 110000, name: '北京' }, city: { code: 110100 }, district: { code: 110108, name: '海淀区' } },
  ],
  [
    'down to the city',
    { rowType: 'bankCity', select: ['河北省', '唐山市'] },
    { province: { code: 130000 }, city: { name: '唐山市' } },
  ],
])('reports a region %s', async (_, row, region) => {
  const changeValue = await open(row);
  await confirm();
  const [choice] = changeValue.mock.calls[0] as [object];
  expect(choice).toMatchObject(region);
  // `toMatchObject` overlooks extra fields; comparing the keys proves that "bankCity" reports no
  // `district`.
  expect(Object.keys(choice)).toEqual(Object.keys(region));
});

it('knows the regions of the banks by their codes', () => {
  const counts = RegionData.slice(0, 7).map(({ name, code, childrens = [] }) => [
    name,
    code,
    childrens.length,
    childrens.flatMap((city) => city.childrens ?? []).length,
  ]);
  // Name, code, number of cities, number of districts.
  expect(counts).toEqual([
    ['北京', 110000, 1, 16],
    ['天津', 120000, 1, 16],
    ['河北省', 130000, 11, 168],
    ['山西省', 140000, 11, 119],
    ['内蒙古自治区', 150000, 12, 103],
    ['辽宁省', 210000, 14, 100],
    ['吉林省', 220000, 9, 60],
  ]);
  for (const province of RegionData) {
    for (const city of province.childrens ?? []) {
      // A code begins with that of its parent: 110108 / 100 rounds down to 1101, as 110100 / 100
      // gives, and 110100 / 10,000 to 11.
      expect(Math.floor(city.code / 10_000)).toBe(province.code / 10_000);
      for (const { code } of city.childrens ?? []) expect(Math.floor(code / 100)).toBe(city.code / 100);
    }
  }
});

it('refuses a city without districts, which most forms could not send', async () => {
  // The third wheel stays empty, so confirming yields no district and the row refuses instead of
  // reporting.
  GlobalData.setArea([{ id: '440000', name: '广东省', childrens: [{ id: '441900', name: '东莞市' }] }]);
  const changeValue = await open({});
  await confirm();
  expect([changeValue.mock.calls, Toast.current?.text]).toEqual([[], '地区数据错误']);
});
