import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, resolve, sep } from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { ReadableStream } from 'node:stream/web';

import { answerDeveloper, developerPath } from './developer';
import type { createPlatform } from './platform';
import { createSignalr, hubPath } from './signalr';

const mediaTypes: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

/** The app asks from a page of another port, so the browser wants to hear that it may. */
const crossOrigin = (request: IncomingMessage) => ({
  'Access-Control-Allow-Origin': request.headers.origin ?? '*',
  'Access-Control-Allow-Credentials': 'true',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
  'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
  'Access-Control-Max-Age': '600',
  Vary: 'Origin',
});

const toRequest = (incoming: IncomingMessage, address: URL, signal: AbortSignal) =>
  new Request(address, {
    method: incoming.method ?? 'GET',
    headers: Object.entries(incoming.headersDistinct).flatMap(([name, values = []]) =>
      values.map((value): [string, string] => [name, value]),
    ),
    signal,
    ...(!/GET|HEAD/.test(incoming.method ?? 'GET') && { body: Readable.toWeb(incoming), duplex: 'half' }),
  } as RequestInit);

const send = async (answer: Response, response: ServerResponse, headers: object) => {
  response.writeHead(answer.status, { ...Object.fromEntries(answer.headers), ...headers });
  if (answer.body) await pipeline(Readable.fromWeb(answer.body as ReadableStream), response);
  else response.end();
};

/** A file of the built app. Every other address is a scene of it. */
const sendApp = async (folder: string, pathname: string, response: ServerResponse) => {
  const root = resolve(folder);
  const file = join(root, normalize(decodeURIComponent(pathname)));
  const content = file.startsWith(root + sep) ? await readFile(file).catch(() => undefined) : undefined;
  const path = content ? file : join(root, 'index.html');
  response
    .writeHead(200, { 'Content-Type': mediaTypes[extname(path)] ?? 'application/octet-stream' })
    .end(content ?? (await readFile(path)));
};

export interface ServerOptions {
  platform: ReturnType<typeof createPlatform>;
  /** 0 takes any that is free. */
  port?: number;
  /** Whoever reaches it also reaches the developer's switches. */
  host?: string;
  /** Folder of a built web app, served beside the platform. */
  app?: string;
}

/** Puts a platform on a port, with its hub and the developer's switches. */
export async function startServer({ platform, port = 0, host = '127.0.0.1', app }: ServerOptions) {
  const signalr = createSignalr(platform);
  const addressOf = (request: IncomingMessage) =>
    new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const address = addressOf(request);
    const isForPlatform = /^\/(api|Bill|baiduMap|Html|help|ws)\//.test(address.pathname);
    const closed = new AbortController();
    response.on('close', () => closed.abort());

    if (address.pathname.startsWith(developerPath)) {
      return send(await answerDeveloper(platform, toRequest(request, address, closed.signal)), response, {});
    }
    if (app && !isForPlatform) return sendApp(app, address.pathname, response);
    const headers = crossOrigin(request);
    if (request.method === 'OPTIONS') return response.writeHead(204, headers).end();
    Object.entries(headers).forEach(([name, value]) => response.setHeader(name, value));
    if (address.pathname === `${hubPath}/negotiate`) return signalr.negotiate(request, response, address);
    await send(await platform.handle(toRequest(request, address, closed.signal)), response, headers);
  };

  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => {
      // A connection that breaks is a fault on order, or a phone that has hung up.
      if (request.url?.startsWith(developerPath)) response.writeHead(400).end(String(error));
      else response.destroy();
    });
  });
  server.on('upgrade', (request, stream, head) => signalr.upgrade(request, stream, head, addressOf(request)));
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, host, resolve));

  return {
    url: `http://${host === '0.0.0.0' ? 'localhost' : host}:${(server.address() as AddressInfo).port}`,
    close: async () => {
      signalr.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
