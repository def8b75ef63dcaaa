import type { HotUpdate } from './hotUpdate';

/** A page gets its newest script with every load. Who tests the app brings an update service along. */
const { hotUpdateService } = globalThis as { hotUpdateService?: HotUpdate };

export const hotUpdate: HotUpdate = hotUpdateService ?? {
  check: async () => undefined,
  download: async () => {},
};
