/** Code to whoever brings new accounts with it. */
export const promoters: Readonly<Record<string, { name: string; telPhone: string }>> = {
  '2026': { name: '蜀道推广合作社', telPhone: '13900002026' },
  '8888': { name: '川渝货运联盟', telPhone: '13900008888' },
};

export const isPromoterCode = (code: string) => Object.hasOwn(promoters, code);
