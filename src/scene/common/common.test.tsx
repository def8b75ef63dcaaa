import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { SelectComponent } from '@/components/list/SelectComponent';
import { isClosed, showScene } from '@/components/scenes.testing';
import { readContacts } from '@/platform/contacts';
import { PdfPages } from '@/platform/PdfPages';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { DocumentPDF } from './DocumentPDF';
import { MailList } from './MailList';
import { SelectDate } from './SelectDate';
import { SelectList, type SelectListProps } from './SelectList';

jest.mock('@/platform/contacts', () => ({ readContacts: jest.fn() }));
jest.mock('@/platform/PdfPages', () => ({ PdfPages: jest.fn(() => null) }));

const press = (text: string) => fireEvent.press(screen.getByText(text));

interface Driver {
  id: number;
  name: string;
}

const drivers: readonly Driver[] = ['张伟', '王芳', '李强'].map((name, id) => ({ id, name }));

describe('choosing several rows', () => {
  const chooseBack = jest.fn();
  const onFetch = jest.fn(({ queryKey, successCallback }: PageRequest<Driver>) => {
    const found = drivers.filter(({ name }) => name.includes(queryKey));
    successCallback(found, found.length + 1);
  });
  const show = (props: Partial<SelectListProps>) =>
    showScene(
      <SelectList
        contrastName="id"
        showName="name"
        selectCarList={[]}
        isShowSearch
        onFetch={onFetch}
        chooseBack={chooseBack}
        {...props}
      />,
    );
  const confirm = () => act(async () => press('确定'));
  const mark = (name: string) => screen.getByRole('checkbox', { name });
  beforeEach(() => jest.clearAllMocks());

  it('hands them back and closes', async () => {
    show({ selectCarList: [{ id: 1 }] });
    expect(mark('王芳')).toBeChecked();
    fireEvent.press(mark('王芳'));
    fireEvent.press(mark('李强'));
    await confirm();
    expect(chooseBack).toHaveBeenCalledWith([drivers[2]]);
    expect(isClosed()).toBe(true);
  });

  it('takes all that can be chosen, and lets all go', () => {
    jest.useFakeTimers();
    show({ isEnableSelect: (row) => (row as Driver).id !== 1 });
    expect(mark('王芳')).toBeDisabled();
    press('全选');
    expect(mark('全选')).toBeChecked();
    expect(mark('张伟')).toBeChecked();
    expect(mark('王芳')).not.toBeChecked();
    jest.advanceTimersByTime(1500);
    press('全选');
    expect(mark('张伟')).not.toBeChecked();
    jest.useRealTimers();
  });

  it('keeps them through a search, and searches for the same text once', async () => {
    show({ selectCarList: [drivers[0]!] });
    const box = screen.getByPlaceholderText('请输入搜索内容');
    fireEvent.changeText(box, '李');
    fireEvent(box, 'submitEditing');
    fireEvent(box, 'submitEditing');
    expect(onFetch.mock.calls.map(([{ page, queryKey }]) => [page, queryKey])).toEqual([
      [0, ''],
      [0, '李'],
    ]);
    expect(screen.queryByText('张伟')).toBeNull();
    fireEvent.press(mark('李强'));
    await confirm();
    expect(chooseBack).toHaveBeenCalledWith([drivers[0], drivers[2]]);
  });
});

it('searches a list of the server, and closes with the row that was tapped', async () => {
  const asked: string[] = [];
  const chooseBack = jest.fn();
  showScene(
    <SelectComponent
      title="source.sel_30"
      rightTitle="source.sel_31"
      rightPress={(onRefresh) => onRefresh()}
      requestApi={({ queryKey, paging }) => {
        asked.push(`${queryKey} ${paging.SkipCount} ${paging.MaxResultCount}`);
        return Promise.resolve({ items: [1, 2].map((id) => ({ id, name: `煤炭${queryKey}` })) });
      }}
      renderItem={({ name }) => <Text>{name}</Text>}
      chooseBack={chooseBack}
    />,
  );
  const box = screen.getByPlaceholderText('请输入关键词进行搜索');
  fireEvent.changeText(box, '块');
  fireEvent(box, 'submitEditing');
  press('添加货品');
  fireEvent.press((await screen.findAllByText('煤炭块'))[1]!);
  expect(asked).toEqual([' 0 20', '块 0 20', '块 0 20']);
  expect(chooseBack).toHaveBeenCalledWith({ id: 2, name: '煤炭块' });
  expect(Actions.currentScene).toBe('MainScreen');
});

describe('choosing a contact', () => {
  const contacts = [
    { familyName: '王', givenName: '芳', phoneNumbers: [{ number: '139-0000-0002' }, { number: '021 5555 0102' }] },
    { familyName: '陈', givenName: '秀英', phoneNumbers: [] },
    { familyName: '李', givenName: '', phoneNumbers: [{ number: '+86 137 0000 0003' }, { number: '12122' }] },
  ];

  it.each([
    ['139-0000-0002', true],
    ['021 5555 0102', true],
    ['+86 137 0000 0003', true],
    ['12122', false],
  ])('takes %s: %s', async (number, isTaken) => {
    jest.mocked(readContacts).mockResolvedValue(contacts);
    const itemClick = jest.fn();
    showScene(<MailList itemClick={itemClick} />);
    await waitFor(() => expect(screen.getAllByText('王芳')).toHaveLength(2));
    expect(screen.queryByText('陈秀英')).toBeNull();
    press(number);
    expect(itemClick.mock.calls.map(([{ phoneNumbers }]) => phoneNumbers)).toEqual(isTaken ? [[{ number }]] : []);
    expect(isClosed()).toBe(isTaken);
    expect(Toast.current?.text).toBe(isTaken ? undefined : '联系电话请输入7-15位长度的数字号码');
  });

  it('says so when there is none', async () => {
    jest.mocked(readContacts).mockRejectedValue(new Error('no address book'));
    showScene(<MailList itemClick={jest.fn()} />);
    expect(await screen.findByText('暂无数据')).toBeTruthy();
  });
});

it('fetches a document again that could not be had, and tells when it is left', () => {
  const callBack = jest.fn();
  showScene(<DocumentPDF title="货物委托合同" url="https://files.test/1.pdf" callBack={callBack} />);
  act(() => jest.mocked(PdfPages).mock.lastCall![0].onFail());
  jest.mocked(PdfPages).mockClear();
  press('重试');
  expect(PdfPages).toHaveBeenCalled();
  expect(callBack).not.toHaveBeenCalled();
  screen.unmount();
  expect(callBack).toHaveBeenCalledTimes(1);
});

describe('choosing days', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date('2026-12-26T08:30:00+08:00') }));
  afterEach(() => jest.useRealTimers());

  it.each([
    ['25日', '2026-12-25', undefined],
    ['26日', '2026-12-26', undefined],
    ['27日', '2026-12-20', '选择时间不能超过截止时间'],
  ])('takes days up to today: %s', (day, shown, message) => {
    showScene(<SelectDate startTime="" endTime="2026-12-20" />);
    press('2026-12-20');
    press(day);
    press('确定');
    expect(screen.getByText(shown)).toBeTruthy();
    expect(Toast.current?.text).toBe(message);
  });

  it.each([
    ['2026-12-01', '2026-12-01', true],
    ['2026-9-1', '2026-12-01', true],
    ['2026-12-02', '2026-12-01', false],
    ['2026-12-02', '', false],
    ['', '', false],
  ])('hands back %s to %s: %s', (startTime, endTime, isTaken) => {
    const callBack = jest.fn(() => expect(isClosed()).toBe(true));
    showScene(<SelectDate startTime={startTime} endTime={endTime} callBack={callBack} />);
    press('完成');
    expect(callBack.mock.calls).toEqual(isTaken ? [[{ startTime, endTime }]] : []);
    expect(Toast.current?.text).toBe(isTaken ? undefined : '结束时间不能小于开始时间');
  });
});
