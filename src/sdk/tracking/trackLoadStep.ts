import { SdkMsg } from '../messages/sdkMsg';
import { sdk } from '../sdk';
import { OstrelTrackEvent } from './events';
import type { OstrelLoadStep } from './loadStep';

/** Reports how far the player has come on the way from the first request to the main screen. */
export function trackLoadStep(step: OstrelLoadStep): void {
  sdk.onMsg(SdkMsg.TRACK_OSTREL_EVENT, {
    event: OstrelTrackEvent.CONVER_STEP,
    IN_GAME: false,
    data: { step_id: step, stepnumid: '8050' },
  });
}
