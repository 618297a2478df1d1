/*
 * Gives out rewards for things around the game itself: catching up on missed activity, adding it
 * to the desktop, starting it from the platform and subscribing. What has been claimed is kept in
 * the player's `external` record. Routes check that state, change it, tell the client about the
 * changed part and then give the goods. The catch-up offer is rebuilt each new day, and the
 * average level of the realm is computed at login without being stored in the record.
 */
import { gxls } from '@/config/gxls';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { getDayStartTime } from '@/core/time/days';
import {
  ExternalProto,
  DROP_DOWN_REWARDS,
  type ExternalData,
  type ResFindBack,
} from '@/activities/external/externalData';
import { assign } from '@/core/data/objects';
import { momentOf } from '../server/days';
import { give, pay } from '../server/goods';
import { isLinkOpen } from '../server/links';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /**
     * `worldAvg` is left out because it is worked out from the current players. `resFindBack` is
     * replaced by its full type, so saved data must hold both of its parts.
     */
    external: Omit<ExternalData, 'worldAvg' | 'resFindBack'> & { resFindBack: ResFindBack };
  }
}

/** The average level of all who play here. */
export function worldAvgOf(realm: Realm): ExternalData['worldAvg'] {
  const levels = [...realm.players.values()].map(({ view }) => view.userInfo.lv);
  // Levels 10 and 15 average 12.5 and give 13. Dividing by at least 1 makes an empty realm yield 0
  // instead of NaN.
  return { lv: Math.round(levels.reduce((sum, lv) => sum + lv, 0) / Math.max(1, levels.length)) };
}

/** Yesterday's activity isn't tracked, so half of it counts as missed. */
const missedAt = (lv: number, canTravel: boolean): ResFindBack => ({
  isFindBack: false,
  shenYou: canTravel ? { free: 1, add: 1, xiuWei: 600 * lv, spend: [{ id: EResourceId.XIAN_YU, num: 20 }] } : {},
  xiuWeiDan: { free: 2, add: 0, xiuWei: 400 * lv, spend: [{ id: EResourceId.XIAN_SHI, num: 2000 }] },
});

/**
 * Compares calendar days, not a span of 24 hours: a claim shortly before the day changes allows
 * the next one soon after. A missing stamp counts as 0, a day long past, so a first claim is never
 * held back.
 */
const isToday = (player: Player, ts = 0) => getDayStartTime(ts) === getDayStartTime(player.realm.now());

/** Gives a reward from the tables and reports the new claim state. */
function reward(
  player: Player,
  name: 'zhuoMianReward' | 'xiaLaReward' | 'xiaLaReward2' | 'teQuanReward',
  changed: Partial<ExternalData>,
) {
  // Expects the caller to have changed the record already and sends only the part passed in. If
  // the tables have no such reward, the claim still counts and gives nothing.
  player.notify({ external: changed });
  return { reward: give(player, gxls.getter.getGlobalParamById(name) ?? []).items };
}

export default system({
  // Level 0 makes the first offer worth nothing, so an ordinary new player can't claim it before a
  // new day brings another. A rich one starts with 100 * 600 + 100 * 400 = 100000.
  start: ({ rich }) => ({
    external: {
      resFindBack: missedAt(rich ? 100 : 0, rich),
      addToDesktop: { channelIds: [] },
      platformReward: { startUpTs: 0, dropDown: {} },
    },
  }),
  login: ({ data, realm }) => ({ external: { ...data.external, worldAvg: worldAvgOf(realm) } }),

  newDay(player) {
    // Replaces the whole offer: one left unclaimed lapses, and `isFindBack` is false again. The
    // travel part is included only if its link is open for the player.
    const resFindBack = missedAt(player.data.userInfo.lv, isLinkOpen(player, 'lySYMain'));
    player.data.external.resFindBack = resFindBack;
    player.notify({ external: { resFindBack } });
  },

  routes: {
    [ExternalProto.GET_FIND_BACK_REWARD](player) {
      const { external } = player.data;
      const { isFindBack, shenYou, xiuWeiDan } = external.resFindBack;
      // Both parts are claimed together. At level 50 they give 30000 + 20000, or 20000 alone if
      // travel is closed, whose empty part has no gain and no cost.
      const gain = (shenYou.xiuWei ?? 0) + (xiuWeiDan.xiuWei ?? 0);
      if (isFindBack || !gain) return refuse(EStatusCode.ALREADY_RECEIVED);
      const costs = [shenYou, xiuWeiDan].flatMap(({ spend = [] }) =>
        spend.map(({ id, num }): [number, number] => [id, num]),
      );
      // Payment comes before the mark, so a player who can't pay keeps the offer.
      const refusal = pay(player, costs);
      if (refusal) return refusal;
      external.resFindBack.isFindBack = true;
      player.notify({ external: { resFindBack: { isFindBack: true } } });
      return { reward: give(player, [[EResourceId.XIU_WEI, gain]]).items };
    },

    [ExternalProto.GET_ADD_TO_DESKTOP_REWARD](player) {
      const { addToDesktop } = player.data.external;
      // One entry of any kind marks the reward as received, so it can be had once.
      if (addToDesktop.channelIds.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      addToDesktop.channelIds.push('larsu');
      return reward(player, 'zhuoMianReward', { addToDesktop });
    },

    [ExternalProto.GET_START_UP_REWARD](player) {
      const { platformReward } = player.data.external;
      if (isToday(player, platformReward.startUpTs)) return refuse(EStatusCode.ALREADY_RECEIVED);
      // Stamped before the reward goes out, which blocks a second claim until the next day.
      platformReward.startUpTs = momentOf(player.realm.now());
      return reward(player, 'teQuanReward', { platformReward: { startUpTs: platformReward.startUpTs } });
    },

    [ExternalProto.GET_SUBSCRIBE_REWARD](player) {
      // Stores the new object in the record if there was none. With a plain default the flag below
      // would be set on a loose object and lost.
      const dropDown = (player.data.external.platformReward.dropDown ??= {});
      if (dropDown.isSubscribe) return refuse(EStatusCode.ALREADY_RECEIVED);
      dropDown.isSubscribe = true;
      return reward(player, 'xiaLaReward', { platformReward: { dropDown } });
    },

    [ExternalProto.GET_DROP_DOWN_REWARD](player) {
      // The empty default is never written to: without a subscription the route refuses before it
      // changes anything.
      const { dropDown = {} } = player.data.external.platformReward;
      const { isSubscribe, count = 0, receivedTs } = dropDown;
      if (!isSubscribe) return refuse(EStatusCode.CONDITION_NOT_MET);
      // Two limits apply: a total over the player's lifetime and one claim a day. A missing count
      // starts at 0, so the claim that brings it to `DROP_DOWN_REWARDS` is the last.
      if (count >= DROP_DOWN_REWARDS || isToday(player, receivedTs)) return refuse(EStatusCode.ALREADY_RECEIVED);
      assign(dropDown, { count: count + 1, receivedTs: momentOf(player.realm.now()) });
      return reward(player, 'xiaLaReward2', { platformReward: { dropDown } });
    },
  },
});
