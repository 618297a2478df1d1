import { PRIORITY } from '@/core/constants/layers';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';

/** The way out of the game, to the login screen. It leads through the platform, whose adapter puts itself here. */
export const leaving = { backToLogin(): void {} };

/** A message about the connection, which only its button closes. A later one takes its place. */
export function netAlert(content: string, cb: () => void): void {
  gui.alert({ content, enableClose: false, ok: { text: gutil_char('OK'), cb } }, PRIORITY.NET, 'NET');
}
