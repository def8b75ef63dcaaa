/*
 * Holds the built-in labels, prompts and messages for changing or resetting a password, which
 * builtInTexts merges into the screen texts.
 */
import type { BuiltInTable } from '../builtInTable';

/**
 * The runs of spaces inside stom9 and stom19 belong to the texts, and the look-up returns them
 * unchanged. Equal texts such as pagm38 and pagr49 keep separate keys, so the server can replace
 * one without the other.
 */
export const ModifyPwdModal = {
  culture: 'zh-CN',
  texts: {
    'ModifyPwdModal.pagm38': '确定',
    'ModifyPwdModal.pagm58': '修改密码',
    'ModifyPwdModal.pagr8': '请输入手机号',
    'ModifyPwdModal.pagr9': '账号',
    'ModifyPwdModal.pagr17': '请输入验证码',
    'ModifyPwdModal.pagr17_1': '验证码',
    'ModifyPwdModal.pagr27': '请输入新密码',
    'ModifyPwdModal.pagr27_1': '新密码',
    'ModifyPwdModal.pagr35': '请再次确认您的新密码',
    'ModifyPwdModal.pagr36': '确认密码',
    'ModifyPwdModal.pagr49': '确定',
    'ModifyPwdModal.pagr69': '重置密码',
    'ModifyPwdModal.stom8': '请输入密码',
    'ModifyPwdModal.stom9': '旧    密    码',
    'ModifyPwdModal.stom18': '请输入新密码',
    'ModifyPwdModal.stom19': '新    密    码',
    'ModifyPwdModal.stom28': '请再次确认新密码',
    'ModifyPwdModal.stom28_1': '确认新密码',
    'ModifyPwdModal.stom34': '两次密码不一致',
  },
} satisfies BuiltInTable;
