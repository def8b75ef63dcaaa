import { createPlatform } from './platform';

/** For tests: the app's own clients talk to a platform in the same process. */
export function connectPlatform() {
  const platform = createPlatform();
  globalThis.fetch = (address, init) => platform.handle(new Request(new URL(String(address), 'http://platform'), init));
  return platform;
}
