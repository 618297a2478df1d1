import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { cyclesHeld, producerRow, producers, quickLimits } from '@/world/resources/poolRules';
import { EShenYouSpendType, type ResPool } from '@/world/worldTypes';
import { onPrivilegeGranted } from '../../recharge/privileges.system';
import { perksOf } from '../../recharge/rechargeData';
import { give } from '../../server/goods';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { count, pointListeners } from '../../server/points';
import { refuse, system } from '../../server/system';
import { isNpcInReach } from '../areas';
import { npcOf } from '../npcs.system';
import { worldReaders } from '../world.system';

declare module '../../server/system' {
  interface PlayerRecord {
    resPools: ResPool[];
  }
}

/** A test account's pools are partly full from the start. */
const RICH_HEAD_START_MS = 3 * 3600_000;

function quickTries(player: Player): Tries {
  const { free, paid } = quickLimits(perksOf(player));
  const prices = (bought: number) => gxls.getter.getTimeRewardPrice(bought);
  return { key: 'world.speedUp', per: 'day', free, purchase: { limit: paid, prices } };
}

function speedUpTimesOf(player: Player): number {
  const { left, bought } = triesOf(player, quickTries(player));
  return left ? -left : bought;
}

const notifyQuickTimes = (player: Player) => player.notify({ world: { speedUpTimes: speedUpTimesOf(player) } });

onPrivilegeGranted.push(notifyQuickTimes);

/** Starts the production of the buildings that have just become the player's. Returns whether there were any. */
function openPools(player: Player): boolean {
  const { resPools, rich } = player.view;
  const due = producers().filter(
    ({ id }) => !resPools.some((pool) => pool.id === id) && isNpcInReach(player, id) && npcOf(player, id).isUnlock,
  );
  const calcTs = player.realm.now() - (rich ? RICH_HEAD_START_MS : 0);
  for (const { id } of due) player.data.resPools.push({ id, calcTs });
  return due.length > 0;
}

/** What all pools yield if each has produced for the time that `msOf` returns. */
function yieldOf({ view }: Player, msOf: (pool: ResPool) => number): Goods[] {
  const goods = view.resPools.flatMap((pool) => {
    const row = producerRow(pool.id);
    const cycles = row ? cyclesHeld(row, msOf(pool)) : 0;
    return cycles ? gxls.getter.arrayMultiplyByTimes(row!.timeReward, cycles) : [];
  });
  return gxls.getter.addXlsGoods(goods);
}

worldReaders.push((player) => {
  openPools(player);
  return { resPools: player.view.resPools, speedUpTimes: speedUpTimesOf(player) };
});

pointListeners.push((player, key) => {
  const mayUnlock = key === EPointKey.ACTOR_LEVEL || key === EPointKey.MAIN_TASK;
  if (mayUnlock && openPools(player)) player.notify({ world: { resPools: player.view.resPools } });
});

export default system({
  start: () => ({ resPools: [] }),
  dailyVisit: notifyQuickTimes,

  routes: {
    'world.worldHandler.receiveReward'(player) {
      const now = player.realm.now();
      const goods = yieldOf(player, ({ calcTs }) => now - calcTs);
      if (!goods.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const { resPools } = player.data;
      // The part of a cycle that has already been produced still counts.
      for (const pool of resPools)
        pool.calcTs = now - ((now - pool.calcTs) % (1000 * (producerRow(pool.id)?.timeCycle ?? 1)));
      player.notify({ world: { resPools } });
      return { reward: give(player, goods).items };
    },

    'world.worldHandler.speedUp'(player, { type }) {
      const { speedTime = 0 } = gxls.getter.getWorldConfig();
      const goods = yieldOf(player, () => 1000 * speedTime);
      if (!goods.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      // A player who has asked for a free collection is never charged.
      const tries = quickTries(player);
      const buys = type === EShenYouSpendType.BUY && !triesOf(player, tries).left;
      const refusal = (buys ? buyTries(player, tries) : undefined) ?? useTries(player, tries);
      if (refusal) return refusal;
      count(player, EPointKey.GUA_JI_SPEED_UP);
      notifyQuickTimes(player);
      return { reward: give(player, goods).items };
    },
  },
});
