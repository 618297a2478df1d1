import { appShell } from './native/appShell';

/** Quits the app. A page that isn't allowed to close itself reloads instead. */
export function endGame(): void {
  const shell = appShell();
  if (shell) {
    shell.end();
    return;
  }
  window.close();
  window.location.reload();
}
