/*
 * Plays whole battles between sample teams and the guardians of the abyss to check how many fights
 * each guardian lasts. Wounds carry over from one fight to the next, and seeds fixed by level and
 * fight make the results repeatable.
 */
import { expect, it } from 'vitest';
import '#content/testing';
import { monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

const MOST = 12;

/** How many fights by teams of a level an enemy withstands. It keeps its wounds. */
function fightsToFell(level: number, event: number): number {
  const [[monsterTeam]] = gxls.getter.getByIdAndName(EXlsName.SYMY_EVENT, event)!.eventContent!;
  const cards = gxls.getter.getMonsterTeam(monsterTeam!);
  let share = 1;
  for (let fights = 1; fights <= MOST; fights++) {
    // Every monster starts with the same share of its health, even one that fell before. Rounding
    // up keeps it above zero.
    const monsters = cards.map(({ id, baseAttr }) => ({ id, curHp: Math.ceil(share * baseAttr.hp!) }));
    const team = playerTeam(samplePlayer(seed(1000 * level + fights), level));
    const battle = new FightManager(team, monsterBattleTeam(monsterTeam!, monsters), battleOptions(fights));
    battle.autoRun();
    const { win, target } = battle.getCurInfo();
    if (win) return fights;
    // Health below zero counts as none, so it can't offset the survivors'.
    const sum = (key: 'hp' | 'maxHp') => target.reduce((total, unit) => total + Math.max(0, unit[key]), 0);
    share = sum('hp') / sum('maxHp');
  }
  // Infinity exceeds every limit, so an unbeaten guardian fails the first test and satisfies the
  // second.
  return Infinity;
}

it.each([
  [84, 109, 3],
  [84, 209, 10],
  [100, 309, MOST],
])('a team of level %i fells guardian %i in at most %i fights', (level, guardian, most) => {
  expect(fightsToFell(level, guardian)).toBeLessThanOrEqual(most);
});

it('lower floors ask for a stronger team', () => {
  expect(fightsToFell(84, 309)).toBe(Infinity);
  expect(fightsToFell(100, 509)).toBe(Infinity);
});
