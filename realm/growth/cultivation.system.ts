import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { mixinArrById } from '@/core/data/lists';
import { AdditionalProto } from '@/growth/additional/additionalTypes';
import { danYaoProgress } from '@/growth/additional/lookRules';
import {
  type Candidate,
  conditionsOf,
  costsOf,
  isTribulation,
  type Obstacle,
  obstacleOf,
  stepOf,
} from '@/growth/cultivation/breakthrough';
import {
  bonusOf,
  type BonusSources,
  gainPerInterval,
  intervalSeconds,
  pillGain,
} from '@/growth/cultivation/cultivationRules';
import { EBagUseType } from '@/items/itemTypes';
import { UserProto } from '@/player/userEvents';
import { EPointKey } from '@/shell/points/pointKeys';
import { worldAvgOf } from '../activities/external.system';
import { refreshPower } from '../cards/formation.system';
import { perksOf } from '../recharge/rechargeData';
import { amountOf, give, pay } from '../server/goods';
import type { Player } from '../server/player';
import { announcePoint, count, isReached } from '../server/points';
import { refuse, type Refusal, system } from '../server/system';
import { updateLooks } from './looks.system';

declare module '../server/system' {
  interface Lists {
    /** Where the bonuses are read from, as in the client's table of this name. Call `creditCultivation` before one changes. */
    bonusReaders: { [Field in keyof BonusSources]: (player: Player) => BonusSources[Field] };
  }
  interface PlayerRecord {
    cultivation: {
      /** The time up to which cultivation has been credited. */
      calcTs: number;
      receivedPoints: boolean[];
      /** The world's average level at the last login, which is the one that the client shows a bonus for. */
      worldAvgLv: number;
      /** The absence before the last login, until the client has asked for it. */
      offlineTs: number;
    };
    /** The permanent attribute pills that were taken. */
    danYao: { list: { id: number; num: number }[] };
  }
}

const bonusOfPlayer = (player: Player) =>
  bonusOf(
    Object.fromEntries(Object.entries(player.realm.lists.bonusReaders).map(([field, read]) => [field, read(player)])),
  );

/** Credits the whole intervals that have passed. The time of a begun interval is kept for the next call. */
export function creditCultivation(player: Player): void {
  const everyMs = intervalSeconds() * 1000;
  const intervals = Math.floor((player.realm.now() - player.view.cultivation.calcTs) / everyMs);
  if (intervals <= 0) return;
  const { cultivation, userInfo } = player.data;
  cultivation.calcTs += intervals * everyMs;
  give(player, [[EResourceId.XIU_WEI, intervals * gainPerInterval(userInfo.lv, bonusOfPlayer(player))]]);
  player.notify({ additional: { xiuLian: { calcTs: cultivation.calcTs } } });
}

const candidateOf = (player: Player): Candidate => ({
  lv: player.view.userInfo.lv,
  canPay: (costs) => costs.every(([id, num]) => amountOf(player, id) >= num),
  isReached: (point, target) => isReached(player, point, target),
  received: player.view.cultivation.receivedPoints,
});

const refusals: Record<Obstacle, EStatusCode> = {
  topLevel: EStatusCode.NOT_OPEN,
  cultivation: EStatusCode.NOT_ENOUGH_ITEM,
  conditions: EStatusCode.CONDITION_NOT_MET,
  rewards: EStatusCode.CONDITION_NOT_MET,
  items: EStatusCode.NOT_ENOUGH_ITEM,
};

/** Raises the level by one if the player meets its conditions and can pay for it. */
function payLevel(player: Player): Refusal | undefined {
  const { userInfo } = player.data;
  const obstacle = obstacleOf(candidateOf(player));
  const refusal = obstacle ? refuse(refusals[obstacle]) : pay(player, costsOf(userInfo.lv));
  if (!refusal) userInfo.lv++;
  return refusal;
}

function setReceived(player: Player, receivedPoints: boolean[]): void {
  player.data.cultivation.receivedPoints = receivedPoints;
  player.notify({ additional: { xiuLian: { receivedPoints } } });
}

export default system({
  bonusReaders: {
    roleLv: ({ view }) => view.userInfo.lv,
    worldAvg: ({ view }) => ({ lv: view.cultivation.worldAvgLv }),
    xianShu: (player) => player.realm.lists.growthReaders.xianShu?.(player),
    lingBao: (player) => player.realm.lists.growthReaders.lingBao?.(player),
    recharge: (player) => perksOf(player).recharge,
  },
  start: ({ createTs }) => ({
    cultivation: { calcTs: createTs, receivedPoints: [], worldAvgLv: 0, offlineTs: 0 },
    danYao: { list: [] },
  }),

  login(player) {
    const { cultivation, danYao, userInfo, visits } = player.data;
    // Cultivation may have been credited during the absence, as when the sect rises, so `calcTs` doesn't tell. Systems answer
    // a login in the order of their files, so `player/visits` notes this one only afterwards.
    cultivation.offlineTs = player.realm.now() - visits.lastTs;
    creditCultivation(player);
    cultivation.worldAvgLv = worldAvgOf(player.realm).lv;
    const { calcTs, receivedPoints } = cultivation;
    return { userInfo, additional: { xiuLian: { calcTs, receivedPoints }, danYao } };
  },

  logout: creditCultivation,

  growthReaders: {
    danYao: ({ view }) => view.danYao,
  },

  itemUses: {
    [EBagUseType.PAY_XIU_WEI_DAN]: ({ view }, row, num) => [
      [EResourceId.XIU_WEI, num * pillGain(row, view.userInfo.lv)],
    ],
    [EBagUseType.DAN_YAO]: (player, { id }, num) => {
      const { danYao } = player.data;
      const { cur, max } = danYaoProgress(danYao, id);
      if (cur + num > max) return refuse(EStatusCode.NO_TIMES_LEFT);
      const list = [{ id, num: cur + num }];
      mixinArrById(list, danYao.list);
      player.notify({ additional: { danYao: { list } } });
      count(player, EPointKey.DAN_YAO, num);
      refreshPower(player);
      return [];
    },
  },

  routes: {
    [AdditionalProto.CALC_XIULIAN](player) {
      creditCultivation(player);
      updateLooks(player);
    },

    [AdditionalProto.GET_OFFLINE](player) {
      const { cultivation, userInfo } = player.data;
      const { offlineTs } = cultivation;
      const bonus = bonusOfPlayer(player);
      cultivation.offlineTs = 0;
      return { offlineTs, xiuLian: [gainPerInterval(userInfo.lv, bonus), bonus.allJc] };
    },

    [AdditionalProto.GET_LV_POINT_REWARD](player, { idx = 0 }) {
      const conditions = conditionsOf(candidateOf(player));
      const condition = conditions[idx];
      if (!condition) return refuse(EStatusCode.INVALID_PARAM);
      if (condition.isReceived) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (!condition.isMet) return refuse(EStatusCode.CONDITION_NOT_MET);
      const received = conditions.map(({ isReceived }, index) => isReceived || index === idx);
      setReceived(player, received);
      return { reward: give(player, condition.reward ? [condition.reward] : []).items };
    },

    [UserProto.LV_BREAK](player) {
      creditCultivation(player);
      const { userInfo } = player.data;
      const refusal = payLevel(player);
      if (refusal) return refusal;
      // After an absence, one request goes as far as the cultivation reaches, but not past the end of a realm.
      while (stepOf(userInfo.lv) > 1 && !isTribulation(userInfo.lv) && !payLevel(player));
      player.notify({ userInfo: { lv: userInfo.lv } });
      announcePoint(player, 'actorLevel');
      if (stepOf(userInfo.lv) === 1) setReceived(player, []);
      refreshPower(player);
    },
  },
});
