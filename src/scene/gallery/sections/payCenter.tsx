/*
 * Lists entries that open the payment password sheet and several payment screens with sample
 * parameters. The cells are built once, and nothing opens until one is pressed.
 */
import { CommonCell } from '@/components/CommonCell';
import { CardTypeEnum } from '@/config/enums/bankCards';
import { Actions } from '@/platform/router';
import { showPwdModal } from '@/scene/pay/password/PayPwdModal';
import type { GallerySection } from '../section';

const card = { accountType: CardTypeEnum.Personal, cardNum: '6217003810026896707', name: '李建国' };
/**
 * Adds to the card what the phone screen is given. The bank's code is named code here but bankCode
 * in the parameter of BankCardInfo, so the two objects are not interchangeable.
 */
const verified = { ...card, phone: '13800000001', cardType: '中国建设银行', code: 'CCB' };

/** The password's sheet, and the screens to which no tap of the app leads. */
const cells = [
  { labelText: '支付密码', onPress: () => showPwdModal('提现金额100元') },
  { labelText: '支付管理', onPress: () => Actions.open('PayManager') },
  { labelText: '填写银行卡信息', onPress: () => Actions.open('BankCardInfo', { param: { ...card, bankCode: 'CCB' } }) },
  { labelText: '验证手机号', onPress: () => Actions.open('VerifyPhoneNumber', { param: verified }) },
  { labelText: '银行卡审核中', onPress: () => Actions.open('CardExaminingPage') },
];

export const payCenter: GallerySection = { title: '支付中心', render: () => <CommonCell cellData={cells} /> };
