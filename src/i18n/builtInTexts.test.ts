/*
 * Guards the wording of the merged built-in texts where other code depends on it. Some texts must
 * equal a fixed word, some pairs must equal each other, and some groups must hold no duplicates. A
 * rewording that looks harmless in a table therefore fails here, and the row's title tells which
 * use it would break. The look-up itself is not involved: the tests read the tables directly.
 */
import { builtInTexts } from './builtInTexts';

const { appLogisticsUi: texts, appLogisticsHint: hints } = builtInTexts;
/**
 * Rows typed with Key can name existing screen texts only, so a removed or misspelt key is a type
 * error rather than an undefined text.
 */
type Key = keyof typeof texts;

test('every key has a text of its own', () => {
  // Blank texts count as missing, and so does a text that merely repeats its key. Two keys may
  // share one text, as the keys for 吨 below do.
  const bare = Object.entries({ ...texts, ...hints }).filter(([key, text]) => !text.trim() || text === key);
  expect(bare).toEqual([]);
});

// The app compares these with texts that the server sends.
test.each<[string, ...Key[]]>([
  ['吨', 'stores.cho_120', 'manage.cho_123', 'source.sou_226', 'components.goo_16_1'],
  ['车', 'stores.cho_127', 'manage.ord_178'],
  ['牵引车', 'stores.cre_742', 'mine.sel_72'],
  ['新能源', 'stores.cre_787'],
  ['白', 'mine.car_8'],
  ['黄', 'mine.car_10'],
  ['绿', 'mine.car_13'],
  ['黑', 'mine.car_16'],
  ['无', 'components.car_755'],
  ['未指定', 'stores.cre_618', 'components.car_525'],
  ['含服务费', 'stores.cre_362'],
  ['不含服务费', 'stores.cre_1480'],
  ['银行转账', 'stores.adj_154'],
  ['操作成功', 'pay.oil_174'],
  ['数据不存在', 'manage.car_71'],
  ['原因：', 'message.msg_87'],
  ['台湾省', 'commons.com_25'],
  ['北京市', 'components.ban_129'],
  ['朝阳区', 'components.ban_129_1'],
  ['已签收', 'components.sta_16'],
  ['已完成', 'components.sta_17'],
  ['已完结', 'components.sta_18'],
  ['竞标结束', 'components.sta_19'],
  ['竞标关闭', 'components.sta_20'],
  ['抢单结束', 'components.sta_21'],
  ['已关闭', 'components.sta_22'],
  ['异常', 'components.est_23_1'],
  ['被拒绝', 'components.sta_24'],
  ['已拒绝', 'components.sta_25'],
  ['已取消', 'components.sta_26'],
  ['被退回', 'components.sta_27'],
  ['未投保', 'components.sta_35'],
  ['投保中', 'components.sta_37'],
  ['已作废', 'components.car_826'],
  ['投保失败', 'components.sta_39'],
  ['投保成功', 'components.sta_40'],
])('"%s" is spelt as the server spells it', (text, ...keys) => {
  // Comparing whole lists shows in one failure which keys of a row differ, instead of stopping at
  // the first.
  expect(keys.map((key) => texts[key])).toEqual(keys.map(() => text));
});

// Each row names the key whose text is offered and then the key whose text it is compared with.
// Whoever rewords one has to reword the other in the same way.
test.each<[string, Key, Key]>([
  ['pay by balance', 'pay.pay_27', 'stores.acc_239'],
  ['pay by bank card', 'pay.pay_44', 'stores.acc_180'],
  ['pay by oil card', 'pay.pay_55', 'stores.acc_187'],
  ['pay offline', 'pay.pay_58', 'stores.acc_248'],
  ['a private company', 'source.add_247', 'stores.add_270'],
  ['the first price bid', 'stores.scr_231', 'manage.cra_166_1'],
  ['a further price bid', 'stores.scr_230', 'manage.cra_166'],
  ['opening the wallet', 'pay.ope_45', 'mine.use_126'],
  ['the year of a date', 'components.ini_68', 'stores.cre_778'],
  ['the month of a date', 'components.ini_69', 'stores.cre_778_1'],
  ['the day of a date', 'components.ini_70', 'stores.cre_778_2'],
])('%s reads the same where it is offered and where it is recognised', (_, offered, recognised) => {
  expect(texts[offered]).toBe(texts[recognised]);
});

test.each<[string, ...Key[]]>([
  ['main tabs', 'app.tab_59', 'app.tab_68', 'app.tab_83', 'app.tab_91'],
  ['pay ways', 'stores.acc_239', 'stores.acc_180', 'stores.acc_187', 'stores.acc_248'],
  ['balance filters', 'pay.bal_73_1', 'pay.bal_76', 'pay.bal_79', 'pay.bal_82', 'pay.bal_85'],
  ['oil-card filters', 'pay.bal_73_1', 'pay.bal_76', 'pay.bal_72'],
  ['plan directions', 'stores.cre_894', 'stores.cre_359_1', 'stores.cre_359'],
  ['grab buttons', 'stores.scr_216', 'stores.scr_222', 'stores.scr_230', 'stores.scr_231', 'stores.scr_235'],
  ['yes and no', 'stores.add_270', 'stores.adj_159'],
  ['reasons', 'source.rea_13', 'source.rea_14', 'source.rea_15'],
  ['units that a date text is split at', 'components.ini_68', 'components.ini_69', 'components.ini_70'],
  ['settlement states in place of the amount', 'components.car_825', 'components.car_826'],
  ['kinds of publishing', 'components.pub_76', 'components.pub_77'],
])('%s can be told apart by their texts', (_, ...keys) => {
  // A repeated text shrinks the set: five filters of which two read the same give a size of 4, not
  // 5.
  expect(new Set(keys.map((key) => texts[key])).size).toBe(keys.length);
});

test('texts that count down keep their wording and have a place for the seconds', () => {
  // The text with the count must be the plain text followed directly by "5s", with no space
  // between them.
  expect(texts['components.reg_40']).toBe(`${texts['components.reg_54']}5s`);
  // The look-up fills double braces only, so a {time} in single braces comes back unfilled and is
  // left to the caller.
  expect(texts['components.cou_48']).toContain('{time}');
});
