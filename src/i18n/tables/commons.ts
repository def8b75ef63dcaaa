/*
 * Holds built-in texts for general use: permission, photo and document messages, and the wording
 * of relative times.
 */
import type { BuiltInTable } from '../builtInTable';

/**
 * The texts tim_118 to tim_124 are endings that formatTimeDifference puts right behind a
 * rounded-down count: an age of 150 minutes gives 2 and reads 2小时前. tim_116 stands alone, for ages
 * under two minutes.
 */
export const commons = {
  culture: 'zh-CN',
  texts: {
    'commons.aut_17': '您当前没有操作权限，请前往认证',
    'commons.aut_18': '前往认证',
    'commons.com_25': '台湾省',
    'commons.com_155': '取消',
    'commons.com_156': '拍照',
    'commons.com_157': '选择照片',
    'commons.doc_48': '文档查看',
    'commons.doc_49': '文档下载失败，请稍候重试！',
    'commons.fet_17': '加载中',
    'commons.fil_127': '传入的图片数组为空！',
    'commons.tim_116': '刚刚',
    'commons.tim_118': '分钟前',
    'commons.tim_120': '小时前',
    'commons.tim_122': '天前',
    'commons.tim_124': '个月前',
    'commons.tim_144': '发布',
    'commons.uis_40': '吨',
  },
} satisfies BuiltInTable;
