import { dealJsonContext } from './jsonContext';

it('puts members, calls and translations in their places', () => {
  const screen = {
    appApi: 'https://api',
    page: { size: 20 },
    join: (...words: string[]) => words.join('+'),
  };
  const row = { label: 'old', translation: { label: 'components.com_62' } };
  const json = [
    'this.appApi',
    'undefined',
    row,
    'this.page.size',
    'this.none.size',
    "this.join('a','b')",
    'numeric',
    null,
  ];
  dealJsonContext(screen, json);
  expect(json).toEqual([
    'https://api',
    undefined,
    { label: '提示', translation: { label: 'components.com_62' } },
    20,
    undefined,
    'a+b',
    'numeric',
    null,
  ]);
});

it('skips a call that it cannot read', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const json = { row: "this.join('a', 'b')" };
  const screen = { join: jest.fn() };
  dealJsonContext(screen, json);
  expect(screen.join).not.toHaveBeenCalled();
  expect(json.row).toBe(screen);
  expect(log).toHaveBeenCalled();
});
