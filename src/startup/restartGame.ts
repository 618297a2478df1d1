import { gui, gutil_char, PRIORITY } from '@/game';
import { appDownloader } from './packages/appDownloader';

/** Restarts the game, which picks up any updated files. */
export function restartGame(): void {
  const app = appDownloader();
  if (app) app.restart();
  else window.location.reload();
}

/** The alert for files that fail to arrive and can't be requested again. */
export const restartOffer = {
  open: (): void =>
    gui.alert(
      { content: gutil_char('NET_UNSTABLE'), enableClose: false, ok: { text: gutil_char('RETRY'), cb: restartGame } },
      PRIORITY.NET,
      'UPDATE',
    ),
  /** For files that have arrived after all. */
  close: (): void => gui.closeAlert('UPDATE'),
};
