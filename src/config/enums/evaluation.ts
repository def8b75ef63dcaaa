/** Who evaluates whom */
export const EvaluateDirectionEnum = {
  Shipper: 'shipper',
  DriverToShipper: 'driverToShipper',
  ToPlatform: 'toPlatform',
} as const;
export type EvaluateDirectionEnum = (typeof EvaluateDirectionEnum)[keyof typeof EvaluateDirectionEnum];

export const EvaluateStatusEnum = { Evaluate: 'evaluate', Complaint: 'complaint' } as const;
export type EvaluateStatusEnum = (typeof EvaluateStatusEnum)[keyof typeof EvaluateStatusEnum];

/** The platform's handling of a complaint */
export const HandleStatusEnum = {
  None: 'none',
  PendingDisposal: 'pendingDisposal',
  Processed: 'processed',
  NoHandle: 'noHandle',
} as const;
export type HandleStatusEnum = (typeof HandleStatusEnum)[keyof typeof HandleStatusEnum];

export const HandleResultEnum = { None: 'none', Veto: 'veto', Establish: 'establish', NoHandle: 'noHandle' } as const;
export type HandleResultEnum = (typeof HandleResultEnum)[keyof typeof HandleResultEnum];

export const EvaluationStatusForDriver = {
  None: 'none',
  Unevaluated: 'unevaluated',
  Evaluationed: 'evaluationed',
  Complainted: 'complainted',
} as const;
export type EvaluationStatusForDriver = (typeof EvaluationStatusForDriver)[keyof typeof EvaluationStatusForDriver];

/** Whether a waybill may be evaluated */
export const ConsignmentEvaluateVisibility = {
  None: 'none',
  DisabledEvaluate: 'disabledEvaluate',
  AllowEvaluate: 'allowEvaluate',
  Evaluated: 'evaluated',
} as const;
export type ConsignmentEvaluateVisibility =
  (typeof ConsignmentEvaluateVisibility)[keyof typeof ConsignmentEvaluateVisibility];
