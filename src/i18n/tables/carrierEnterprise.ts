/*
 * Holds the built-in texts for certifying an enterprise, under two key prefixes.
 */
import type { BuiltInTable } from '../builtInTable';

/**
 * titleDongtai takes three values; a placeholder without one stays visible in the text.
 */
export const carrierEnterprise = {
  culture: 'zh-CN',
  texts: {
    'carrierEnterprise.title': '认证企业',
    'driverAuth.titleDongtai': '企业{{name}}哈哈哈哈{{hello}}{{bottom}}认证',
    'driverAuth.resubmitText': '重新提交认证',
  },
} satisfies BuiltInTable;
