// The pools of fields and mines. They are collected together with god travel; see `godTravel.system.ts`.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { HOUR_MS } from '@/core/time/days';
import { EPointKey } from '@/shell/points/pointKeys';
import { cyclesHeld, producerRow, producers } from '@/world/resources/poolRules';
import type { ResPool } from '@/world/worldTypes';
import type { Player } from '../../server/player';
import { system } from '../../server/system';
import { isNpcInReach } from '../areas';
import { npcOf } from '../npcs.system';

declare module '../../server/system' {
  interface PlayerRecord {
    resPools: ResPool[];
  }
}

/** A test account's pools are partly full from the start. */
const RICH_HEAD_START_MS = 3 * HOUR_MS;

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

/** The total yield of the pools if each has produced for the time that `msOf` returns. */
export function poolYield({ view }: Player, msOf: (pool: ResPool) => number): Goods[] {
  const goods = view.resPools.flatMap((pool) => {
    const row = producerRow(pool.id);
    const cycles = row ? cyclesHeld(row, msOf(pool)) : 0;
    return cycles ? gxls.getter.arrayMultiplyByTimes(row!.timeReward, cycles) : [];
  });
  return gxls.getter.addXlsGoods(goods);
}

/** Starts all pools anew after a collection. The part of a cycle that has already been produced still counts. */
export function emptyPools(player: Player): void {
  const now = player.realm.now();
  const { resPools } = player.data;
  for (const pool of resPools)
    pool.calcTs = now - ((now - pool.calcTs) % (1000 * (producerRow(pool.id)?.timeCycle ?? 1)));
  player.notify({ world: { resPools } });
}

export default system({
  start: () => ({ resPools: [] }),

  onPoint(player, key) {
    const mayUnlock = key === EPointKey.ACTOR_LEVEL || key === EPointKey.MAIN_TASK;
    if (mayUnlock && openPools(player)) player.notify({ world: { resPools: player.view.resPools } });
  },

  worldState(player) {
    openPools(player);
    return { resPools: player.view.resPools };
  },
});
