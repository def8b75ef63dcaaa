import type { Buffer } from 'node:buffer';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

import { WebSocketServer } from 'ws';
import type { WebSocket } from 'ws';

import { loginOf } from './model/accounts';
import type { Platform } from './model/platform';
import { newId } from './secrets';

/** The address of the hub. */
export const hubPath = '/ws/hubs/app';

/** What the apps listen for. Its one argument is `{ method, data }`. */
export const hubTarget = 'receiveEvent';

export const keepAlive = 10_000;

const messageEnd = '\u001e';
const kinds = { invocation: 1, completion: 3, ping: 6, close: 7 };
const encode = (message: object) => JSON.stringify(message) + messageEnd;

/** Browsers can't send headers with a web socket, so the token may stand in the address. */
const tokenOf = (request: IncomingMessage, address: URL) =>
  /^Bearer (.+)/i.exec(request.headers.authorization ?? '')?.[1] ?? address.searchParams.get('access_token') ?? '';

/** What a client is told before it opens its web socket. */
export function negotiation() {
  const connectionId = newId();
  return {
    negotiateVersion: 1,
    connectionId,
    connectionToken: connectionId,
    availableTransports: [{ transport: 'WebSockets', transferFormats: ['Text'] }],
  };
}

interface Socket {
  send(text: string): void;
  close(code?: number): void;
}

interface Listener {
  token: string;
  accountId: string;
}

/** The hub's side of one line, whatever carries it. The carrier pings every `keepAlive` milliseconds. */
export function hubLine(hub: Platform['hub'], login: Listener, socket: Socket) {
  let disconnect: (() => void) | undefined;

  const receive = (text: string) => {
    const message = JSON.parse(text) as { protocol?: string; type?: number; invocationId?: string };
    if (!disconnect) {
      if (message.protocol !== 'json') return socket.send(encode({ error: 'Only the JSON protocol is spoken here.' }));
      socket.send(encode({}));
      disconnect = hub.connect(login, (event) =>
        socket.send(encode({ type: kinds.invocation, target: hubTarget, arguments: [event] })),
      );
    } else if (message.type === kinds.invocation && message.invocationId) {
      const { invocationId } = message;
      socket.send(encode({ type: kinds.completion, invocationId, error: 'The hub takes no calls.' }));
    } else if (message.type === kinds.close) {
      socket.close();
    }
  };

  return {
    hear: (data: unknown) => {
      try {
        String(data).split(messageEnd).filter(Boolean).forEach(receive);
      } catch {
        socket.close(1007);
      }
    },
    ping: () => socket.send(encode({ type: kinds.ping })),
    end: () => disconnect?.(),
  };
}

/** The platform's hub for clients that speak SignalR's JSON protocol over a web socket. */
export function createSignalr({ documents, hub }: Pick<Platform, 'documents' | 'hub'>) {
  const sockets = new WebSocketServer({ noServer: true });

  const talk = (socket: WebSocket, login: Listener) => {
    const { hear, ping, end } = hubLine(hub, login, socket);
    const pings = setInterval(ping, keepAlive);
    socket.on('message', hear);
    socket.on('close', () => {
      clearInterval(pings);
      end();
    });
  };

  return {
    /** Answers the request that comes before the web socket. */
    negotiate: (request: IncomingMessage, response: ServerResponse, address: URL) => {
      if (!loginOf(documents, tokenOf(request, address))) return response.writeHead(401).end();
      response.writeHead(200, { 'Content-Type': 'application/json' }).end(JSON.stringify(negotiation()));
    },
    upgrade: (request: IncomingMessage, stream: Duplex, head: Buffer, address: URL) => {
      const login = address.pathname === hubPath && loginOf(documents, tokenOf(request, address));
      if (!login) return stream.end('HTTP/1.1 401 Unauthorized\r\n\r\n');
      sockets.handleUpgrade(request, stream, head, (socket) =>
        talk(socket, { token: login.token, accountId: login.account.id }),
      );
    },
    close: () => sockets.clients.forEach((socket) => socket.terminate()),
  };
}
