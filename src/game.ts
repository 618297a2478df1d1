/**
 * The everyday names of managers and screens: tables, texts, time, events, requests and `gui`. It re-exports only from
 * the layers below the game's systems, so any system can import it without a cycle.
 *
 * Rules that the realm shares import the single modules instead, because this file loads the engine.
 */
export { gaudio } from './core/audio/gaudio';
export { EAudio } from './core/constants/assetNames';
export { EResourceId, ESpecialRewardType } from './core/constants/goods';
export { PRIORITY } from './core/constants/layers';
export { qualityColorHex, qualityLightColorHex } from './core/constants/quality';
export { EBtnShow } from './core/constants/showKeys';
export { EStatusCode } from './core/constants/statusCode';
export { gd } from './core/data/gd';
export { receiveStatus, sortByStatus } from './core/data/receiveStatus';
export { eventDispatcher } from './core/events/eventDispatcher';
export { STOP } from '@/core/events/handlers';
export type { EventsOf } from '@/core/events/gameEvents';
export type { PendingRequest } from '@/core/events/pendingRequest';
export type { Reply, Success } from '@/core/events/reply';
export { UIEvent } from './core/events/uiEvent';
export { EMgr, gmgr, IManager } from './core/registry';
export { isShowActiv } from './core/start/featureSwitches';
export * from './core/text/durations';
export { gutil_char } from './core/text/gutil';
export { colorStr, sprintfRich } from './core/text/richText';
export { convertNum } from './core/text/shortNumber';
export { sprintf, sprintf_g } from './core/text/sprintf';
export {
  DAY_MS,
  daysLeft,
  getDayStartTime,
  getServerOpenDay,
  HOUR_MS,
  thisHour,
  thisMinute,
  timeOfDay,
  today,
} from './core/time/days';
export { timerSys } from './core/time/timer';

export { gxls } from './config/gxls';
export { getItemIconByID, headIconById, headIconFrameById, iconNameOf, priceArgsOf } from './config/lookups/icons';
export { getTxt, goodsOf, linkTextOf, rowsOf } from './config/lookups/tableRows';
export type { Goods } from './config/tables';
export { EXlsName } from './config/xlsName';

export { gui } from './ui/frame/gui';
export { getNumById, hasEnoughSpends, isItemsEnough } from './ui/frame/helpers/holdings';
export {
  showReward,
  showRewardsByLY,
  showRewardsByTips,
  showRewardUnlessOpen,
  type RewardItem,
} from './ui/frame/helpers/rewards';

export { gnet } from './net/gnet';
