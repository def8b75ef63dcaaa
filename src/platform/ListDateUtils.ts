import { countBack, now, writeTime } from './chinaTime';

/** The range of days that a list begins with. */
export const DateType = { 半年: '半年', 一年: '一年', 三个月: '三个月', 货源: '货源', 七天: '七天' } as const;
export type DateType = (typeof DateType)[keyof typeof DateType];

/** The date header of a list: a range of days, one month, none. */
export const TimeViewType = { 按天视图: '按天视图', 按月视图: '按月视图', 空视图: '空视图' } as const;
export type TimeViewType = (typeof TimeViewType)[keyof typeof TimeViewType];

/** The step by which a range counts back. */
export const YearMonthDayType = { 按年: '按年', 按月: '按月', 按日: '按日' } as const;
export type YearMonthDayType = (typeof YearMonthDayType)[keyof typeof YearMonthDayType];

export interface ListRange {
  startTime: string;
  endTime: string;
  /** Year and month, the month without a zero. */
  monthDate: string;
}

/** The days that lists show. */
export const ListDateUtils = {
  /** The range that ends today and began so many steps ago. */
  getDate(step: YearMonthDayType, count: number): ListRange {
    const today = now();
    const unit = { 按年: 'years', 按月: 'months', 按日: 'days' }[step];
    return {
      startTime: writeTime(countBack(today, { [unit]: count }), 'YYYY-MM-DD'),
      endTime: writeTime(today, 'YYYY-MM-DD'),
      monthDate: `${today.year()}-${today.month() + 1}`,
    };
  },

  getDetaultDate(dateType?: DateType): ListRange {
    if (dateType === DateType.半年) return this.getDate(YearMonthDayType.按月, 6);
    if (dateType === DateType.一年 || dateType === DateType.货源) return this.getDate(YearMonthDayType.按年, 1);
    return this.getDate(YearMonthDayType.按月, 3);
  },
};
