/*
 * Plays simulated battles floor by floor to see how far a sample team gets, and holds the result
 * within bounds. The sample is seeded with its level, and the battles of a run are numbered from
 * 1.
 */
import { expect, it } from 'vitest';
import '#content/testing';
import { battleTeam, monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { gxls } from '@/config/gxls';
import { floorRowOf, hpOf } from '@/modes/dyzs/dyzsRules';

/** The floor on which five cards of a level fall, without medicine or blessings. */
function lastFloorAt(level: number): number {
  const team = playerTeam(samplePlayer(seed(level), level));
  const cards = team.cards.slice(0, 5);
  let [floor, battles] = [1, 0];
  for (; floorRowOf(floor); floor++) {
    for (const monsters of floorRowOf(floor)!.monsterTeam[0]) {
      const state = { id: gxls.getter.getBossId(monsters), curHp: gxls.getter.getMonsterTeamHp(monsters) };
      // What is left of the monsters' health stays in `state`, so the next card goes on where the
      // last one fell.
      for (let tries = 0; state.curHp > 0; tries++) {
        const card = cards.find((each) => hpOf(each) > 0);
        // The run ends when no card is left standing, or after 21 battles against the same
        // monsters, so that a stalemate cannot loop forever.
        if (!card || tries > 20) return floor;
        const sides = [battleTeam([card], team.role), monsterBattleTeam(monsters, [state])] as const;
        const battle = new FightManager(...sides, battleOptions(++battles));
        battle.autoRun();
        const { self, target } = battle.getCurInfo();
        // Written back to the card, because `find` skips a card at zero and a wounded one enters
        // its next battle with what it has left.
        card.opts.curHp = Math.max(0, self[0]!.hp);
        state.curHp = target[0]!.hp;
      }
    }
  }
  // Reached only when the team has beaten the last floor. The number then has no row, which is how
  // the last check of the test notices a drained flood.
  return floor;
}

it('a new run lasts several floors, a stronger one goes further, and no team of common cards drains the flood', () => {
  const [opening, late, strongest] = [lastFloorAt(38), lastFloorAt(80), lastFloorAt(120)];
  expect(opening).toBeGreaterThan(5);
  expect(opening).toBeLessThan(30);
  expect(late).toBeGreaterThan(opening + 5);
  expect(floorRowOf(strongest)).toBeDefined();
});
