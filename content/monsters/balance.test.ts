import { expect, it } from 'vitest';
import '#content/testing';
import { monsterBattleTeam } from '@/battle/attributes/battleTeam';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { gxls } from '@/config/gxls';

const BATTLES = 24;
const levels = [1, 3, 5, 11, 21, 35, 51, 65, 81, 99];

/** How many of a hundred battles players of this level win, and how much health they keep. */
function outcome(level: number, teams: readonly MonsterTeam[]): { won: number; kept: number } {
  const sides = teams.map((team) => monsterBattleTeam(team));
  let won = 0;
  let kept = 0;
  for (let number = 0; number < BATTLES; number++) {
    const battle = new FightManager(
      playerTeam(samplePlayer(seed(1000 * level + number), level)),
      sides[number % sides.length]!,
      battleOptions(number),
    );
    battle.autoRun();
    const { win, self } = battle.getCurInfo();
    if (win) won++;
    kept += self.reduce((sum, { hp, maxHp }) => sum + Math.max(hp, 0) / maxHp, 0) / self.length;
  }
  return { won: Math.round((100 * won) / BATTLES), kept: Math.round((100 * kept) / BATTLES) };
}

/** A fair fight is won often enough, and never without losing health. */
const isFair = ({ won, kept }: ReturnType<typeof outcome>, least: number) => won >= least && kept <= 90;

it('monsters are a match for cards of their level, and bosses more than that', () => {
  const fitted = (ids: number[], roleLv: number) => ids.map((id) => gxls.getter.transformMonsterTeam(id, { roleLv }));
  const results = levels.map((level) => ({
    level,
    road: outcome(level, [level]),
    common: outcome(level, fitted([1001, 1003, 1007, 1012, 1018, 1025], level)),
    bosses: outcome(level, fitted([1010, 1020, 1030], level)),
  }));
  expect(
    results.filter(({ road, common, bosses }) => !(isFair(road, 60) && isFair(common, 60) && isFair(bosses, 35))),
  ).toEqual([]);
});
