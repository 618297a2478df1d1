import { expect, it } from 'vitest';
import '#content/testing';
import { battleTeam, monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

const BATTLES = 12;

function fightAt(level: number, monsterTeam: number, number: number, buffs: number[] = []) {
  const { cards, role } = playerTeam(samplePlayer(seed(1000 * level + number), level));
  const battle = new FightManager(
    battleTeam(cards, role, buffs),
    monsterBattleTeam(monsterTeam),
    battleOptions(number),
  );
  battle.autoRun();
  return battle.getCurInfo();
}

const winRate = (level: number, monsterTeam: number) =>
  Array.from({ length: BATTLES }, (_, number) => fightAt(level, monsterTeam, number)).filter(({ win }) => win).length /
  BATTLES;

it.each([
  [EXlsName.RES_SCRIPT, 305],
  [EXlsName.CAMP_TOWER, 7045],
  [EXlsName.CAMP_TOWER, 4055],
  [EXlsName.XIN_MO, 88],
  [EXlsName.BU_ZHOU_SHAN, 65],
] as const)('%s %i falls to a team of its level, and not to one of half that', (table, id) => {
  const { monsterTeam } = gxls.getter.getByIdAndName(table, id)!;
  const { lv } = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, monsterTeam)!;
  expect(winRate(lv, monsterTeam)).toBeGreaterThan(0.5);
  expect(winRate(Math.floor(lv / 2), monsterTeam)).toBeLessThan(0.2);
});

it('the attack buff and the four blessings change a battle', () => {
  const [attack] = gxls.getter.getGlobalParamById('trialRunBuffs')!;
  const blessings = gxls.getter.getGlobalParamById('campTowerBuff')!.map(([, skill]) => skill);
  const harmWith = (buffs: number[]) =>
    Array.from({ length: BATTLES }, (_, number) => fightAt(40, 70, number, buffs).selfHarm).reduce((a, b) => a + b);
  for (const buff of [attack!, ...blessings]) expect(harmWith([buff])).toBeGreaterThan(harmWith([]));
});
