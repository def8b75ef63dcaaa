/** The kinds of form rows. */
export const RowType = {
  None: 'none',
  RowInput: 'input',
  RowPicker: 'picker',
  RowAddress: 'pickerAddr',
  BankAddress: 'bankAddr',
  BankCityAddress: 'bankCity',
  RowDate: 'date',
  InputCode: 'inputCode',
  ComPicker: 'comPicker',
  ComTimesPicker: 'comTime',
  PwdInput: 'pwdInput',
  Container: 'container',
} as const;
export type RowType = (typeof RowType)[keyof typeof RowType];

/** Whether a certificate still counts. */
export const CertificateStatus = { None: 'None', Expired: 'Expired', ExpiringSoon: 'ExpiringSoon' } as const;
export type CertificateStatus = (typeof CertificateStatus)[keyof typeof CertificateStatus];
