import { idNumberKeys } from '@/components/certification/certificationRows';
import { alike, fieldsOf, row } from '@/components/form/row';
import { IconButton } from '@/components/form/rows/IconButton';
import type { RowSpecs } from '@/components/form/RowSpec';
import { PayImages } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { BankBranch } from '@/services/payCenter/wallet';
import type { Entries, TypedField } from './BankForm';

type Look = Partial<RowSpecs['input']>;

export const digits = { keyboardType: 'numeric', regular: Regular.checkInt } as const;

/** How a field looks at most banks. */
const LOOKS = {
  customerName: { label: 'stores.ope_52', placeholder: 'stores.ope_54', maxLength: 20, isChineseInput: true },
  certificateNo: {
    ...idNumberKeys,
    label: 'stores.ope_67',
    placeholder: 'stores.ope_69',
    maxLength: 20,
    regular: Regular.checkIdCardNum,
  },
  bankAccount: { label: 'stores.ope_82', placeholder: 'stores.ope_84', maxLength: 30, keyboardType: 'numeric' },
  bankName: { label: 'stores.ope_86', placeholder: 'stores.ope_88' },
  pufaHouseBankCode: { label: 'stores.ope_111', placeholder: 'stores.ope_113', keyboardType: 'numeric' },
  lostPhone: { ...digits, label: 'stores.ope_69_1', placeholder: 'stores.ope_71_1', maxLength: 11 },
  email: { label: 'stores.ope_83', placeholder: 'stores.ope_85', maxLength: 50 },
  contactName: { label: 'stores.ope_149', placeholder: 'stores.ope_151', maxLength: 11 },
  cardHolderAddress: { label: 'stores.ope_138', placeholder: 'stores.ope_140', maxLength: 50 },
  payPassword: { ...digits, label: 'stores.ope_125', placeholder: 'stores.ope_127', maxLength: 6 },
  confirmPayPassword: { ...digits, label: 'stores.ope_142', placeholder: 'stores.ope_144', maxLength: 6 },
} satisfies Partial<Record<TypedField, Look>>;

/** Checks that several banks make, each with what it says. */
export const checks = {
  name: { submitReg: Regular.chineseName, submitTip: 'stores.ope_63' },
  id: { submitReg: Regular.IDNoTip, submitTip: 'stores.ope_78' },
  card: { submitReg: Regular.bankCardNumberNoTip, submitTip: 'stores.ope_92' },
} satisfies Record<string, Look>;

/** What a bank writes its rows with. */
export function openingInputs(entries: () => Entries, write: (changes: Partial<Entries>) => void, isChange: boolean) {
  const field = fieldsOf(entries, write);
  const input = (name: keyof typeof LOOKS, own?: Look) =>
    row('input', {
      ...field(name),
      ...LOOKS[name],
      ...own,
      // Nobody could correct it here, or fill it in.
      ...(own?.editable === false && { submitReg: undefined, isRequired: false }),
    });
  const scan = () => GlobalData.takePhoto((number) => write({ bankAccount: number.replace(/\s/g, '') }));
  const repeats = (again: string) => again === entries().payPassword;

  return {
    entries,
    write,
    input,
    /** For what a change of the card leaves as it is. */
    fixed: { editable: !isChange } satisfies Look,
    scanned: {
      endView: () => <IconButton label={text('pay.ban_57')} icon={PayImages.camera} onPress={scan} />,
    } satisfies Look,
    /** For a row that can be typed, or filled from the list of branches. */
    fromBranch: (take: (branch: BankBranch) => Partial<Entries>): Look => ({
      maxLength: 50,
      multiline: true,
      unit: 'stores.ope_105',
      unitCall: () => Actions.open('ChooseBankName', { chooseBack: (branch) => write(take(branch)) }),
    }),
    passwords: alike({ isShown: () => !isChange }, [
      input('payPassword', { secureTextEntry: true, submitReg: Regular.payPasswordNoTip, submitTip: 'stores.ope_136' }),
      input('confirmPayPassword', { secureTextEntry: true, submitReg: repeats, submitTip: 'stores.ope_153' }),
    ]),
  };
}

export type OpeningInputs = ReturnType<typeof openingInputs>;
