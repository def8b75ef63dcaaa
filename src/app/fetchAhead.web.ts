import { lazyScreens } from '@/components/lazyScreen';

/** Milliseconds after a failure. */
const PAUSE = 5000;

/** What the login and the way to any scene need. */
const first = [() => import('@/network/aes'), () => import('./scenes')];

/** What screens load only when something of them is tapped. */
const last = [
  () => import('expo-image-picker'),
  () => import('expo-image-manipulator'),
  () => import('expo-document-picker'),
  () => import('@/components/photo/DocumentCamera'),
  () => import('@/components/region/RegionData'),
  () => import('html2canvas-pro'),
];

/** One after the other, while nothing else goes on. What fails is tried again after the others. */
async function fetchAll(pieces: readonly (() => Promise<unknown>)[]): Promise<void> {
  const queue = [...pieces];
  for (const fetchPiece of queue) {
    await new Promise((resolve) => requestIdleCallback(resolve));
    await fetchPiece().catch(() => {
      queue.push(fetchPiece);
      return new Promise((resolve) => setTimeout(resolve, PAUSE));
    });
  }
}

/** A browser starts with little script. The rest is fetched before it is wanted, so that no tap waits for the line. */
export async function fetchAhead(): Promise<void> {
  if (__DEV__ || !('requestIdleCallback' in globalThis)) return;
  await fetchAll(first);
  await fetchAll([...lazyScreens, ...last]);
}
