/*
 * Holds the built-in labels and prompts for the times, quantities and numbers of arrival, loading
 * and signing.
 */
import type { BuiltInTable } from '../builtInTable';

/**
 * Labels and prompts mostly pair up by suffix, as stoe7_2 does with stoe9_2. The last ones cross
 * over: stoe27 belongs to stoe33, and stoe27_1 to stoe32.
 */
export const exceptiom = {
  culture: 'zh-CN',
  texts: {
    'exceptiom.stoe7': '到装货点时间',
    'exceptiom.stoe7_1': '到站时间',
    'exceptiom.stoe7_2': '签收时间',
    'exceptiom.stoe7_3': '装车时间',
    'exceptiom.stoe9': '请选择到装货点时间',
    'exceptiom.stoe9_1': '请选择到站时间',
    'exceptiom.stoe9_2': '请选择签收时间',
    'exceptiom.stoe9_3': '请选择装车时间',
    'exceptiom.stoe17': '签收数量',
    'exceptiom.stoe17_1': '装车数量',
    'exceptiom.stoe20': '请输入签收数量',
    'exceptiom.stoe20_1': '请输入装车数量',
    'exceptiom.stoe27': '签收单号',
    'exceptiom.stoe27_1': '出厂时间',
    'exceptiom.stoe32': '请选择出厂时间',
    'exceptiom.stoe33': '请输入签收单号',
  },
} satisfies BuiltInTable;
