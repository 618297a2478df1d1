import { glog } from '@/core/start/log';
import type { TrackData } from '../tracking/events';
import { reportOnce } from '../tracking/loadState';
import { ostrelParameters, trackParameters } from '../tracking/parameters';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';

/** In debug runs. What belongs to a payment stays out of the log. */
const log = (event: string, { order_id: _order, ...data }: TrackData = {}) => glog(`track ${event}`, data);

/** Shows developers what an analytics service would be told. */
export const consoleTracking = (): MessageHandlers => ({
  [SdkMsg.LOAD_STATE]: reportOnce((state) => log('open_app', { load_step: state })),
  [SdkMsg.TRACK_CLICK_EVENT]: (code) => log('click_event', { click_event_type: code }),
  [SdkMsg.TRACK_EVENT]: (event) => log(event.event, trackParameters(event)),
  [SdkMsg.TRACK_OSTREL_EVENT]: (event) => log(event.event, ostrelParameters(event)),
  [SdkMsg.TRACK_KVT_EVENT]: ({ type, data }) => log(type, data),
});
