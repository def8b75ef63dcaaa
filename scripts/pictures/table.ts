/*
 * Decides which drawing goes into which asset file, as two tables from path to `Picture` that
 * make.ts writes out. The drawings are built while the module loads, so the constants and helpers
 * that a table calls have to stand above it. `pictures` is put together from the tabs of both
 * templates, the themed pictures in both colours and then the single entries; when a path occurs
 * twice, the later one wins. A themed picture is a function of a `Hue`, so one recipe serves both
 * templates. Nothing here touches the disk: a new entry becomes a file only when make.ts runs.
 */
import { basename } from 'node:path';
import {
  blue,
  circle,
  disc,
  fade,
  glyph,
  green,
  grey,
  icon,
  ink,
  orange,
  picture,
  rect,
  red,
  soft,
  teal,
  tile,
  white,
} from './draw';
import type { Hue, IconName, Picture } from './draw';
import { backdrop, cardGround, covered, document, empty, lorry, plate, roadside, role, stamp } from './scenes';

/**
 * The colour of icons in their resting state: the tabs that are not chosen, the small icons beside
 * rows of text, the eye and the close cross. It is a colour, although `glyph`, `icon` and `disc`
 * have a parameter of the same name for the width of a stroke; here it goes in as the colour
 * argument, and the width follows as a separate number where the default of 2 does not suit.
 * Changing it recolours the resting tabs of both templates, because `tabs` reads it directly and
 * takes only the chosen colour from its `hue`.
 */
const line = '#666F7D';
/**
 * Marks what is switched off or not chosen: empty rings and boxes, the closed switch, the sort
 * triangles at rest, the unlit star and the dashed border of `emptyTile`. The chosen counterparts
 * take a strong colour instead, often the theme's, so the pair differs in colour as well as in
 * shape. The disabled switch has a paler grey of its own, '#E8ECF1', to be told apart from one
 * that is merely closed: both have the knob on the left, so the track is the only difference
 * between them.
 */
const faint = '#C5CCD6';
/** Of the buttons in the second template. */
const templateBlue = { ...blue, main: '#005DFC' };
/** Of a theme colour's backgrounds: above, below, and far away. */
const light = (hue: Hue): [string, string, string] =>
  hue === templateBlue ? ['#9DC3FB', '#EDF4FF', '#BDD5FB'] : ['#FFC17A', '#FFF2E2', '#FFD6A5'];
/**
 * The same order as in `light`: above, below, far away. These values are separate from the orange
 * ones that `light` returns, so changing them leaves the themed backgrounds as they are. The
 * manager header takes the first colour and ends in '#F7F7F7', given at its call, instead of the
 * second. `as const` makes this a tuple of known length, so the compiler knows that an index such
 * as `warm[0]` holds a string and not perhaps nothing.
 */
const warm = ['#FBDDB8', '#FFF6EA', '#F6CF9F'] as const;
/**
 * Passed to `roadside` one by one as `from`, `to` and `hills`, so the order matters: swapping the
 * first two would turn the sky upside down, and the third colours the houses and hills. The queue
 * header and the goods header use all three and therefore match; the tall goods background shares
 * only the upper colour and fades to its own '#F5F9FF'. The message header repeats '#C5DAF9' as a
 * literal, so a change made here does not reach it and has to be made there too if the headers are
 * to stay alike.
 */
const cool = ['#C5DAF9', '#F2F7FF', '#A9C6F3'] as const;

/** The app's mark: a lorry on the road, in a tile. */
const mark = (x: number, y: number, size: number) =>
  glyph('truck-filled', x + size * 0.16, y + size * 0.12, size * 0.68, white) +
  rect(x + size * 0.2, y + size * 0.76, size * 0.34, size * 0.06, orange.main, size * 0.03) +
  rect(x + size * 0.6, y + size * 0.76, size * 0.2, size * 0.06, white, size * 0.03);

/**
 * The mark on its own rounded blue tile, with x and y as the upper left corner. All inner measures
 * are shares of `size`, so one drawing serves the 50, 96 and 384 wide uses. On the splash screen
 * `logo(147, 300, 96)` spans 147 to 243, which centres it in the width of 390, and its corners
 * have a radius of about 23. The tile must come before the mark, or it would cover it. The app
 * icon calls `mark` directly instead, because its ground fills the whole square without rounded
 * corners.
 */
const logo = (x: number, y: number, size: number) =>
  fade(blue.main, blue.deep, (fill) => rect(x, y, size, size, fill, size * 0.24)) + mark(x, y, size);

/**
 * The raised button in the middle of the tabs, larger than the icons beside it: 50 against 24. The
 * white disc of radius 25 lies behind the coloured one of 22 and so leaves a rim of 3. The plus is
 * 28 wide and starts at 11, which centres it on 25. Its stroke of 3 counts in the icon's grid of
 * 24 and is scaled along with it, so it comes out as 3 * 28 / 24 = 3.5. Both `main` and `deep` of
 * the hue are used here, while the other chosen tabs take `main` alone.
 */
const publish = (hue: Hue) =>
  picture(
    50,
    50,
    circle(25, 25, 25, white),
    fade(hue.main, hue.deep, (fill) => circle(25, 25, 22, fill)),
    glyph('plus', 11, 11, 28, white, 3),
  );

/**
 * `knob` is the x of the knob's centre, not a state. The track is 44 by 26 and the knob has a
 * radius of 11, so 13 puts it at the left end, from 2 to 24, and 31 at the right end, from 20 to
 * 42; both leave the same margin of 2 that it has above and below. Values outside 13 to 31 would
 * eat into that margin. Colour and position are passed separately, so the caller has to pair them:
 * the open switch gives the theme colour with 31, the closed and disabled ones a grey with 13.
 */
const toggle = (track: string, knob: number) =>
  picture(44, 26, rect(0, 0, 44, 26, track, 13), circle(knob, 13, 11, white));

/**
 * The empty round choice. A stroke lies half inside and half outside its circle, so 8.75 with a
 * width of 1.5 ends at 9.5 and keeps half a unit free within the 20 by 20 picture; a radius of 10
 * would have its outline cut off at the sides. The white fill hides whatever is behind it, so the
 * ring looks the same on a coloured row. The size equals that of the ticked discs drawn by `disc`
 * at 20, so a screen can swap the two without anything moving.
 */
const ring = (color: string) => picture(20, 20, circle(10, 10, 8.75, white, `stroke="${color}" stroke-width="1.5"`));

/**
 * The empty square choice, partner of the ticked one in `themed`. Half the stroke lies outside the
 * rectangle, so the outline runs from 1.75 - 0.75 = 1 to 1.75 + 16.5 + 0.75 = 19, exactly the
 * extent of the filled square there, which starts at 1 and is 18 wide. Change one of them and the
 * box will seem to jump when it is ticked, unless the other follows. As with `ring`, the inside is
 * white and not transparent.
 */
const box = (color: string) =>
  picture(20, 20, rect(1.75, 1.75, 16.5, 16.5, white, 4, `stroke="${color}" stroke-width="1.5"`));

/** A triangle of a sort switch or a drop-down title. */
const caret = (name: IconName, color: string, width = 10, height = 7) =>
  picture(width, height, glyph(name, width * -0.3, height / 2 - width * 0.8, width * 1.6, color));

/** Pictures in the theme colour. In the blue of the second template they lie in `newui`, under the same name. */
const themed: Record<string, (hue: Hue) => Picture> = {
  'home/selected.png': (hue) => disc('check', hue.main, 20, 3),
  'common/reedselect.png': (hue) =>
    picture(20, 20, rect(1, 1, 18, 18, hue.main, 4.5), glyph('check', 3, 3, 14, white, 3)),
  'home/switch_open_icon.png': (hue) => toggle(hue.main, 31),
  'bills/asc_select_icon.png': (hue) => caret('caret-up-filled', hue.main),
  'bills/des_select_icon.png': (hue) => caret('caret-down-filled', hue.main),
  'bills/select_tab_icon.png': (hue) =>
    picture(
      60,
      12,
      fade(hue.main, hue.pale, (fill) => rect(14, 4, 32, 4, fill, 2), true),
    ),
  'bills/left_Arrow.png': (hue) => picture(28, 12, glyph('arrow-narrow-right', 2, -6, 24, hue.main)),
  'goodsSource/add.png': (hue) => disc('plus', hue.main, 22, 3),
  'tips_bg.png': (hue) => roadside(320, 140, ...light(hue), lorry(104, 74, 0.95)),
  'bills/order_grabbing_publicity_bg.png': (hue) =>
    backdrop(390, 150, light(hue)[0], light(hue)[1], glyph('gavel', 306, 36, 64, light(hue)[2], 1.25)),
  'common/scram_public_bg.png': (hue) =>
    roadside(390, 560, ...light(hue), glyph('trophy', 276, 70, 92, light(hue)[1], 1.25)),
  'pay/charge.png': (hue) => icon('cash-plus', hue.deep),
  'pay/cash_withdrawal.png': (hue) => icon('cash-minus', hue.deep),
  'pay/detailed.png': (hue) => icon('list-details', hue.deep),
  'common/pay_psd_setting.png': (hue) => icon('lock-password', hue.deep),
  'mine/bank_icon.png': (hue) => icon('credit-card', hue.deep),
  'bills/way_bill_process_card.png': (hue) => soft('truck-delivery', hue, 32),
  'mine/blance_bg.png': (hue) => cardGround(358, 140, hue, 'wallet'),
  'pay/mine_account_info_bg.png': (hue) => cardGround(358, 140, hue, 'wallet'),
  'common/location_icon.png': (hue) => icon('map-pin-filled', hue.main),
  'common/edit.png': (hue) => disc('pencil', hue.main, 28),
  'bills/auth_bg_icon.png': (hue) =>
    picture(
      64,
      20,
      fade(hue.main, hue.deep, (fill) => rect(0, 0, 64, 20, fill, 10), true),
    ),
  'pay/examine.png': (hue) =>
    picture(96, 96, circle(48, 48, 48, hue.pale), glyph('file-search', 20, 20, 56, hue.deep, 1.5)),
  'common/top_up.png': (hue) =>
    picture(32, 32, `<path d="M0 0h24a8 8 0 0 1 8 8v24z" fill="${hue.main}"/>`, glyph('pin-filled', 14, 3, 14, white)),
  'common/register_icon.png': (hue) =>
    picture(64, 64, circle(32, 32, 32, hue.pale), glyph('file-text', 14, 14, 36, hue.deep, 1.75)),
  'mine/real_time_select.png': (hue) => tile('speakerphone', hue),
};

/**
 * Runs each recipe twice, so every copy has gradients of its own. 'bills/auth_bg_icon.png' stays
 * there in orange and becomes 'newui/auth_bg_icon.png' in blue. Since `basename` drops the folder,
 * two themed files of the same name in different folders would meet in `newui`, and
 * `Object.fromEntries` would keep only the later. Pass `templateBlue` itself and not a copy:
 * `light` compares by identity, so an equal object made with a spread would get the orange
 * backgrounds.
 */
const inBothColours = (): [string, Picture][] =>
  Object.entries(themed).flatMap(([file, draw]) => [
    [file, draw(orange)],
    [`newui/${basename(file)}`, draw(templateBlue)],
  ]);

/** The place where a road begins or ends. */
const stop = (name: IconName, hue: Hue) => picture(18, 18, circle(9, 9, 9, hue.main), glyph(name, 3, 3, 12, white, 3));

/** The tabs of one template: lines when not chosen, solid and coloured when chosen. */
const tabs = (folder: string, hue: Hue): Record<string, Picture> => ({
  [`${folder}/release.png`]: icon('package', line),
  [`${folder}/release_sel.png`]: icon('package-filled', hue.main),
  [`${folder}/seek.png`]: icon('clipboard-list', line),
  [`${folder}/seek_sel.png`]: icon('clipboard-list-filled', hue.main),
  [`${folder}/order.png`]: icon('layout-grid', line),
  [`${folder}/order_sel.png`]: icon('layout-grid-filled', hue.main),
  [`${folder}/mine.png`]: icon('user', line),
  [`${folder}/mine_sel.png`]: icon('user-filled', hue.main),
  [`${folder}/publish_source.png`]: publish(hue),
});

/** The place of a photo or a file that has yet to be added. */
const emptyTile = (name: Parameters<typeof glyph>[0]) =>
  picture(
    176,
    110,
    rect(0.75, 0.75, 174.5, 108.5, '#F6F8FB', 8, `stroke="${faint}" stroke-width="1.5" stroke-dasharray="5 4"`),
    glyph(name, 68, 35, 40, '#8A94A3', 1.75),
  );

/** Every picture of the app, by its file below src/assets. */
export const pictures: Record<string, Picture> = {
  ...tabs('theme', orange),
  ...tabs('newui', { ...blue, main: '#005EFF' }),
  ...Object.fromEntries(inBothColours()),

  // The app itself
  'splash/splash.jpg': roadside(390, 844, '#DCE9FD', '#FFFFFF', '#BFD5F7', logo(147, 300, 96), lorry(124, 762, 1.2)),
  'mine/about_me_logo.png': picture(50, 50, logo(0, 0, 50)),
  'common/homeLogo.png': icon('truck-filled', white),
  'common/updaye_header.png': roadside(
    300,
    140,
    '#3F86F2',
    '#8DB8FB',
    '#CFE1FD',
    lorry(46, 70, 1),
    glyph('rocket', 196, 34, 72, white, 1.5),
  ),
  'common/update_progress.png': picture(28, 16, lorry(1, 1, 0.225)),
  'common/close_line.png': icon('circle-x', white, 32, 1.5),

  // Empty lists
  'default/no_data.png': empty('inbox', 'search'),
  'default/no_network.png': empty('wifi-off', 'refresh'),
  'default/no_message.png': empty('message', 'bell'),
  'default/no_order.png': empty('clipboard-list', 'truck'),
  'default/no_driver.png': empty('user', 'steering-wheel'),
  'default/no_car.png': empty('truck', 'plus'),
  'network/http_no_data.png': empty('file-search', 'x'),
  'mine/bank_card_null.png': empty('credit-card', 'plus'),

  // Arrows, marks and small buttons
  'common/right_arrow.png': icon('chevron-right', '#A6AFBC', 16),
  'common/newbank.png': picture(14, 20, glyph('chevron-left', -10.5, -7, 34, line, 1.5)),
  'cement/right_arrow.png': icon('chevron-right', '#A6AFBC', 16),
  'cement/waybill_right_arrow.png': icon('chevron-right', orange.main, 16, 2.5),
  'newui/icon_fb_right.png': disc('chevron-right', blue.main, 20),
  // Named after the state that they mark: "up" stands beside what is folded up, and points to where it unfolds.
  'common/iconfont_up.png': caret('caret-down-filled', '#8A94A3', 10, 10),
  'common/iconfont_down.png': caret('caret-up-filled', '#8A94A3', 10, 10),
  'common/up_arrow_icon.png': icon('chevron-up', '#8A94A3', 16),
  'common/down_arrow_icon.png': icon('chevron-down', '#8A94A3', 16),
  'bills/asc_unselect_icon.png': caret('caret-up-filled', faint),
  'bills/des_unselect_icon.png': caret('caret-down-filled', faint),
  'common/unseleted.png': ring(faint),
  'common/select_icon_seleted.png': disc('check', blue.main, 20, 3),
  'common/select_icon_unseleted.png': ring(faint),
  'home/un_selected.png': ring(faint),
  'common/reednormal.png': box(faint),
  'cement/rect_not_check.png': box(faint),
  'home/tip_icon.png': icon('info-circle-filled', '#B8BFCA', 20),
  'home/switch_close_icon.png': toggle(faint, 13),
  'home/switch_disabled_icon.png': toggle('#E8ECF1', 13),
  'home/icon_close.png': icon('x', ink, 24),
  'common/close.png': picture(12, 12, glyph('x', -4, -4, 20, line, 2)),
  'common/delete.png': disc('x', '#5E6875', 20, 3),
  'common/delete_new.png': icon('trash', red.main, 20),
  'mine/bank_edit_bg.png': icon('edit', white, 20),
  'cement/clear.png': icon('circle-x-filled', '#B3BCC8', 16),
  'cement/search_new.png': icon('search', '#8A94A3', 16, 2.25),
  'goodsSource/reduce.png': disc('minus', red.main, 22, 3),
  'common/openaim.png': icon('eye', line, 20),
  'common/closeaim.png': icon('eye-closed', line, 20),
  'bills/evaluate.png': icon('star', faint),
  'bills/evaluate_sel.png': icon('star-filled', orange.main),
  'cement/start_icon.png': stop('arrow-up', green),
  'cement/end_icon.png': stop('flag', orange),
  'common/contact_icon.png': icon('phone', blue.main, 20),
  'common/carrier_detail_qrcode_icon.png': icon('qrcode', line, 20),

  // Rows of the menus
  'theme/dataident.png': icon('certificate', orange.deep),
  'theme/queue_manager.png': icon('list-numbers', orange.deep),
  'theme/myset.png': icon('settings', orange.deep),
  'theme/contact_help.png': icon('headset', orange.deep),
  'theme/check_update.png': icon('cloud-download', orange.deep),
  'common/language_icon.png': icon('world', orange.deep),
  'newui/icon_my_dataident.png': tile('certificate', blue, 36),
  'newui/information_fee.png': tile('receipt-yuan', orange, 36),
  'newui/queue_manager.png': tile('list-numbers', teal, 36),
  'newui/icon_my_set.png': tile('settings', grey, 36),
  'newui/icon_contact.png': tile('headset', green, 36),
  'newui/check_update.png': tile('cloud-download', blue, 36),
  'newui/language_icon.png': tile('world', teal, 36),
  'newui/icon_star.png': icon('star-filled', blue.main, 16),
  'newui/icon_phone.png': icon('phone-filled', blue.main, 16),
  'mine/user_acount_money_item.png': icon('wallet', orange.deep, 20),
  'mine/user_oil_money_item.png': icon('gas-station', orange.deep, 20),

  // Management: fleet
  'home/vehicle_management.png': soft('truck', orange, 36),
  'home/driver_management.png': soft('steering-wheel', blue, 36),
  'home/vessel_management.png': soft('ship', teal, 36),
  'home/shipowner_management.png': soft('anchor', green, 36),
  'home/dispatching_management.png': soft('sitemap', blue, 36),
  'home/single_dispatching_management.png': soft('route', orange, 36),
  'newui/icon_clgl.png': tile('truck', blue, 50),
  'newui/icon_sjgl.png': tile('steering-wheel', orange, 50),
  'newui/icon_cbgl.png': tile('ship', teal, 50),
  'newui/icon_cdgl.png': tile('anchor', green, 50),
  'home/vessel_icon.png': soft('ship', teal, 32),

  // Management: waybills, by their state
  'home/waybill_manager.png': icon('clipboard-list', orange.deep),
  'home/waybill_order_transport.png': soft('clipboard-check', orange),
  'home/loading_place.png': soft('map-pin', blue),
  'home/loading.png': soft('truck-loading', orange),
  'home/in_transit.png': soft('truck-delivery', blue),
  'home/refuse.png': soft('clipboard-x', red),
  'home/over.png': soft('signature', green),
  'newui/icon_djd.png': tile('clipboard-check', orange),
  'newui/icon_ddzhd.png': tile('map-pin', blue),
  'newui/icon_wzc.png': tile('truck-loading', orange),
  'newui/icon_ysz.png': tile('truck-delivery', blue),
  'newui/icon_bjjl.png': tile('clipboard-x', red),
  'newui/icon_yqs.png': tile('signature', green),

  // Management: receipts, by their state
  'home/no_sure.png': soft('receipt', orange),
  'home/recept_order_refuse.png': soft('file-x', red),
  'home/sure.png': soft('file-check', green),
  'newui/icon_wqr.png': tile('receipt', orange),
  'newui/icon_bjj.png': tile('file-x', red),
  'newui/icon_ywc.png': tile('file-check', green),

  // Management: bills and what waits for somebody
  'bill/driver_advance.png': soft('coin-yuan', orange),
  'bill/driver_settlement.png': soft('cash', green),
  'bill/invoicing_requisition.png': soft('file-invoice', blue),
  'bill/invoicing_requisition_disabled.png': soft('file-invoice', grey),
  'bill/assist_processing.png': soft('alert-triangle', red),
  'newui/icon_sjyf.png': tile('coin-yuan', orange),
  'newui/icon_sjjs.png': tile('cash', green),
  'newui/icon_kpsq.png': tile('file-invoice', blue),
  'newui/icon_xzcl.png': tile('alert-triangle', red),
  'bills/wating.png': soft('hourglass', orange),
  'bills/running.png': soft('send', blue),
  'bill/total_icon.png': icon('sum', line, 16),
  'bill/bill_code_icon.png': icon('barcode', line, 16),
  'bill/phone_icon.png': icon('phone', line, 16),
  'bill/car_icon.png': icon('truck', line, 16),

  // Publishing goods
  'home/icon_plan.png': tile('calendar-event', orange, 52),
  'home/icon_order.png': tile('package-export', teal, 52),
  'newui/icon_fbjh.png': tile('calendar-event', blue, 52),
  'newui/icon_fbdd.png': tile('package-export', orange, 52),
  'home/publish_source_icon.png': soft('package-export', orange),
  'home/plan_icon.png': soft('calendar-event', blue),
  'common/cargo_num_icon.png': icon('weight', line, 16),
  'common/plan_num_icon.png': icon('hash', line, 16),
  'common/price_icon.png': icon('coin-yuan', line, 16),
  'common/reference_price_icon.png': icon('tag', line, 16),
  'common/remark_icon.png': icon('message-2', line, 16),
  'common/car_list_icon.png': icon('truck', line, 20),

  // Messages
  'common/message.png': icon('bell', ink),
  'common/msg.png': soft('message-2', blue, 32),
  'mine/business_select.png': tile('briefcase', orange),
  'mine/business_unselect.png': soft('briefcase', grey),
  'mine/real_time_unselect.png': soft('speakerphone', grey),
  'newui/business_select.png': tile('briefcase', blue),
  'newui/business_unselect.png': soft('briefcase', grey),
  'newui/real_time_unselect.png': soft('speakerphone', grey),

  // People
  'mine/defaultp.png': picture(60, 60, circle(30, 30, 30, blue.pale), glyph('user-filled', 12, 12, 36, '#7FA8EE')),
  'mine/icon_my_kefu_header.png': picture(
    60,
    60,
    circle(30, 30, 30, orange.pale),
    glyph('headset', 13, 13, 34, orange.deep),
  ),
  'goodsSource/yellow_score.png': icon('rosette-discount-check-filled', orange.main, 16),

  // Results
  'bills/bidding_success.png': stamp('trophy', '中标', orange.deep),
  'bills/bidding_fail.png': stamp('gavel', '未中标', grey.deep),
  'bills/biddin_success.png': stamp('circle-check', '已中标', green.deep),
  'bill/icon_invoiced.png': stamp('file-invoice', '已开票', blue.main),
  'bill/icon_paid.png': stamp('coin-yuan', '已支付', green.deep),
  'bill/icon_revoke.png': stamp('arrow-back-up', '已撤回', grey.deep),
  'mine/warning.png': picture(
    72,
    72,
    circle(36, 36, 36, red.pale),
    glyph('alert-triangle-filled', 14, 11, 44, red.main),
  ),
  'bills/return_bill_loadtime_icon.png': icon('package-import', blue.main, 16),
  'bills/return_bill_signtime_icon.png': icon('signature', green.main, 16),

  // Photos and files to add
  'common/defaulImg.png': emptyTile('camera-plus'),
  'mine/add_max_img_icon.png': emptyTile('camera-plus'),
  'mine/attachment_default_icon.png': emptyTile('file-plus'),
  'mine/attachment_show_icon.png': picture(
    176,
    110,
    rect(0, 0, 176, 110, blue.pale, 8),
    glyph('file-text', 66, 33, 44, blue.main, 1.75),
  ),

  // Samples of documents
  'mine/idcard_front.png': document('居民身份证', 'person'),
  'mine/idcard_back.png': document('中华人民共和国居民身份证', 'emblem'),
  'pay/bank_card_front.png': document('银行卡', 'chip', orange),
  'mine/legal_entrty_cer.png': document('营业执照', 'licence', orange, true),
  'mine/drive_license.png': document('机动车行驶证', 'vehicle', teal),
  'mine/driveLicenseBack.png': document('机动车行驶证副页', 'vehicleBack', teal),
  'mine/driveLicenseDeputyBack.png': document('机动车行驶证副页背面', 'record', teal),
  'mine/vehicle_photo.png': document('', 'photo', teal),
  'mine/registration_certificate.png': document('机动车登记证书', 'table', teal),
  'mine/lease_agreement.png': document('租赁协议', 'permit', orange),
  'mine/driver_photo.png': document('', 'face', green),
  'mine/driver_with_id_card.png': document('', 'faceWithCard', green),
  'common/sensitive_icon.png': covered(),
  'mine/ic_driver_card.png': document('机动车驾驶证', 'personLeft', green),
  'mine/ic_driver_card_back.png': document('机动车驾驶证副页', 'record', green),
  'mine/ic_certificate.png': document('道路运输从业资格证', 'personLeft', orange),
  'mine/road_permit_enterprise.png': document('道路运输经营许可证', 'permit', orange, true),
  'mine/road_permit_car.png': document('道路运输证', 'permit', blue),
  'mine/road_transport_main.png': document('道路运输证（主证）', 'vehicleBack', blue),
  'mine/agent_card.png': document('道路运输证（副证）', 'permit', blue),
  'mine/verification_technology_card.png': document('车辆审验及技术等级记录', 'record', blue),
  'mine/ic_card_transport.png': document('道路运输证', 'chip', teal),
  'mine/ic_card_transport_back.png': document('', 'chipBack', teal),
  'mine/ic_crad_occupational_requirements.png': document('从业资格证', 'chipPerson', orange),
  'mine/ben_crad_basic_information.png': document('从业资格证内页', 'table', orange),
  'mine/ship_certificate.png': document('船舶检验证书', 'permit', teal),
  'car/plate_blue.png': plate('#2F7BEF', '#1558C7', white),
  'car/plate_yellow.png': plate('#FFC533', '#F5A800', '#2A2A2A'),
  'car/plate_green.png': plate('#E9F9EF', '#45C984', '#153B27'),

  // Ways to be certified: white words stand on the right
  'mine/broker_auth.png': role(
    { main: '#2C7BF0', deep: '#1456C4', pale: blue.pale },
    glyph('building-factory-2', 22, 18, 82, white, 1.25),
    glyph('package-filled', 96, 66, 42, white),
  ),
  'mine/carrier_auth.png': role(
    { main: '#E07A1F', deep: '#B04E08', pale: orange.pale },
    lorry(16, 32, 1.08, { main: white, deep: '#FFE7CB', pale: white }, blue),
  ),
  'mine/broker_carrier_auth.png': role(
    { main: '#159AA4', deep: '#0B6B73', pale: teal.pale },
    glyph('building-warehouse', 22, 14, 82, white, 1.25),
    lorry(68, 76, 0.66, { main: white, deep: '#D9F3F5', pale: white }, orange),
  ),
  'mine/natural_person_auth.png': role(
    { main: '#7A6CF0', deep: '#4B3FC0', pale: blue.pale },
    glyph('id-badge-2', 22, 18, 84, white, 1.25),
    glyph('package-filled', 96, 66, 42, white),
  ),

  // Cards
  'mine/bank_tilt_bg.png': cardGround(358, 120, blue, 'building-bank'),
  'common/selection_back_card.png': cardGround(358, 120, teal, 'credit-card'),
  'mine/month_select_bg.png': picture(96, 32, rect(0, 0, 96, 32, orange.pale, 16)),
  'mine/oil_card_auxiliary_img.png': picture(
    96,
    72,
    `<g opacity=".35">${glyph('gas-station', 20, 0, 72, white, 1.5)}</g>`,
  ),
  'mine/iol_card_icon.png': disc('gas-station', orange.main, 28, 2),

  // Signing in
  'account/login_bg.png': roadside(390, 844, '#CFE0FC', white, '#D4E3FB', lorry(244, 776, 1)),
  'account/weixin_icon.png': disc('brand-wechat', '#07C160', 44, 1.75),

  // Paying
  'pay/success.png': icon('check', white, 40, 3),
  'pay/fail.png': icon('x', white, 40, 3),
  'pay/wait_handle.png': icon('hourglass', white, 40),
  'pay/default_cash_charge_process.png': icon('dots', white, 40, 3),
  'pay/explain.png': icon('info-circle', '#8A94A3', 16),
  'pay/camera.png': icon('camera', line, 20),
  'pay/button_delete.png': icon('backspace', ink),
  'pay/balance_recharge.png': soft('cash-plus', green, 36),
  'pay/balance_withdraw.png': soft('cash-minus', orange, 36),
  'pay/shou_icon.png': soft('arrow-down-left', green, 36),
  'pay/zhi_icon.png': soft('arrow-up-right', blue, 36),

  // Inspections of vehicles
  'inspection/load_icon.png': icon('package-import', blue.main, 16),
  'inspection/unload_icon.png': icon('truck-delivery', green.main, 16),
  'inspection/normal_icon.png': icon('circle-check-filled', '#16C171', 16),
  'inspection/abnormality_icon.png': icon('alert-circle-filled', '#FF6461', 16),

  // Dates
  'common/switch_icon.png': caret('caret-down-filled', '#8A94A3', 10, 8),

  // Backgrounds of headers
  'theme/mine_header_bg.png': roadside(390, 200, '#FFB866', '#FFE4C2', '#F9A94E'),
  'common/manager_header_bg.png': backdrop(390, 300, warm[0], '#F7F7F7'),
  'common/manageer_return_bg.png': backdrop(358, 200, '#FFF3E2', white),
  // It lies behind the tabs of the message centre, and ends in the colour of the screen.
  'newui/message_top_bg.png': backdrop(390, 150, '#C5DAF9', '#CFE1FA'),
  'mine/queue_header_icon.png': roadside(390, 200, cool[0], cool[1], cool[2], lorry(262, 138, 0.8)),
  'goodsSource/find_goods_bg.png': backdrop(390, 300, cool[0], '#F5F9FF'),
  'goodsSource/find_goods_header.png': roadside(390, 160, cool[0], cool[1], cool[2], lorry(250, 98, 0.8)),
  'goodsSource/count_bg.png': picture(48, 20, rect(0, 0, 48, 20, orange.pale, 10)),
};

/** What the phone's home screen and its launch screen show: one size each, which the build scales. */
export const appPictures: Record<string, Picture> = {
  'app/icon.png': picture(
    1024,
    1024,
    fade(blue.main, blue.deep, (fill) => rect(0, 0, 1024, 1024, fill)),
    mark(102, 92, 820),
  ),
  // Android cuts its own shape out of the middle.
  'app/adaptive_icon.png': picture(1024, 1024, mark(232, 222, 560)),
  'app/launch.png': picture(384, 384, logo(0, 0, 384)),
};
