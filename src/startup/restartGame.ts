import { gui, gutil_char, PRIORITY } from '@/game';
import { appDownloader } from './packages/appDownloader';

/** Restarts the game, which picks up any updated files. */
export function restartGame(): void {
  const app = appDownloader();
  if (app) app.restart();
  else window.location.reload();
}

/** Its own tag, so that closing the offer leaves an alert open that asks to repeat a failed step. */
const TAG = 'RESTART';

/** The alert for files that fail to arrive and can't be requested again. */
export const restartOffer = {
  open: (): void =>
    gui.alert(
      { content: gutil_char('NET_UNSTABLE'), enableClose: false, ok: { text: gutil_char('RETRY'), cb: restartGame } },
      PRIORITY.NET,
      TAG,
    ),
  /** For files that have arrived after all. */
  close: (): void => gui.closeAlert(TAG),
};
