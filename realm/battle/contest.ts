import type { MonsterState, ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { boutAfter, survivors } from '@/battle/sim/bouts';
import type { BattleRules } from '@/battle/sim/kinds/battleRules';
import { duelOf } from '@/battle/sim/kinds/battleRules';
import type { EFightType } from '@/battle/sim/kinds/fightTypes';
import { type EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import { teamOf } from '@/cards/formation/teamOf';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { ResponseOf } from '@/core/events/reply';
import type { DrawFunction } from '@/core/math/random';
import { monsterSideOf } from './fight.system';
import { type FoughtBattle, simulate } from './simulate';
import { formationOf, type Side, sideOf } from '../cards/formation.system';
import type { Player } from '../server/player';

/** A monster team with what earlier battles left of it. */
export interface MonsterEntry {
  monsterTeam: ResolvedTeam;
  monsterHpMpList?: MonsterState[];
}

/** The teams of a formation that can fight, each with a power of its own. */
export function teamsOf(player: Player, formation: EFormationType): Side[] {
  const { teamNum = 1 } = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, formation) ?? {};
  const entries = formationOf(player, formation);
  return Array.from({ length: teamNum }, (_, team) => sideOf(player, teamOf(entries, team))).flatMap(
    ({ role, cards }) => (cards.length ? { role: { ...role, ce: gxls.getter.calcICardsCE(cards) }, cards } : []),
  );
}

/**
 * Fights a contest between several teams a side: the winner of a battle stays with its wounds, and the loser's next team
 * comes in. The enemy is another player's teams or monster teams. The client's `YFYKFightController` plays the answer.
 * With `draw` the same luck leads to the same battles.
 */
export function contest(
  type: EFightType,
  own: readonly Side[],
  enemy: readonly Side[] | readonly MonsterEntry[],
  { round, draw }: Pick<Partial<BattleRules>, 'round'> & { draw?: DrawFunction } = {},
): { battles: FoughtBattle[]; answer: ResponseOf<'main.fightHandler.yfykFight'> } {
  const isPlayer = enemy.some((each) => 'cards' in each);
  const enemies = enemy.map((each) => ('cards' in each ? each : monsterSideOf(each.monsterTeam, each.monsterHpMpList)));
  const battles: FoughtBattle[] = [];
  for (;;) {
    const bout = boutAfter(battles.map(({ result }) => result));
    const [self, target] = [own[bout.own], enemies[bout.enemy]];
    if (!self || !target) break;
    const sides = [
      { ...self, cards: survivors(self.cards, bout.ownLeft) },
      { ...target, cards: survivors(target.cards, bout.enemyLeft) },
    ] as const;
    const seeds = draw && 1 + Math.floor(draw() * 0x7ffffffe);
    battles.push(simulate(type, ...sides, { seeds, isPvp: isPlayer, round }));
  }
  const powersOf = (sides: readonly Side[]) => sides.map(({ role }) => role.ce);
  const answer = {
    seeds: battles.map(({ seed }) => seed),
    selfCes: powersOf(own),
    targetCes: powersOf(enemies),
    isPvp: isPlayer,
    round,
    duel: duelOf(type),
    target: JSON.stringify(isPlayer ? { role: enemies[0]!.role, cards: inOneLine(enemies) } : { monsters: enemy }),
  };
  return { battles, answer };
}

/** The cards of several teams on the positions of one formation. */
const inOneLine = (teams: readonly Side[]) =>
  teams.flatMap(({ cards }, team) =>
    cards.map((card) => ({
      ...card,
      opts: { ...card.opts, position: card.opts.position + team * FormationLength },
    })),
  );
