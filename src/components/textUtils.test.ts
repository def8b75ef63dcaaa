/*
 * Tests the masking of phone numbers and the escaping of typed text.
 */
import { decodeHtml, desensitizationUtil, encodeHtml } from './textUtils';

it.each([
  ['13812345678', '138****5678'],
  ['1381234', '138****'],
  ['13', '13****'],
  ['', ''],
  [undefined, ''],
])('hides the middle of %s', (phone, shown) => expect(desensitizationUtil(phone)).toBe(shown));

it('gives back every text as it was typed', () => {
  // The typed entities must survive: `&lt;` is kept as `&amp;lt;` and comes back as `&lt;`, not as
  // a bare sign.
  const typed = ' 第一行 <b>"5\' & 6"</b>\n第二行 &lt; &amp;nbsp; ';
  expect(encodeHtml(typed)).not.toMatch(/[<>'"]/);
  expect(decodeHtml(encodeHtml(typed))).toBe(typed);
});

it('takes a text of blanks for none', () => expect(encodeHtml(' \n ')).toBe(''));
