import { gd } from '@/core/data/gd';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { OstrelTrackEvent } from '@/sdk/tracking/events';
import { LoadState } from '@/sdk/tracking/loadState';

const POSTED = 'POST_FIRST_START';

/** Tells the platform that the game has started, and whether for the first time on this device. */
export function postStart(): void {
  sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.OPEN);
  const wasPosted = gd.local.get(POSTED, false);
  sdk.onMsg(SdkMsg.TRACK_OSTREL_EVENT, {
    event: OstrelTrackEvent.APP_LAUNCH,
    IN_GAME: false,
    data: { app_open: String(!wasPosted), stepnumid: '1010' },
  });
  if (wasPosted) return;
  sdk.onMsg(SdkMsg.FIRST_START);
  gd.local.set(POSTED, true);
}
