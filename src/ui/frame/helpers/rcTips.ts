import { gxls } from '@/config/gxls';
import { PRIORITY } from '@/core/constants/layers';
import { gutil_char } from '@/core/text/gutil';
import { sprintf_g } from '@/core/text/sprintf';
import { gui } from '../gui';

declare module '@/config/tables' {
  interface Tables {
    rc: { id: number; txt?: string; type?: number };
  }
}

/** The ways to show a result code; codes of any other type are not shown. */
const TIP = 0;
const ALERT = 1;

/** Shows the message for a server result code. The fallback is a text or another code. */
export function rcTips(code: number, fallback?: string | number): void {
  let row = gxls.getter?.getByIdAndName('rc', code);
  let message = row?.txt;
  if (!message && typeof fallback === 'string') message = fallback;
  if (!message && typeof fallback === 'number') {
    row = gxls.getter?.getByIdAndName('rc', fallback);
    message = row?.txt;
  }
  const type = row?.type ?? TIP;
  if (type === TIP) gui.showTips(message || sprintf_g('UNKNOW_ERROR_CODE', code || fallback));
  else if (type === ALERT && message) {
    gui.alert({ content: message, enableClose: false, ok: { text: gutil_char('OK') } }, PRIORITY.ALERT, 'RCTIP');
  }
}
