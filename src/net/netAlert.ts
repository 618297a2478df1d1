import { PRIORITY } from '@/core/constants/layers';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';

/** The ways out of the game. Higher layers install the real functions, because `net` can't import them. */
export const leaving = {
  /** Returns to the login screen. */
  backToLogin(): void {},
  /** Loads the game anew, with any updated files, which leads to the login screen as well. */
  restart(): void {},
};

/** Shows a connection alert that only its button closes. A later alert replaces it. */
export function netAlert(content: string, cb: () => void): void {
  gui.alert({ content, enableClose: false, ok: { text: gutil_char('OK'), cb } }, PRIORITY.NET, 'NET');
}
