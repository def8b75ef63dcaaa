/*
 * Tests which organisation a certification begins with, the order of the list, and what outlasts
 * an empty or refused answer. The cases share one store, so each refreshes it first.
 */
import { PickerDataStore } from './PickerData';

const organisation = (id: string, areaName?: string, createTime?: string) => ({
  id,
  name: id,
  orgcode: id,
  areaName,
  createTime,
});
/**
 * "nowhere" is the newest but has no area, so it must not be chosen.
 */
const root = {
  ...organisation('root', '北京市', '2020-01-01'),
  childrens: [
    organisation('old', '四川省-成都市', '2021-01-01'),
    organisation('new', '四川省-绵阳市', '2023-01-01'),
    organisation('nowhere', undefined, '2024-01-01'),
  ],
};

/** Refreshes the organisations with these answers of the servers; nothing stands for a refusal. */
async function refresh(tree: object | undefined, loginArea?: string) {
  // Requests other than GetOperatorList get the login area; a missing answer becomes ret -1.
  jest.spyOn(globalThis, 'fetch').mockImplementation((url) => {
    const result = (String(url).includes('GetOperatorList') ? tree : loginArea) ?? { ret: -1 };
    return Promise.resolve(Response.json({ success: true, result }));
  });
  await PickerDataStore.getOperatorList();
  return PickerDataStore.defaultOperatorItem?.id;
}

// Only the province counts: Chengdu matches both Sichuan organisations, and 2023 beats 2021.
it.each([
  ['四川省成都市', 'new'],
  // A platform that can't tell.
  [undefined, 'root'],
  ['广东省深圳市', 'root'],
  ['', 'root'],
])('a login in "%s" begins with the organisation "%s"', async (loginArea, id) => {
  await expect(refresh({ nodes: [root] }, loginArea)).resolves.toBe(id);
});

it('lists the first organisation without its children, then these in their order', async () => {
  await refresh({ nodes: [root] }, '');
  expect(PickerDataStore.operatorList.map(({ id }) => id)).toEqual(['root', 'old', 'new', 'nowhere']);
  expect(PickerDataStore.operatorList[0]?.childrens).toEqual([]);
  expect(PickerDataStore.organizeList?.nodes?.[0]?.childrens).toHaveLength(3);
});

it.each([
  ['an empty tree', { nodes: [] }],
  ['a refusal', undefined],
])('keeps the organisations after %s', async (_, tree) => {
  // Fills the store, so that the second refresh has something to lose.
  await refresh({ nodes: [root] }, '四川省');
  await expect(refresh(tree, '四川省')).resolves.toBe('new');
  expect(PickerDataStore.operatorList).toHaveLength(4);
});
