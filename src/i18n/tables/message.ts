/*
 * Holds the built-in texts for the message centre, its notices and their details.
 */
import type { BuiltInTable } from '../builtInTable';

/**
 * msg_87 ends in a full-width colon and msg_97 does not; a test fixes the exact wording of the
 * former, so the two are not interchangeable.
 */
export const message = {
  culture: 'zh-CN',
  texts: {
    'message.mai_147': '通讯录',
    'message.mes_108': '消息中心',
    'message.mes_108_1': '全部已读',
    'message.mes_116': '暂无消息',
    'message.mes_93': '业务消息',
    'message.mes_97': '资讯公告',
    'message.msg_123': '消息详情',
    'message.msg_87': '原因：',
    'message.msg_97': '原因',
    'message.rea_74': '公告详情',
    'message.rea_90': '附件：',
  },
} satisfies BuiltInTable;
