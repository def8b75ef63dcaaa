import { Decrypt, Encrypt } from './aes';

test.each([
  ['', 32],
  ['123456789012345', 32],
  ['1234567890123456', 64],
  ['密码', 32],
])('%p becomes %d hexadecimal characters and back', (text, length) => {
  const cipher = Encrypt(text);
  expect(cipher).toMatch(/^[0-9A-F]+$/);
  expect(cipher).toHaveLength(length);
  expect(Encrypt(text)).toBe(cipher);
  expect([Decrypt(cipher), Decrypt(cipher.toLowerCase())]).toEqual([text, text]);
});
