import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { TextField, type TextFieldProps } from './TextField';

const field = () => screen.getByLabelText('数量');
const shown = () => field().props.value as string;

/** Types into a field whose owner keeps what `keep` makes of the text. */
function type(texts: readonly string[], { keep = (text) => text, ...props }: Props) {
  const told: string[] = [];
  function Owner() {
    const [value, setValue] = useState<unknown>('');
    const tell = (text: string) => {
      told.push(text);
      setValue(keep(text));
    };
    return <TextField {...props} label="数量" value={value} onChangeText={tell} />;
  }
  render(<Owner />);
  fireEvent(field(), 'focus');
  const seen = texts.map((text) => {
    fireEvent.changeText(field(), text);
    return shown();
  });
  fireEvent(field(), 'blur');
  return { told, seen, left: shown() };
}
type Props = Partial<TextFieldProps> & { keep?: (text: string) => unknown };

it.each<[string, Props, string[], { told?: string[]; seen?: string[]; left: string }]>([
  [
    'keeps the point that a number drops',
    { keep: Number },
    ['1', '1.', '1.5'],
    { seen: ['1', '1.', '1.5'], left: '1.5' },
  ],
  ['shows afterwards what the owner made of it', { keep: Number }, ['1', '1.'], { seen: ['1', '1.'], left: '1' }],
  ['keeps what nobody holds', { keep: () => undefined }, ['王强'], { left: '王强' }],
  ['drops what the owner has not taken', { keep: () => '' }, ['300'], { seen: ['300'], left: '' }],
  [
    'refuses what the rule refuses',
    { regular: Regular.checkInt },
    ['1', '1a', ''],
    { told: ['1', ''], seen: ['1', '1', ''], left: '' },
  ],
  [
    'asks the second limit as well',
    { regular: FormatDecimal.weightNumber, limitFactor: FormatDecimal.weightFactor },
    ['99', '100'],
    { told: ['99'], left: '99' },
  ],
  [
    'takes a phone number as an iPhone copies it',
    { keyboardType: 'numeric', maxLength: '11' },
    ['\u202D138 0013 8000\u202C'],
    { left: '13800138000' },
  ],
  [
    'takes one with hyphens',
    { keyboardType: 'numeric', maxLength: 11, regular: Regular.checkInt },
    ['138-0013-8000'],
    { left: '13800138000' },
  ],
  ['takes that of a landline', { keyboardType: 'numeric', maxLength: 11 }, ['010-12345678'], { left: '01012345678' }],
  [
    'leaves a serial number its hyphens',
    { keyboardType: 'numeric', maxLength: 100 },
    ['0317-2024031', '0317-20240317'],
    { left: '0317-20240317' },
  ],
  ['takes no line break where a text only wraps', { multiline: true }, ['解放\n牌\r\n'], { left: '解放牌' }],
  ['takes one in a note', { multiline: true, hasLines: true }, ['第一\n第二'], { left: '第一\n第二' }],
  ['takes full-width digits', { keyboardType: 'numeric' }, ['１２。５'], { left: '12.5' }],
  [
    'takes the copied number of a person',
    { keyboardType: 'ascii-capable', maxLength: 18, regular: Regular.checkIdCardNum },
    ['５１０１０１ 19900307 771Ｘ'],
    { left: '51010119900307771X' },
  ],
  [
    'keeps the end of a full field when more is put into its middle',
    { maxLength: 4 },
    ['1234', '12934'],
    { left: '1234' },
  ],
  ['cuts what is pasted, not what stood there', { maxLength: 4 }, ['14', '123994'], { left: '1234' }],
  ['tells of nothing that was cut off whole', { maxLength: 4 }, ['2026', '20261'], { told: ['2026'], left: '2026' }],
  ['cuts no character in two', { maxLength: 2 }, ['王🚚'], { left: '王' }],
  [
    'lets Chinese be composed, and keeps what fits',
    { isChineseInput: true, maxLength: 2 },
    ['王', '王qia', '王强', '王强d'],
    { told: ['王', '王q', '王强'], seen: ['王', '王qia', '王强', '王强d'], left: '王强' },
  ],
])('%s', (_, props, texts, expected) => {
  expect(type(texts, props)).toMatchObject(expected);
});

it.each([
  ['0', true],
  ['95', false],
  // In a browser the first character typed would be lost.
  ['', false],
])('has "%s" replaced by what is typed: %s', (value, isReplaced) => {
  render(<TextField label="数量" value={value} />);
  expect(field()).toHaveProp('selectTextOnFocus', isReplaced);
  // Or Android would select it while 0.5 is typed, and leave 5.
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), '0');
  expect(field()).toHaveProp('selectTextOnFocus', false);
});

it('shows a value that is set by code, whatever the typing rule says', () => {
  const { rerender } = render(<TextField label="数量" value="1" regular={Regular.checkInt} />);
  fireEvent(field(), 'focus');
  rerender(<TextField label="数量" value="约 3 吨" regular={Regular.checkInt} />);
  expect(shown()).toBe('约 3 吨');
  fireEvent.changeText(field(), '约 3 吨半');
  fireEvent(field(), 'blur');
  expect(shown()).toBe('约 3 吨');
});

it('lets a value that breaks rule and length be deleted character by character', () => {
  render(<TextField label="数量" value="12.345" regular={Regular.checkInt} maxLength={3} />);
  for (const text of ['12.34', '12.3', '12.', '12']) {
    fireEvent.changeText(field(), text);
    expect(shown()).toBe(text);
  }
});

it('shows what the owner holds when it has cut an amount back to the one before', () => {
  type(['50'], { keep: (text) => Math.min(Number(text), 50) });
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), '500');
  fireEvent(field(), 'blur');
  expect(shown()).toBe('50');
});
