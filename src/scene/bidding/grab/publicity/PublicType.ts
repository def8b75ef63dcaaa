import type { TextKey } from '@/i18n/builtInTexts';

export const PublicType = { Today: 'today', History: 'history' } as const;
export type PublicType = (typeof PublicType)[keyof typeof PublicType];

/** To the server today is 0 recent days; 3 are today and the two before it. */
export const publicLists: Readonly<Record<PublicType, { readonly title: TextKey; readonly recentDays: number }>> = {
  [PublicType.Today]: { title: 'components.scr_29', recentDays: 0 },
  [PublicType.History]: { title: 'components.scr_30', recentDays: 3 },
};
