import { ArenaDot, lLArenaMgr } from '@/modes/arena/lLArenaMgr';
import { arenaChests } from '@/modes/arena/arenaRules';
import { hasDot } from '../../dots';
import { isFinished } from '../facts';
import type { Habit } from '../habit';
import { repeat, use } from '../hands';
import { follow, visit } from '../ways';

const dueChest = () => arenaChests(lLArenaMgr.arenaLiLian ?? {}).findIndex(isFinished);

/** Duels the weakest opponent on offer while a duel is free, and opens the chests. */
export const duels: Habit = {
  needs: 'lyLLArenaNormalMain',
  isDue: () => hasDot(ArenaDot.ARENA),
  async play() {
    const hub = await visit('lyLLMain', 'lyLLArenaMain');
    const arena = await follow(hub.part('place', 'Duels'), 'lyLLArenaNormalMain');
    await repeat(
      () => lLArenaMgr.freeDuels > 0,
      () => use(arena.parts('rival').at(-1)!.part('btnDuel')),
    );
    await repeat(
      () => dueChest() >= 0,
      () => use(arena.part('pfBaoXiangItem', dueChest())),
    );
  },
};
