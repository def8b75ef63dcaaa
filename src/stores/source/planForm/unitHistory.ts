import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';

interface UsedUnit {
  readonly goodsCategoryId: string;
  readonly goodsUnitId: string;
}

/** A history that can't be read is none. */
async function readHistory(): Promise<readonly UsedUnit[]> {
  const kept = await StorageUtil.getObjectData<UsedUnit[]>(StorageKeys.HistoryGoodsUnitKey).catch(() => '');
  return Array.isArray(kept) ? kept.filter(Boolean) : [];
}

/** The unit in which goods of this category were saved last on this phone. */
export const lastUnitIdOf = async (categoryId: string): Promise<string | undefined> =>
  (await readHistory()).find(({ goodsCategoryId }) => goodsCategoryId === categoryId)?.goodsUnitId;

export async function saveHistoryGoodsUnit(used: UsedUnit): Promise<void> {
  const others = (await readHistory()).filter(({ goodsCategoryId }) => goodsCategoryId !== used.goodsCategoryId);
  StorageUtil.saveObjectData(StorageKeys.HistoryGoodsUnitKey, [...others, used]);
}
