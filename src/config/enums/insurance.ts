/** Insurance of a waybill */
export const InsuredStatus = {
  None: 'none',
  Uninsured: 'uninsured',
  Insuring: 'insuring',
  InsuredFailure: 'insuredFailure',
  Insured: 'insured',
  Abandoned: 'abandoned',
  Cancelling: 'cancelling',
  Retired: 'retired',
} as const;
export type InsuredStatus = (typeof InsuredStatus)[keyof typeof InsuredStatus];

/**
 * The same object under a second name, not a copy, so a status added to InsuredStatus becomes a
 * search choice at once.
 */
export const InsuredSearchStatus = InsuredStatus;
/**
 * The constant's alias carries only the value; this line makes the name usable as a type too.
 */
export type InsuredSearchStatus = InsuredStatus;

/** Whether insurance is wanted for an order */
export const ExpectInsuredStatus = { None: 'none', Agreed: 'agreed', Suspend: 'suspend' } as const;
export type ExpectInsuredStatus = (typeof ExpectInsuredStatus)[keyof typeof ExpectInsuredStatus];

/**
 * Shares only 'none' and 'agreed' with ExpectInsuredStatus: 'suspend' is no filter and 'noInsured'
 * is no stored status, so map between them.
 */
export const ExpectInsuredSearchStatus = { None: 'none', Agreed: 'agreed', NoInsured: 'noInsured' } as const;
export type ExpectInsuredSearchStatus = (typeof ExpectInsuredSearchStatus)[keyof typeof ExpectInsuredSearchStatus];
