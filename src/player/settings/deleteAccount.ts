import { gd, gui, gutil_char, PRIORITY } from '@/game';
import { isAlive, type UIBase } from '@/ui';
import { GDKeys } from '@/core/constants/storageKeys';
import { config } from '@/core/start/config';
import { http } from '@/net/http';
import { gjsf } from '@/sdk/gjsf';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';

interface Answer {
  code?: number;
  desc?: string;
}

/** The account service's codes: deleted already, no such account, no such user. */
const refusalTids: Partial<Record<number, string>> = { 3005: 'SCUPDATE_31', 3006: 'SCUPDATE_32', 10001: 'SCUPDATE_35' };

/** Deletes the player's account after a confirmation. */
export function askToDeleteAccount(host: UIBase): void {
  gui.alert(
    {
      content: gutil_char('SCUPDATE_34'),
      enableClose: true,
      ok: { text: gutil_char('OK'), cb: () => deleteAccount(host) },
      cancel: { text: gutil_char('CANCLE') },
    },
    PRIORITY.ALERT,
    'CANCEL_ACCOUNT',
  );
}

function deleteAccount(host: UIBase): void {
  if (sdk.onMsg(SdkMsg.DELETE_ACCOUNT)) return;
  const token = gd.statics<string>(GDKeys.GAME_TOKEN);
  if (!token) return gui.tidTip('SCUPDATE_30');
  http.lzsend(`${config.HOST}/api/user/cancelAccount`, { token }, (error: string, answer: Answer | null) => {
    // A deleted account must leave the game even if the settings were closed in the meantime.
    if (!error && answer && !answer.code) {
      gui.tidTip('SCUPDATE_33');
      gjsf.backToLogin();
    } else if (isAlive(host)) showFailure(error ? {} : (answer ?? {}));
  });
}

function showFailure({ code = 0, desc }: Answer): void {
  if (!desc) return gui.tidTip(refusalTids[code] ?? 'NET_UNSTABLE');
  gui.alert({ content: desc, enableClose: true, ok: { text: gutil_char('OK') } }, PRIORITY.ALERT, 'RCTIP');
}
