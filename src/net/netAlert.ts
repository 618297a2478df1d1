import { PRIORITY } from '@/core/constants/layers';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';

/** Returns to the login screen. The platform layer installs the real function, because `net` can't import it. */
export const leaving = { backToLogin(): void {} };

/** Shows a connection alert that only its button closes. A later alert replaces it. */
export function netAlert(content: string, cb: () => void): void {
  gui.alert({ content, enableClose: false, ok: { text: gutil_char('OK'), cb } }, PRIORITY.NET, 'NET');
}
