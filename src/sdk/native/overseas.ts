import { PRIORITY } from '@/core/constants/layers';
import { config } from '@/core/start/config';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';
import { gjsf } from '../gjsf';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { type OstrelEvent, OstrelTrackEvent } from '../tracking/events';
import { ostrelParameters } from '../tracking/parameters';
import { askApp, reportToApp, tellApp } from './appBridge';

// Behaviour shared by the overseas Android and iOS apps.

/** Where the shop's own server reports a payment. The login address may be a base address or that of the login itself. */
export const notifyAddress = (): string =>
  `${config.loginUrl.replace(/\/api\/user\/login$/, '') || config.HOST}/api/notify/tsz`;

/** Shows a blocking alert so that the player can't buy twice. It closes when the payment ends. */
export function showProcessing(): void {
  gui.alert({ content: gutil_char('DOING'), enableClose: false }, PRIORITY.SHOP, 'SHOP');
}

function track(event: OstrelEvent): void {
  if (event.event)
    reportToApp('trackOstrelEvent', event.event, JSON.stringify(ostrelParameters(event)), event.COMMON ?? true);
}

export function overseasMessages(): MessageHandlers {
  let hiddenTs = 0;
  return {
    [SdkMsg.AGE_INFO]: () => gjsf.ageInfo(false, 18),
    [SdkMsg.LEFT_ONLINE_TIME]: () => {},

    [SdkMsg.BIND_ACCOUNT_VISIBLE]: () => !askApp('isGuest', false),
    [SdkMsg.BIND_ACCOUNT]: () => tellApp('bindAccount'),
    [SdkMsg.UP_ACCOUNT]: () => tellApp('upAccount'),
    [SdkMsg.DELETE_ACCOUNT]: () => {
      tellApp('deleteAccount', 'backToLogin');
      return true;
    },
    [SdkMsg.QUERY_GOODS]: (ids) => {
      if (ids?.length) tellApp('queryGoods', ids.join(';'), 'queryGoods');
    },

    [SdkMsg.TRACK_OSTREL_EVENT]: track,
    [SdkMsg.APP_HIDE]: () => {
      hiddenTs = Date.now();
    },
    [SdkMsg.APP_SHOW]: () => {
      const away = hiddenTs && Date.now() - hiddenTs;
      hiddenTs = 0;
      if (away > 0)
        track({ event: OstrelTrackEvent.FOCUS_IN, IN_GAME: false, data: { stepnumid: '3050', focus_in: away } });
    },
  };
}
