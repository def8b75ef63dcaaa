/** A vehicle's certificate, row by row as long as a form of this app gets: for the gallery. */
const fields: readonly [name: string, label: string, unit?: string][] = [
  ['plateNumber', '车牌号码'],
  ['belonger', '所有人'],
  ['natureOfUsage', '使用性质'],
  ['certificationAuthority', '发证机关'],
  ['registrationDate', '注册日期'],
  ['dateOfIssue', '发证日期'],
  ['transportationlicenseNo', '道路运输证号'],
  ['houserName', '业户名称'],
  ['operationlicenseNo', '经营许可证号'],
  ['registrationCertificateNo', '登记证书编号'],
  ['carryCapacity', '车辆载重', 'kg'],
  ['totalMass', '总质量', 'kg'],
  ['approvedLoadCapacity', '核定载质量', 'kg'],
  ['curbWeight', '整备质量', 'kg'],
  ['vin', '车辆识别代号'],
  ['registerLocal', '注册地'],
  ['carBrand', '车辆品牌'],
  ['engineNo', '发动机号'],
  ['carLength', '车长', 'mm'],
  ['carWidth', '车宽', 'mm'],
  ['carHeight', '车高', 'mm'],
  ['fileNumber', '档案编号'],
];

/** Each field has a row for the tractor and one for its trailer, which together with headers and buttons make 47. */
const rowsOf = (part: 'head' | 'trailer') =>
  fields.map(([name, label, unit]) => ({
    rowType: 'input',
    name: `${part}_${name}`,
    serverName: `${part}.${name}`,
    label,
    labelWidth: 110,
    placeholder: `请输入${label}`,
    ...(unit && { unit, keyboardType: 'numeric', regular: 'Regular.checkInt' }),
    initValue: `this.authData.${part}_${name}||''`,
    editable: '!this.isDetails',
    isRequired: `this.getIfHeadConfig(${name},${name}G,isRequired)`,
    hideRow: `!this.getIfHeadConfig(${name},${name}G,isShown)`,
    submitReg: `this.getIfHeadConfig(${name},${name}G,checkRule)`,
    submitTip: `this.getIfHeadConfig(${name},${name}G,checkMessage)`,
    maxLength: `this.getIfHeadConfig(${name},${name}G,maxLength)`,
  }));

/**
 * The whole form is plain data: conditions, values and handlers are strings, left for whoever
 * draws the form to resolve. Both parts come from the same table, so only the prefix keeps them
 * apart: plateNumber becomes head_plateNumber and trailer_plateNumber, sent as head.plateNumber
 * and trailer.plateNumber. The setting strings carry no prefix, though. Both plate rows ask for
 * plateNumber with plateNumberG, so one answer holds for tractor and trailer alike. With the
 * answers of `settingsOf`, plateNumber is required in both parts and fileNumber is hidden in both.
 * The order of `array` keeps each header directly before its own rows.
 */
export const longForm = {
  ref: 'generateRef',
  valueChangedHandler: 'onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  isShowRoundedCorners: true,
  array: [
    { rowType: 'createGoodsHeader', label: '牵引车', isGroup: true },
    ...rowsOf('head'),
    { rowType: 'createGoodsHeader', label: '挂车', isGroup: true },
    ...rowsOf('trailer'),
    {
      rowType: 'bottomButtonGroup',
      buttonGroup: [
        {
          buttons: [
            {
              text: '提交认证',
              type: 'main',
              isCanRequest: 'isCanRequest',
              requestPromise: 'this.requestPromise(submit)',
              dealResponse: 'this.dealResponse(submit)',
            },
          ],
        },
      ],
    },
  ],
};

/** What the rows ask of their store. */
export const settingsOf = (head: string, trailer: string, item: string): unknown =>
  ({ isRequired: head === 'plateNumber', isShown: head !== 'fileNumber', checkMessage: trailer && '', maxLength: 20 })[
    item
  ];
