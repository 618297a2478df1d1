import { settings } from '../settings';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import type { TrackData } from './events';
import { reportOnce } from './loadState';
import { trackParameters } from './parameters';

/** The analytics service's own code, which an edition's page brings along under the global name "analytics". */
export interface Analytics {
  start(options: { url: string; project: string; automatic: readonly string[] }): void;
  track(event: string, properties: TrackData): void;
  /** From now on events belong to this account. */
  login(accountId: string): void;
  distinctId(): string;
  deviceId(): string;
}

/** Nothing where the page has none; then nobody counts. */
export const analytics = (): Analytics | undefined => (globalThis as { analytics?: Analytics }).analytics;

const AUTOMATIC = ['appLaunch', 'appShow', 'appHide', 'pageShow', 'pageShare'];

export function startAnalytics(): void {
  analytics()?.start({ url: settings.analyticsUrl, project: settings.analyticsProject, automatic: AUTOMATIC });
}

export const track = (event: string, properties: TrackData): void => analytics()?.track(event, properties);

/** How the service knows this player and device; goes along with a platform's login. */
export const analyticsIds = () =>
  ['taDistinctId', analytics()?.distinctId(), 'taDeviceId', analytics()?.deviceId()] as const;

/** Has the service count what the game reports. */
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
