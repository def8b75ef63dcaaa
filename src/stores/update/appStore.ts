import { GlobalData } from '@/config/settings/GlobalData';
import { HttpClient } from '@/network/HttpClient';
import { BuildConfig, buildSettings } from '@/platform/buildSettings';

const LOOKUP = 'https://itunes.apple.com/cn/lookup';

interface StoreEntry {
  readonly trackName?: string;
  readonly trackViewUrl?: string;
  readonly version?: string;
}

async function lookUp(key: 'bundleId' | 'id', value: string): Promise<StoreEntry | undefined> {
  if (!value) return undefined;
  const outcome = await new HttpClient().fetch(`${LOOKUP}?${key}=${encodeURIComponent(value)}`);
  if (outcome.kind !== 'answer') return undefined;
  try {
    return (JSON.parse(outcome.body) as { results?: StoreEntry[] }).results?.[0];
  } catch {
    return undefined;
  }
}

/** Compares as far as both versions go. */
export function isOlder(installed: string, offered: string): boolean {
  const offeredParts = offered.split('.').map(Number);
  for (const [index, part] of installed.split('.').map(Number).entries()) {
    const other = offeredParts[index];
    if (other === undefined || part > other) return false;
    if (part < other) return true;
  }
  return false;
}

/** The app's page in the app store, when that holds a newer version. */
export async function findStorePage(): Promise<string | undefined> {
  const entry = (await lookUp('bundleId', BuildConfig.application_id)) ?? (await lookUp('id', buildSettings.appleId));
  if (!entry?.trackName?.includes(buildSettings.appName) || typeof entry.version !== 'string') return undefined;
  return isOlder(GlobalData.getVersionCode(), entry.version) ? entry.trackViewUrl : undefined;
}
