/*
 * Stores uploaded files and gives them back, to logged-in users by address and to guests where the
 * file is public. An upload is checked for presence, scope, size and type before its bytes are
 * read, then kept as hex text under a new id with its owner. Every download ends in one helper
 * that turns the hex back into bytes. Bank icons are not stored at all but drawn on request.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';

import { KIVScope } from '@/config/enums/account';
import { FileServiceProxy } from '@/services/auth/file';

import { loginInAddress } from '../model/accounts';
import { check, forbid, Refusal, refuse } from '../answers';
import { filesOf, type StoredFile } from '../model/files';
import type { Platform } from '../model/platform';
import { serve, serveAddress, serveGuests } from '../routes';
import { newId } from '../secrets';

/** The web's own: React Native's types know another one. */
interface WebFormData {
  /**
   * The value is a string for a plain field, a File for an upload and null when the field is
   * missing, which is why the upload has to tell them apart.
   */
  get(name: string): File | string | null;
}

/**
 * 20 × 1024 × 1024 = 20,971,520 bytes; a file of exactly this size is still accepted.
 */
const largest = 20 * 1024 * 1024;

/** Types that a browser can show without running anything, and their suffixes. */
const types: Readonly<Record<string, string>> = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/jpg': 'jpg',
  'image/gif': 'gif',
  'image/webp': 'webp',
  'image/heic': 'heic',
  'video/mp4': 'mp4',
  'application/pdf': 'pdf',
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/octet-stream': '',
};

/**
 * Takes undefined so that callers can pass on a failed lookup, which becomes a 404. The nosniff
 * header keeps the browser to the stored type, and private keeps shared caches from holding the
 * file.
 */
const send = (file: StoredFile | undefined) => {
  if (!file) throw new Refusal('文件不存在', 404);
  return new Response(hexToBytes(file.data), {
    headers: {
      'Content-Type': file.type,
      'Cache-Control': 'private, max-age=86400',
      'X-Content-Type-Options': 'nosniff',
    },
  });
};

/**
 * A known type decides the suffix. For application/octet-stream the table holds an empty text, so
 * the name is used: "List.XLSX" gives "xlsx", and a name without a dot gives an empty suffix.
 */
const suffixOf = ({ name, type }: StoredFile) => types[type] || (/\.(\w+)$/.exec(name)?.[1] ?? '').toLowerCase();

export const files = ({ documents }: Platform) => {
  const stored = filesOf(documents);

  return [
    ...serve(FileServiceProxy, {
      uploadFile: async ({ account, request }) => {
        // A body that cannot be parsed as a form is answered with a refusal that the user can read
        // instead of a bare parsing error.
        const form = (await request.formData().catch(() => refuse('上传内容不完整，请重试'))) as unknown as WebFormData;
        const file = form.get('File');
        const scope = String(form.get('Scope') ?? '');
        // A text field fails the first test. A missing field is null, whose typeof is also
        // "object", so the second test catches it along with empty files.
        if (typeof file !== 'object' || !file?.size) return refuse('请选择要上传的文件');
        check({ Scope: Object.values<string>(KIVScope).includes(scope) || '上传类型不正确' });
        if (file.size > largest) refuse('文件不能超过20MB');
        // hasOwn looks only at the table's own entries, so an inherited name such as "toString" is
        // not taken for a type.
        if (!Object.hasOwn(types, file.type)) refuse('不支持的文件格式');
        // The bytes are kept as hex, two characters for each byte, so a 1 MB file takes up about
        // two million characters.
        const { id } = stored.put({
          id: newId(),
          name: file.name,
          type: file.type,
          scope,
          data: bytesToHex(new Uint8Array(await file.arrayBuffer())),
          owner: account.id,
        });
        return id;
      },
      deleteDiskFile: ({ account, all }) => {
        for (const file of all('listid').map(stored.get)) {
          // Besides the uploader, members of the enterprise the file was left to may delete it.
          // Ids that match no file are passed over without an error.
          if (file && file.owner !== account.id && file.leftTo !== account.enterpriseId)
            forbid('只能删除自己上传的文件');
          if (file) stored.remove(file.id);
        }
      },
      getFileSuffix: ({ all }) =>
        all('ids')
          .map(stored.get)
          .filter((file) => file !== undefined)
          .map((file) => ({ id: file.id, name: file.name, suffix: suffixOf(file) })),
    }),
    serveAddress('GET', '/api/services/Auth/File/GetFile', ({ query }) => {
      // The token comes in the address, so that a plain link or image can load the file. The call
      // is made for its check alone; its result is not used.
      loginInAddress(documents, query.token ?? '');
      return send(stored.get(query.Id ?? ''));
    }),
    ...serveGuests(FileServiceProxy, {
      staticGetFile: ({ query }) => {
        const file = stored.get(query.Id);
        // A file of any other scope gets the same 404 as one that does not exist, so a guest
        // cannot tell the two apart.
        return send(file?.scope === KIVScope.StaticFile ? file : undefined);
      },
      getBankIconFile: ({ query, request }) => {
        // This operation is served among the guests' ones, so the login has to be checked here,
        // from the token in the address.
        loginInAddress(documents, new URL(request.url).searchParams.get('token') ?? '');
        // Everything but Latin letters, digits and underscores is dropped, which also keeps markup
        // out of the SVG: "ab-cd" becomes "ABC". If nothing is left, 银行 is drawn.
        const letters = query.bankCode.replace(/\W/g, '').slice(0, 3).toUpperCase() || '银行';
        const icon = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="32" fill="#C8102E"/><text x="32" y="39" font-family="sans-serif" font-size="20" fill="#fff" text-anchor="middle">${letters}</text></svg>`;
        return new Response(icon, { headers: { 'Content-Type': 'image/svg+xml' } });
      },
    }),
  ];
};
