import { gui, gutil_char } from '@/game';
import { leaving, netAlert } from '@/net/netAlert';
import { appDownloader } from './packages/appDownloader';

/** Restarts the game, which picks up any updated files. */
export function restartGame(): void {
  const app = appDownloader();
  if (app) app.restart();
  else window.location.reload();
}
leaving.restart = restartGame;

/** Its own tag, so that closing the offer leaves an alert open that asks to repeat a failed step. */
const TAG = 'RESTART';

/** The alert for files that fail to arrive and can't be requested again. */
export const restartOffer = {
  open: (): void => netAlert(gutil_char('NET_UNSTABLE'), restartGame, { tag: TAG, tid: 'RETRY' }),
  /** For files that have arrived after all. */
  close: (): void => gui.closeAlert(TAG),
};

/** The alert for a client that is older than what the server has. */
export const offerUpdate = (): void => netAlert(gutil_char('SCUPDATE_41'), restartGame, { tag: 'UPDATE' });

/**
 * Called when a script fails to load. An update gives all scripts other names, so a page that was opened before can load no
 * further screen. Its own script is gone from the server then, too.
 */
async function checkForUpdate(): Promise<void> {
  const own = await fetch(import.meta.url, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined);
  // Some servers answer with the page in place of a missing file.
  if (own && own.status < 500 && !own.headers.get('content-type')?.includes('javascript')) offerUpdate();
}

if (typeof window !== 'undefined') window.addEventListener('vite:preloadError', () => void checkForUpdate());
