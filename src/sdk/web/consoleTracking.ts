import { glog } from '@/core/start/log';
import type { TrackData } from '../tracking/events';
import { reportOnce } from '../tracking/loadState';
import { ostrelParameters, trackParameters } from '../tracking/parameters';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';

/** Logs an event in debug runs, without the order id. */
const log = (event: string, { order_id: _order, ...data }: TrackData = {}) => glog(`track ${event}`, data);

/** Logs analytics events to the console instead of sending them. */
export const consoleTracking = (): MessageHandlers => ({
  [SdkMsg.LOAD_STATE]: reportOnce((state) => log('open_app', { load_step: state })),
  [SdkMsg.TRACK_CLICK_EVENT]: (code) => log('click_event', { click_event_type: code }),
  [SdkMsg.TRACK_EVENT]: (event) => log(event.event, trackParameters(event)),
  [SdkMsg.TRACK_OSTREL_EVENT]: (event) => log(event.event, ostrelParameters(event)),
  [SdkMsg.TRACK_KVT_EVENT]: ({ type, data }) => log(type, data),
});
