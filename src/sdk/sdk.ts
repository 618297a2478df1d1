import { config } from '@/core/start/config';
import { game } from '@/engine/game';
import { leaving } from '@/net/netAlert';
import { createAdapter } from './editions';
import { gjsf } from './gjsf';
import { type EWordType, SdkMsg } from './messages/sdkMsg';

/** The platform that this build was made for. */
export const sdk = createAdapter(config.PUBLISH);

game.on('show', () => sdk.onMsg(SdkMsg.APP_SHOW));
game.on('hide', () => sdk.onMsg(SdkMsg.APP_HIDE));

/** Every return to the login screen goes through this function. */
leaving.backToLogin = () => {
  if (sdk.msgTest(SdkMsg.LOGOUT_BY_EXIT)) sdk.logout('backToLogin');
  else gjsf.backToLogin();
};

/** Calls `cb` once the platform's word filter has accepted a player's text. */
export function allowText(type: EWordType, txt: string, cb: () => void): void {
  if (!sdk.onMsg(SdkMsg.FORBIDDEN_WORDS, { type, txt, cb })) cb();
}
