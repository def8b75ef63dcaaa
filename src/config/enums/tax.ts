/** The regional or partner platform that receives the tax data */
export const TaxUploadConfigArea = {
  None: 'none',
  Tianjin: 'tianjin',
  Ship56: 'ship56',
  Alct56: 'alct56',
  TdJiTuan: 'tdJiTuan',
  DaYou: 'daYou',
  HuoDaKu: 'huoDaKu',
  Wu: 'wu',
  LiaoningAisino: 'liaoningAisino',
  Ordos: 'ordos',
  WHJTTTax: 'wHJTTTax',
  Anhui: 'anhui',
  LianYunGang: 'lianYunGang',
  DongJiang: 'dongJiang',
} as const;
export type TaxUploadConfigArea = (typeof TaxUploadConfigArea)[keyof typeof TaxUploadConfigArea];

export const TaxProvider = {
  None: 'none',
  IDC: 'iDC',
  Jiangsu: 'jiangsu',
  Ship56: 'ship56',
  Alct: 'alct',
  Tdyl: 'tdyl',
  Dayou: 'dayou',
  HuoDaKu: 'huoDaKu',
  ZodiDur: 'zodiDur',
  Erds: 'erds',
  WHJTTTax: 'wHJTTTax',
  AnHui: 'anHui',
  LianYunGang: 'lianYunGang',
  TianJin: 'tianJin',
} as const;
export type TaxProvider = (typeof TaxProvider)[keyof typeof TaxProvider];

export const TaxMsgEnum = {
  None: 'none',
  AlctCreateConsignment: 'alctCreateConsignment',
  AlctPickUpConsignment: 'alctPickUpConsignment',
  AlctUnloadConsignment: 'alctUnloadConsignment',
  AlctSignConsignment: 'alctSignConsignment',
  AlctReceiptConsignment: 'alctReceiptConsignment',
  AlctInvoiceConsignment: 'alctInvoiceConsignment',
} as const;
export type TaxMsgEnum = (typeof TaxMsgEnum)[keyof typeof TaxMsgEnum];

export const Tax_PushStatusEnum = {
  None: 'none',
  Wait: 'wait',
  Pushed: 'pushed',
  Cancel: 'cancel',
  Fail: 'fail',
} as const;
export type Tax_PushStatusEnum = (typeof Tax_PushStatusEnum)[keyof typeof Tax_PushStatusEnum];
