import { showRewardsByLY } from '@/game';
import { ActivityEvent, NormalActivityEvent as Event } from '../activityEvents';
import { ActivityProto, NormalActivityProto as Proto } from '../activityProto';
import { EActivityNormalType as Kind } from '../activityTypes';
import { withIds } from './normalData';
import { _refreshRedPoint } from './normalDots';
import { addClaims, type NormalRecords } from './normalRecords';

/** Routes whose changes all come by push; their event carries the reply. */
const RELAYED = ['GET_XFCB_SETCARD', 'SXSL_BUY_JF', 'GET_SYXS_CLAIMSHENMO'] as const;

/** The same for claims whose reply lists the reward, which is shown. */
const CLAIMS = [
  'GET_SERVER_GIFT_REWARD',
  'GET_SERVER_GIFT_REMAINING',
  'ONLINE_REWARD',
  'SXSL_RECEIVE_REWARD',
  'GET_SYXS_RECEIVETASK',
  'GET_SYXS_CLAIMSHENMOTASK',
  'LUN_HUI_RECEIVE_TASK',
  'YUN_SHI_EXTRACT',
  'YUN_SHI_RECEIVE_TASK',
  'YUN_SHI_RECEIVEREWARD',
] as const;

/** Turns the replies of the normal activities into events, and shows what they paid. Pushes change the records. */
export function followReplies(to: NormalRecords): void {
  for (const name of RELAYED) to.onSuccess(Proto[name], (reply) => to.emit(Event[name], reply));
  for (const name of CLAIMS)
    to.onSuccess(Proto[name], (reply) => {
      showRewardsByLY(reply.data.reward);
      to.emit(Event[name], reply);
    });

  to.onSuccess([Proto.CRAZY_DRAW, Proto.LIMIT_DRAW], ({ data }) => to.emit(Event.CRAZY_DRAW, data.idxs ?? []));
  to.onSuccess([Proto.CRAZY_DRAW_CHOOSE, Proto.LIMIT_DRAW_CHOOSE], ({ body, data }) => {
    showRewardsByLY(data.reward);
    to.emit(Event.CRAZY_DRAW_CHOOSE, body.idx ?? 0);
  });
  to.onSuccess(Proto.DRAW_XI_RANG, ({ data }) => to.emit(Event.DRAW_XI_RANG, data.reward ?? []));
  to.onSuccess(Proto.QMSY_RECEIVE, ({ data }) => to.emit(Event.QMSY_RECEIVE, data));
  to.onSuccess(Proto.GET_SYXS_TURNTABLE, ({ data }) => to.emit(Event.GET_SYXS_TURNTABLE, data));

  to.onSuccess(Proto.STAR_PRAY, ({ body: { id = 0, num = 0 }, data: { ids = [] } }) =>
    to.emit(Event.STAR_PRAY, { type: id, num, ids }),
  );
  to.onSuccess(Proto.GET_STAR_PRAY_ACTIVITY_REWARD, ({ body: { id = 0, num = 0 } }) =>
    to.emit(Event.GET_STAR_PRAY_ACTIVITY_REWARD, { type: id, num }),
  );
  for (const name of ['REFRESH_STAR_PRAY', 'REFRESH_STAR_PRAY_FREE'] as const)
    to.onSuccess(Proto[name], ({ body }) => to.emit(Event[name], { type: body.id ?? 0 }));

  to.onSuccess(Proto.SEVEN_LOGIN, ({ body: { day = 0 }, data }) => {
    showRewardsByLY(data.reward);
    to.emit(Event.SEVEN_LOGIN, day);
  });
  to.onSuccess(Proto.GET_XFCB_RECEIVEFL, (reply) => {
    to.setXFCBReceives(reply.body.id ?? 0);
    _refreshRedPoint(Kind.KFCB);
    to.emit(Event.GET_XFCB_RECEIVEFL, reply);
  });
  to.onSuccess(Proto.SXSL_RECEIVE_TASK, (reply) => {
    showRewardsByLY(reply.data.reward);
    to.setSXSLReceiveIds(reply.body.ids ?? []);
    _refreshRedPoint(Kind.SXSL);
    to.emit(Event.SXSL_RECEIVE_TASK, reply);
  });
  to.onSuccess(Proto.GET_EXCHANGE_REWARD, (reply) => {
    showRewardsByLY(reply.data.reward);
    for (const id of reply.data.ids ?? []) to.setXSDHReceiveIds(id, reply.body.type);
    to.emit(Event.GET_EXCHANGE_REWARD, reply);
  });
}

/** The same for the small offers. */
export function followOfferReplies(to: NormalRecords): void {
  const keepStatus = (
    name: 'GET_MIAOSHA_INFO' | 'GET_MIAOSHA_REWARD' | 'GET_MIANFEI' | 'GET_MIANFEI_REWARD' | 'GET_DAILY_DEAL',
    field: 'miaoShaStatus' | 'mianFeiStatus' | 'dailyDealStatus',
  ) =>
    to.onSuccess(ActivityProto[name], (reply) => {
      to.offers[field] = reply.data.status ?? 0;
      to.emit(ActivityEvent[name], reply);
    });
  keepStatus('GET_MIAOSHA_INFO', 'miaoShaStatus');
  keepStatus('GET_MIAOSHA_REWARD', 'miaoShaStatus');
  keepStatus('GET_MIANFEI', 'mianFeiStatus');
  keepStatus('GET_MIANFEI_REWARD', 'mianFeiStatus');
  keepStatus('GET_DAILY_DEAL', 'dailyDealStatus');

  to.onSuccess(ActivityProto.GET_MIANFEI_COST, (reply) => {
    to.offers.mianFeiCostNum = reply.data.costNum ?? 0;
    to.emit(ActivityEvent.GET_MIANFEI_COST, reply);
  });
  to.onSuccess(ActivityProto.GET_DISCOUNTSHOP_INFO, (reply) => {
    to.offers.discountShopInfo = reply.data;
    to.emit(ActivityEvent.GET_DISCOUNTSHOP_INFO, reply);
  });
  to.onSuccess(ActivityProto.GET_DISCOUNTSHOP_TASK_REWARD, (reply) => {
    const info = to.offers.discountShopInfo;
    info.taskIds = withIds(info.taskIds, [reply.body.taskId ?? 0]);
    to.emit(ActivityEvent.GET_DISCOUNTSHOP_TASK_REWARD, reply);
  });
  to.onSuccess(ActivityProto.GET_INFINITECALL_INFO, ({ data }) => (to.offers.infiniteCallInfo = data));
  to.onSuccess(ActivityProto.GET_INFINITECALL_REWARD, (reply) => {
    addClaims(to.offers.infiniteCallInfo, [reply.body.id ?? 0]);
    showRewardsByLY(reply.data.reward);
    to.emit(ActivityEvent.GET_INFINITECALL_REWARD, reply);
  });
  to.onSuccess(ActivityProto.GET_EXPANDREDBAG, ({ data }) => to.emit(ActivityEvent.GET_EXPANDREDBAG, data));
  to.onSuccess(ActivityProto.GET_EXPANDREDBAG_REWARD, (reply) => to.emit(ActivityEvent.GET_EXPANDREDBAG_REWARD, reply));
}
