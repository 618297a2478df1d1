import { appDownloader } from './packages/appDownloader';

/** Begins the whole game anew, with whatever files there are by now. */
export function restartGame(): void {
  const app = appDownloader();
  if (app) app.restart();
  else window.location.reload();
}
