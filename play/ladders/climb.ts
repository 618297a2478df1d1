/** How hard monster teams are, and how a growing team gets up a ladder of them. */
import type { Side } from '#realm/cards/formation.system';
import { battleTeam, monsterBattleTeam } from '@/battle/attributes/battleTeam';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { type FightInfo, FightManager } from '@/battle/sim/fightManager';
import { battleOptionsOf, duelOf } from '@/battle/sim/kinds/battleRules';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { seed } from '@/battle/sim/random';
import { gxls } from '@/config/gxls';

/** Fights with the team `strength` times as strong as it is, which is the same as monsters that much weaker. */
function fight({ cards, role }: Side, team: MonsterTeam, strength: number, seeds: number, buffs?: number[]): FightInfo {
  const [id, lv, star, rate] = gxls.getter.transformMonsterTeam(team, {});
  const enemy = monsterBattleTeam([id, lv, star, Math.round(rate / strength)]);
  const battle = new FightManager(
    battleTeam(cards, role, buffs),
    enemy,
    battleOptionsOf({ seeds, duel: duelOf(EFightType.CAMP_TOWER) }),
  );
  battle.autoRun();
  return battle.getCurInfo();
}

/** Battles until the search has come near, and those whose mean counts. */
const [APPROACH, COUNTED] = [10, 40];

/** The strength at which the team wins half of its battles. */
export function strengthNeeded(own: Side, team: MonsterTeam): number {
  let [at, sum] = [0, 0];
  for (let battle = 1; battle <= APPROACH + COUNTED; battle++) {
    const step = battle <= APPROACH ? 0.4 / 1.4 ** battle : 0.03;
    at += fight(own, team, Math.exp(at), battle).win ? -step : step;
    if (battle > APPROACH) sum += at;
  }
  return Math.exp(sum / COUNTED);
}

/** The days that are played, and by how much a daily player grows in one, until the end of the first month and later. */
const [FIRST_DAY, MONTH, LAST_DAY] = [8, 28, 60];
const [EARLY, LATE] = [0.048, 0.013];
const strengthOn = (day: number) => Math.exp((day < MONTH ? EARLY : LATE) * (day - MONTH));

export interface Ladder {
  /** The monsters on a floor, or none above the last one. */
  teamAt(floor: number): MonsterTeam | undefined;
  /** How often a day the player tries until he loses. */
  tries: number;
  /** The floors that are fought in one go, with the same team and its wounds. A buff follows after every third. */
  round?: number;
}

/** The floor that is reached at the end of each day. */
export function climb(own: Side, { teamAt, tries, round = 1 }: Ladder): number[] {
  const draw = seed(1);
  const pool = gxls.getter.getGlobalParamById('trialRunBuffs') ?? [];
  let next = 1;
  let battles = 0;

  /** Fights on from the start of a round, and returns whether all of it is won. */
  function winsRound(strength: number): boolean {
    const side = structuredClone(own);
    const buffs: number[] = [];
    const start = next - ((next - 1) % round);
    for (let floor = start; floor < start + round; floor++) {
      const team = teamAt(floor);
      if (!team) return false;
      const result = fight(side, team, strength, ++battles, buffs);
      if (!result.win) return false;
      next = Math.max(next, floor + 1);
      for (const { position, hp, mp } of result.self)
        Object.assign(side.cards.find(({ opts }) => opts.position === position)!.opts, { curHp: hp, curMp: mp });
      side.cards = side.cards.filter(({ opts }) => (opts.curHp ?? 1) > 0);
      if ((floor - start) % 3 === 2) buffs.push(pool[Math.floor(draw() * pool.length)]!);
    }
    return true;
  }

  return Array.from({ length: LAST_DAY - FIRST_DAY + 1 }, (_, index) => {
    for (let attempt = 0; attempt < tries; attempt++)
      while (winsRound(strengthOn(FIRST_DAY + index + attempt / tries)));
    return next - 1;
  });
}

/** The longest time without a new floor, and the most floors of one day. The first day finds the team's place. */
export function paceOf(floors: readonly number[]): { still: number; most: number } {
  let [still, most, days] = [0, 0, 0];
  for (let day = 2; day < floors.length; day++) {
    const gain = floors[day]! - floors[day - 1]!;
    days = gain ? 0 : days + 1;
    [still, most] = [Math.max(still, days), Math.max(most, gain)];
  }
  return { still, most };
}
