/*
 * Stores the pictures of the advertisements, a welcome message for each account that has an
 * enterprise, and a holiday announcement with a PDF attached. Files are kept as hex strings of
 * their bytes, and the announcement refers to its file by id. `seedNews` first empties the
 * messages, so it has to run after whatever else may cause some.
 */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { KIVScope } from '@/config/enums/account';
import { PushNewsTypeEnum } from '@/config/enums/messages';

import { chinaDateTime } from '../clock';
import { accountsOf, enterpriseOf } from '../model/accounts';
import { filesOf, type StoredFile } from '../model/files';
import { announcementsOf, messagesOf } from '../model/messages';
import type { Platform } from '../model/platform';
import { pdfOf } from '../pdf';
import { daysAgo } from './daysAgo';

/**
 * Draws an SVG with centred text and stores its UTF-8 bytes as hex. The font grows with the width:
 * 690 gives 57.5. The text goes into the markup unescaped, so it must hold no "<" or "&".
 */
const picture = (id: string, width: number, height: number, text: string): StoredFile => ({
  id,
  name: `${id}.svg`,
  type: 'image/svg+xml',
  scope: KIVScope.StaticFile,
  data: bytesToHex(
    utf8ToBytes(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice"><rect width="100%" height="100%" fill="#1F5FBF"/><text x="50%" y="50%" font-family="sans-serif" font-size="${width / 12}" fill="#fff" text-anchor="middle">${text}</text></svg>`,
    ),
  ),
  owner: '',
});

export const adPictures = {
  start: picture('ad-start', 390, 844, '货运天下，一路平安'),
  banner: picture('ad-banner', 690, 200, '诚信运输，快捷结算'),
  publicity: picture('ad-publicity', 690, 200, '抢单公示栏'),
};

const holidayPlan: StoredFile = {
  id: 'holiday-plan',
  name: '元旦客服值班表.pdf',
  type: 'application/pdf',
  scope: KIVScope.Enclosure,
  data: bytesToHex(pdfOf('元旦期间客服值班表', ['客服照常值班，祝您一路平安。'])),
  owner: '',
};

/** Everybody starts with one message: those that earlier seeds have caused are dropped. */
export const seedNews = (platform: Platform) => {
  const { documents } = platform;
  const messages = messagesOf(documents);
  messages.list().forEach(({ id }) => messages.remove(id));
  for (const account of accountsOf(documents).list()) {
    // An account that belongs to no enterprise gets no message, since the welcome addresses the
    // enterprise by name.
    const enterprise = enterpriseOf(documents, account);
    if (!enterprise) continue;
    messages.put({
      id: `welcome-${account.phone}`,
      accountId: account.id,
      title: '欢迎使用',
      content: `${enterprise.info.name}，欢迎使用网络货运平台。`,
      creationTime: chinaDateTime(daysAgo(platform, 1).now()),
      isRead: false,
    });
  }
  // `put` is handed over as a bare function, so it must work without `this`.
  [...Object.values(adPictures), holidayPlan].forEach(filesOf(documents).put);
  announcementsOf(documents).put({
    id: 'announcement-holiday',
    audience: PushNewsTypeEnum.Enterprise,
    title: '元旦期间服务安排',
    content: '<p>元旦期间平台照常服务，客服时间为每日 9:00 至 18:00。请合理安排运输计划，注意行车安全。</p>',
    pushTime: chinaDateTime(daysAgo(platform, 2).now()),
    topUp: true,
    attachmentInfos: [holidayPlan.id],
  });
};
