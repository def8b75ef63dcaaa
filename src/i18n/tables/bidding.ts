/*
 * Holds the built-in labels, prompts and messages for entering a bid, with its planned quantity,
 * price, contact and remark.
 */
import type { BuiltInTable } from '../builtInTable';

/**
 * Some texts spell out limits, such as an amount above 0 or a remark within 50 characters, so a
 * changed limit needs new wording here too.
 */
export const bidding = {
  culture: 'zh-CN',
  texts: {
    'bidding.stob7': '参考计划剩余量',
    'bidding.stob17': '参考单价',
    'bidding.stob27': '最低单价',
    'bidding.stob38': '计划承运量',
    'bidding.stob41': '请输入计划承运量',
    'bidding.stob45': '计划量需要大于0并小于剩余量和建议承运量',
    'bidding.stob58': '竞标价',
    'bidding.stob58_1': '竞标',
    'bidding.stob61': '请输入竞标金额',
    'bidding.stob65': '竞标金额必须大于0',
    'bidding.stob72': '联系人',
    'bidding.stob74': '请选择联系人',
    'bidding.stob77': '暂无联系人！',
    'bidding.stob85': '备注',
    'bidding.stob89': '选填（50字以内）',
    'bidding.stob104': '确认',
  },
} satisfies BuiltInTable;
