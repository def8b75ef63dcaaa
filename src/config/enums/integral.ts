/** How an integral level is ruled */
export const LevelRuleEnum = { None: 'none', Percent: 'percent', Score: 'score' } as const;
export type LevelRuleEnum = (typeof LevelRuleEnum)[keyof typeof LevelRuleEnum];

/** Direction of an integral change */
export const ScoreAddEnum = { None: 'none', Income: 'income', Payment: 'payment' } as const;
export type ScoreAddEnum = (typeof ScoreAddEnum)[keyof typeof ScoreAddEnum];

export const IntegralOrderStatusEnum = { None: 'none', WaitPay: 'waitPay', Pay: 'pay', Cancel: 'cancel' } as const;
export type IntegralOrderStatusEnum = (typeof IntegralOrderStatusEnum)[keyof typeof IntegralOrderStatusEnum];

/** How a risk is treated */
export const RiskStatusEnum = { None: 'none', Control: 'control', Ignore: 'ignore', RecordOnly: 'recordOnly' } as const;
export type RiskStatusEnum = (typeof RiskStatusEnum)[keyof typeof RiskStatusEnum];
