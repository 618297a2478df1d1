import { appDownloader } from './packages/appDownloader';

/** Restarts the game, which picks up any updated files. */
export function restartGame(): void {
  const app = appDownloader();
  if (app) app.restart();
  else window.location.reload();
}
