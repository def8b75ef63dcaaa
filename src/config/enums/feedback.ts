/** The user's rating of how a feedback was handled */
export const FeedBackEva = {
  None: 'none',
  Satisfied: 'satisfied',
  Satisfactory: 'satisfactory',
  Commonly: 'commonly',
  Dissatisfied: 'dissatisfied',
  VeryDissatisfied: 'veryDissatisfied',
} as const;
export type FeedBackEva = (typeof FeedBackEva)[keyof typeof FeedBackEva];

/** Who wrote a message of the conversation */
export const FeedBackFrom = {
  FromDriver: 'fromDriver',
  FromPlate: 'fromPlate',
  FromEnterprise: 'fromEnterprise',
} as const;
export type FeedBackFrom = (typeof FeedBackFrom)[keyof typeof FeedBackFrom];

/** Whether the user has seen the latest answer */
export const FeedBackSee = { None: 'none', NotSee: 'notSee', Seed: 'seed' } as const;
export type FeedBackSee = (typeof FeedBackSee)[keyof typeof FeedBackSee];

/** Progress of the conversation */
export const FeedBackSpeed = {
  None: 'none',
  Submit: 'submit',
  UserReply: 'userReply',
  PlateReply: 'plateReply',
  NotReplay: 'notReplay',
} as const;
export type FeedBackSpeed = (typeof FeedBackSpeed)[keyof typeof FeedBackSpeed];

export const FeedBackStatus = { None: 'none', NotSolve: 'notSolve', Solved: 'solved' } as const;
export type FeedBackStatus = (typeof FeedBackStatus)[keyof typeof FeedBackStatus];
