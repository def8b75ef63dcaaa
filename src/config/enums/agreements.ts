/** The kinds of agreement that are signed for one order and can be previewed with its data */
export const AgreementTemplateTypeEnums = {
  All: 'all',
  CarrierDriverAgreement: 'carrierDriverAgreement',
  PlatformCarrierAgreement: 'platformCarrierAgreement',
  ShipperPlatformtoCarrierAgreement: 'shipperPlatformtoCarrierAgreement',
  PlatformCarriertoDriverAgreement: 'platformCarriertoDriverAgreement',
  CaptaintoDriverAgreement: 'captaintoDriverAgreement',
  DriverStatementAgreement: 'driverStatementAgreement',
  DriverEntrustDeductionAgreement: 'driverEntrustDeductionAgreement',
  ShipperToDriverAgreement: 'shipperToDriverAgreement',
  CarrierTransferOrderAgreement: 'carrierTransferOrderAgreement',
} as const;
export type AgreementTemplateTypeEnums = (typeof AgreementTemplateTypeEnums)[keyof typeof AgreementTemplateTypeEnums];

/** Kind of agreement template, named by its two parties */
export const AgreementTemplateTypeEnum = {
  ...AgreementTemplateTypeEnums,
  ShipperCarrierAgreement: 'shipperCarrierAgreement',
  ShipperPlatformAgreement: 'shipperPlatformAgreement',
} as const;
export type AgreementTemplateTypeEnum = (typeof AgreementTemplateTypeEnum)[keyof typeof AgreementTemplateTypeEnum];

/** Whether an order carries an agreement that the carrier must accept */
export const AgreementStatus = { None: 'none', Used: 'used', Unuse: 'unuse' } as const;
export type AgreementStatus = (typeof AgreementStatus)[keyof typeof AgreementStatus];

/** Kind of help-centre document */
export const HelpCenterEnum = {
  None: 'none',
  RegistrationAgreement: 'registrationAgreement',
  ProjectAgreement: 'projectAgreement',
  LegalDeclaration: 'legalDeclaration',
  AboutUs: 'aboutUs',
  BankAgreement: 'bankAgreement',
  PrivacyProtocol: 'privacyProtocol',
  ScoringRules: 'scoringRules',
  ExitMechanism: 'exitMechanism',
  EnterpriseAgreement: 'enterpriseAgreement',
  DriveAgreement: 'driveAgreement',
  FundCollectionAgreement: 'fundCollectionAgreement',
  FundCollectionTreaty: 'fundCollectionTreaty',
  CarrierAgreement: 'carrierAgreement',
  DriverStatement: 'driverStatement',
  PricingRule: 'pricingRule',
  CancellationAccount: 'cancellationAccount',
  EntrustDeductionAgreement: 'entrustDeductionAgreement',
  EntrustDeductionTreaty: 'entrustDeductionTreaty',
  OpeningInstructions: 'openingInstructions',
  CarrierTransferOrderAgreement: 'carrierTransferOrderAgreement',
  SafetyNotice: 'safetyNotice',
  Carrier2DriverAgreement: 'carrier2DriverAgreement',
} as const;
export type HelpCenterEnum = (typeof HelpCenterEnum)[keyof typeof HelpCenterEnum];

export const HelpIsEnabled = { Prohibit: 'prohibit', Enable: 'enable', None: 'none' } as const;
export type HelpIsEnabled = (typeof HelpIsEnabled)[keyof typeof HelpIsEnabled];
