import { request } from 'node:http';
import { Readable } from 'node:stream';

/** For tests: their own fetch answers nothing, this one asks a server on a port. */
export const fetchOverHttp: typeof fetch = (url, { method = 'GET', headers = {}, body } = {}) =>
  new Promise((resolve, reject) => {
    const sent = request(String(url), { method, headers: headers as Record<string, string> }, (answer) =>
      resolve(new Response(Readable.toWeb(answer) as BodyInit, { status: answer.statusCode ?? 0 })),
    );
    sent.on('error', reject).end(body);
  });
