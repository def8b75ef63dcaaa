/*
 * Makes random ids, opens text encrypted with the shared AES settings, and hashes and checks
 * passwords. `hashPassword` and `isPassword` must agree on the stored form, which is salt, colon,
 * hash.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { scrypt } from '@noble/hashes/scrypt.js';
import { bytesToHex, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

import type { SharedSettings } from './devSettings';

/**
 * Twelve random bytes give 24 hex characters.
 */
export const newId = () => bytesToHex(randomBytes(12));

/** Opens what the app has encrypted. Undefined for anything else. */
export const decrypt = ({ aesKeyPieces, aesVector }: SharedSettings, cipherText: string): string | undefined => {
  // Bad hex, a wrong length or broken padding throws; `fatal` makes malformed UTF-8 throw too,
  // instead of yielding replacement characters.
  try {
    const cipher = cbc(utf8ToBytes(aesKeyPieces.join('')), utf8ToBytes(aesVector));
    return new TextDecoder('utf-8', { fatal: true }).decode(cipher.decrypt(hexToBytes(cipherText)));
  } catch {
    return undefined;
  }
};

const hash = (password: string, salt: string) =>
  bytesToHex(scrypt(password, salt, { N: 2 ** 11, r: 8, p: 1, dkLen: 32 }));

export const hashPassword = (password: string) => {
  const salt = bytesToHex(randomBytes(8));
  return `${salt}:${hash(password, salt)}`;
};

export const isPassword = (password: string, stored: string) => {
  // A stored text without a colon leaves `expected` undefined, so the answer is false.
  const [salt, expected] = stored.split(':');
  return salt !== undefined && expected !== undefined && hash(password, salt) === expected;
};
