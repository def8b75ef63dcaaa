import { cbc } from '@noble/ciphers/aes.js';
import { bytesToHex, hexToBytes } from '@noble/ciphers/utils.js';
import { buildSettings } from '@/platform/buildSettings';

const utf8 = (text: string) => new TextEncoder().encode(text);

const cipher = () => cbc(utf8(buildSettings.aesKeyPieces.join('')), utf8(buildSettings.aesVector));

/** Upper-case hexadecimal, as the servers expect passwords. */
export const Encrypt = (text: string) => bytesToHex(cipher().encrypt(utf8(text))).toUpperCase();

export const Decrypt = (hex: string) => new TextDecoder().decode(cipher().decrypt(hexToBytes(hex.toLowerCase())));
