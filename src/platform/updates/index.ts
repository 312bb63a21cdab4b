import { reloadAppAsync } from 'expo';
import {
  addUpdatesStateChangeListener,
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEmbeddedLaunch,
  isEnabled,
  updateId,
} from 'expo-updates';

import type { Updates } from './contract';

export type * from './contract';

/** Empty for the way back to the scripts that the app was shipped with. */
const labelOf = (manifest: object | undefined) => (manifest && 'id' in manifest ? String(manifest.id) : '');

/** Downloaded in this run; the next restart makes it the running one. */
let pendingLabel: string | undefined;

const check = async () => {
  if (!isEnabled) return null;

  const { manifest, isRollBackToEmbedded } = await checkForUpdateAsync();

  return manifest || isRollBackToEmbedded ? { label: labelOf(manifest) } : null;
};

/**
 * Off until the app manifest names an update address. Beside it belongs a `codeSigningCertificate`,
 * or a phone runs whatever answers there.
 */
export const updates: Updates = {
  check,
  sync: ({ onStatus, onProgress }) => {
    let isSubscribed = true;
    const report: typeof onStatus = status => {
      if (isSubscribed) {
        onStatus(status);
      }
    };
    const progress = addUpdatesStateChangeListener(({ context }) => {
      if (context.isDownloading) {
        onProgress(context.downloadProgress);
      }
    });
    const run = async () => {
      report('checking-for-update');

      if (!(await check())) {
        report('up-to-date');
        return;
      }

      report('downloading-package');
      const { manifest } = await fetchUpdateAsync();
      report('installing-update');
      pendingLabel = labelOf(manifest);
      report('update-installed');
    };

    run().catch((error: unknown) => {
      console.warn('Unable to update', error);
      report('unknown-error');
    });

    return {
      remove: () => {
        isSubscribed = false;
        progress.remove();
      },
    };
  },
  metadata: async () => {
    if (pendingLabel) return { label: pendingLabel, isPending: true };

    return updateId && !isEmbeddedLaunch ? { label: updateId, isPending: false } : null;
  },
  restart: () => reloadAppAsync(),
};
