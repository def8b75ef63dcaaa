export interface HubMessage {
  readonly method: string;
  readonly data?: unknown;
}

export interface Hub {
  /** To "all", to an account (its id) or to one login (its token). Whoever isn't connected misses it. */
  send(to: string, method: string, data?: unknown): void;
  /** Returns how to disconnect. */
  connect(
    login: { readonly token: string; readonly accountId: string },
    receive: (message: HubMessage) => void,
  ): () => void;
}

export function createHub(): Hub {
  const connections = new Set<{ names: readonly string[]; receive: (message: HubMessage) => void }>();
  return {
    send: (to, method, data) => {
      for (const { names, receive } of connections) if (names.includes(to)) receive({ method, data });
    },
    connect: ({ token, accountId }, receive) => {
      const connection = { names: ['all', accountId, token], receive };
      connections.add(connection);
      return () => void connections.delete(connection);
    },
  };
}
