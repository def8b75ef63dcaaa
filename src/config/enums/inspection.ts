/** Result of a vehicle inspection */
export const CarEvaluateEnum = { Not: 'not', Adopt: 'adopt', Reject: 'reject', None: 'none' } as const;
export type CarEvaluateEnum = (typeof CarEvaluateEnum)[keyof typeof CarEvaluateEnum];

/** Mode of the inspection screen: at loading or at release */
export const CarEvaluateInfoTypeEnum = { All: 'all', Zhuang: 'zhuang', Shou: 'shou' } as const;
export type CarEvaluateInfoTypeEnum = (typeof CarEvaluateInfoTypeEnum)[keyof typeof CarEvaluateInfoTypeEnum];

/** Node of an inspection record: at loading or at release */
export const CarEvaluateTypeEnum = { None: 'none', ZhuangChe: 'zhuangChe', ShouChe: 'shouChe' } as const;
export type CarEvaluateTypeEnum = (typeof CarEvaluateTypeEnum)[keyof typeof CarEvaluateTypeEnum];
