import { settings } from '../settings';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import type { TrackData } from './events';
import { reportOnce } from './loadState';
import { trackParameters } from './parameters';

/** The analytics SDK, which an edition's page exposes as the global "analytics". */
export interface Analytics {
  start(options: { url: string; project: string; automatic: readonly string[] }): void;
  track(event: string, properties: TrackData): void;
  /** From now on events belong to this account. */
  login(accountId: string): void;
  distinctId(): string;
  deviceId(): string;
}

/** Returns undefined if the page has no analytics SDK, in which case nothing is tracked. */
export const analytics = (): Analytics | undefined => (globalThis as { analytics?: Analytics }).analytics;

const AUTOMATIC = ['appLaunch', 'appShow', 'appHide', 'pageShow', 'pageShare'];

export function startAnalytics(): void {
  analytics()?.start({ url: settings.analyticsUrl, project: settings.analyticsProject, automatic: AUTOMATIC });
}

export const track = (event: string, properties: TrackData): void => analytics()?.track(event, properties);

/** The analytics ids of the player and device, as key-value pairs for a platform login. */
export const analyticsIds = () =>
  ['taDistinctId', analytics()?.distinctId(), 'taDeviceId', analytics()?.deviceId()] as const;

/** Message handlers that forward the game's reports to the analytics service. */
export const analyticsMessages = (): MessageHandlers => ({
  [SdkMsg.LOAD_STATE]: reportOnce((state) => track('open_app', { load_step: state })),
  [SdkMsg.SUBMIT_ROLE_INFO]: () => analytics()?.login(player.uid),
  [SdkMsg.TRACK_CLICK_EVENT]: (code) => {
    if (code) track('click_event', { click_event_type: code });
  },
  [SdkMsg.TRACK_EVENT]: (event) => {
    if (event.event) track(event.event, trackParameters(event));
  },
});
