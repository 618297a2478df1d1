import type { FightInfo, UnitInfo } from './fightManager';
import type { CardRecord } from './terms/battleInput';

/** A battle of a contest between several teams a side. */
export interface Bout {
  /** The indexes of the teams that meet. */
  own: number;
  enemy: number;
  /** What the last battle left of the team that has stayed. A fresh team has no entry. */
  ownLeft?: UnitInfo[];
  enemyLeft?: UnitInfo[];
}

const isStanding = ({ hp }: UnitInfo) => hp > 0;

/** The winner of a battle stays with its wounds, and the loser's next team comes in. */
export function boutAfter(results: readonly FightInfo[]): Bout {
  const next = ({ own, enemy }: Bout, { win, self, target }: FightInfo): Bout => {
    if (!win) return { own: own + 1, enemy, enemyLeft: target };
    // A victory may cost the last card of both sides.
    return self.some(isStanding) ? { own, enemy: enemy + 1, ownLeft: self } : { own: own + 1, enemy: enemy + 1 };
  };
  return results.reduce(next, { own: 0, enemy: 0 });
}

/** The cards of a team that can still fight, with their remaining hit points. */
export function survivors(cards: CardRecord[], left?: readonly UnitInfo[]): CardRecord[] {
  if (!left) return cards;
  return cards.flatMap((card) => {
    const unit = left.find(({ position }) => position === card.opts.position);
    return unit && isStanding(unit) ? { ...card, opts: { ...card.opts, curHp: unit.hp } } : [];
  });
}
