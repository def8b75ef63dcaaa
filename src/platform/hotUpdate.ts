import {
  addUpdatesStateChangeListener,
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  manifest,
  type Manifest,
} from 'expo-updates';

/** A newer script of the app, as the operator has published it. */
export interface ScriptPackage {
  readonly isMandatory: boolean;
  readonly description: string;
}

/** The service that brings the app a newer script between two releases. */
export interface HotUpdate {
  /** Of the running script; the one that the app was installed with has none. */
  readonly label?: string;
  check(): Promise<ScriptPackage | undefined>;
  /**
   * Fetches the newest package and tells the bytes, or the shares, that have come; a total of 0 is unknown. Rejects
   * unless all of it is there and bears the service's signature (see `app.config.js`). The next start of the app runs
   * it, and goes back to the one before when it fails before anything is drawn.
   */
  download(onProgress: (received: number, total: number) => void): Promise<void>;
}

/** Stands beside each package on the update server. */
interface Publication {
  readonly label?: string;
  readonly mandatory?: boolean | 'true' | 'false';
  readonly description?: string;
}

const publicationOf = (script: Partial<Manifest> = {}): Publication => ('metadata' in script && script.metadata) || {};

export const hotUpdate: HotUpdate = {
  label: publicationOf(manifest).label,

  async check() {
    if (!isEnabled) return undefined;
    const newer = await checkForUpdateAsync();
    // The operator has taken the packages back: the next start runs the script that the app was installed with.
    if (newer.isRollBackToEmbedded) await fetchUpdateAsync();
    if (!newer.isAvailable) return undefined;
    const { mandatory, description = '' } = publicationOf(newer.manifest);
    return { isMandatory: String(mandatory) === 'true', description };
  },

  async download(onProgress) {
    const progress = addUpdatesStateChangeListener(({ context }) => onProgress(context.downloadProgress, 1));
    try {
      const { isNew } = await fetchUpdateAsync();
      if (!isNew) throw new Error('The package is gone.');
    } finally {
      progress.remove();
    }
  },
};
