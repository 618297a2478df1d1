import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { LiLianProto } from '@/modes/trials/liLianProto';
import { getFuBenTypes, resourceKeyOf, resourcePrices } from '@/modes/trials/resource/resourceRules';
import '@/modes/trials/trialAccessor';
import type { ResourceRow } from '@/modes/trials/trialRows';
import { EPointKey } from '@/shell/points/pointKeys';
import { perksOf } from '../../recharge/rechargeData';
import { give } from '../../server/goods';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { type Refusal, refuse, system } from '../../server/system';
import { isLinkOpen } from '../../server/links';
import { goodsOf, isScreenOpen } from './trials';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The level to fight next, by dungeon type. */
    resourceLevels: Record<number, number>;
  }
}

const RICH_LEVEL = 5;

const rowOf = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.RES_SCRIPT, id);
const nextLevelOf = ({ view }: Player, type: number) => view.resourceLevels[type] ?? 1;

function runsOf(player: Player, type: number): Tries {
  const perks = perksOf(player);
  const purchase = { limit: gxls.getter.getHuanJingBuy(0, perks).buyRemainNum, prices: resourcePrices };
  return { key: `resource.${type}`, per: 'day', free: gxls.getter.getHuanJingFree(0, perks), purchase };
}

function recordOf(player: Player, types = getFuBenTypes()) {
  const entries = types.map((type) => {
    const { used, bought } = triesOf(player, runsOf(player, type));
    return [resourceKeyOf(type), { free: used - bought, buy: bought, max: nextLevelOf(player, type) }] as const;
  });
  return { resource: Object.fromEntries(entries) };
}

function countRuns(player: Player, type: number, num: number): void {
  count(player, EPointKey.RESOURCE, num);
  player.notify({ fuBen: recordOf(player, [type]) });
}

/** Uses runs of a dungeon, and buys those that aren't free. */
function takeRuns(player: Player, type: number, num: number): Refusal | undefined {
  const runs = runsOf(player, type);
  const missing = num - triesOf(player, runs).left;
  const refusal = (missing > 0 ? buyTries(player, runs, missing) : undefined) ?? useTries(player, runs, num);
  if (!refusal) countRuns(player, type, num);
  return refusal;
}

function sweep(player: Player, { type, lv, reward }: ResourceRow, num: number) {
  if (lv >= nextLevelOf(player, type)) return refuse(EStatusCode.CONDITION_NOT_MET);
  const refusal = takeRuns(player, type, num);
  if (refusal) return refusal;
  count(player, EPointKey.RESOURCE_NUM, num);
  return { reward: give(player, gxls.getter.arrayMultiplyByTimes(goodsOf(reward), num)).items };
}

export default system({
  start: ({ rich }) => ({
    resourceLevels: rich ? Object.fromEntries(getFuBenTypes().map((type) => [type, RICH_LEVEL])) : {},
  }),
  login: (player) => ({ fuBen: recordOf(player) }),
  newDay: (player) => ({ refreshFuBen: recordOf(player) }),

  battles: {
    [EFightType.ZY]: {
      subTypeOf: ({ id }) => rowOf(id)?.type ?? 0,

      meet(player, { id }) {
        const row = rowOf(id);
        if (!row || row.lv !== nextLevelOf(player, row.type)) return refuse(EStatusCode.INVALID_PARAM);
        const isOpen = isScreenOpen(player, 'lyLLZiYuanFuBen', row.type - 1) && isLinkOpen(player, row.unlock);
        if (!isOpen) return refuse(EStatusCode.NOT_OPEN);
        return {
          enemy: row.monsterTeam,
          price: { tries: runsOf(player, row.type), mayBuy: true, onlyIfWon: true },
        };
      },
      settle(player, { request, result }) {
        const { type, lv, reward } = rowOf(request.id)!;
        if (!result.win) return {};
        player.data.resourceLevels[type] = lv + 1;
        countRuns(player, type, 1);
        return { reward: goodsOf(reward) };
      },
    },
  },

  routes: {
    [LiLianProto.FUBEN_GETRESDUPLICATEINFO]: (player) => player.notify({ fuBen: recordOf(player) }),

    [LiLianProto.FUBEN_RES_SAODANG](player, { id }) {
      const row = rowOf(id);
      return row ? sweep(player, row, 1) : refuse(EStatusCode.INVALID_PARAM);
    },

    /** Uses all free runs, and buys `buyTimes` more. */
    [LiLianProto.FUBEN_RES_QUICK_SAODANG](player, { id, buyTimes = 0 }) {
      const row = rowOf(id);
      if (!row || !Number.isInteger(buyTimes) || buyTimes < 0) return refuse(EStatusCode.INVALID_PARAM);
      const num = triesOf(player, runsOf(player, row.type)).left + buyTimes;
      return num ? sweep(player, row, num) : refuse(EStatusCode.NO_TIMES_LEFT);
    },
  },
});
