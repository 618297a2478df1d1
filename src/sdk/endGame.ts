import { appShell } from './native/appShell';

/** Ends the app. A page that may not close itself starts anew. */
export function endGame(): void {
  const shell = appShell();
  if (shell) {
    shell.end();
    return;
  }
  window.close();
  window.location.reload();
}
