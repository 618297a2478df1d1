import type { ReadyTeam } from './sides';

/** A place in a team, or the whole team where `place` is -1. */
export interface Spot {
  team: number;
  place: number;
}

const countOf = ({ cards }: ReadyTeam) => cards.filter(Boolean).length;

/**
 * Moves what was picked up at `from` to `to`, in place. Cards change places with whatever is there, and teams with teams.
 * Returns the key of a refusal, or nothing.
 */
export function move(teams: ReadyTeam[], from: Spot, to: Spot | undefined): string | undefined {
  if (!to) return undefined;
  const [source, target] = [teams[from.team]!, teams[to.team]!];
  if (from.place < 0) {
    teams[from.team] = target;
    teams[to.team] = source;
    return undefined;
  }
  if (to.place < 0) return undefined;
  const [card, other] = [source.cards[from.place], target.cards[to.place]];
  if (source !== target) {
    if (countOf(source) === 1) return 'LYXLDC_103';
    // A team takes only one card of a kind.
    const isTwice = (team: ReadyTeam, guest: typeof card, leaving: typeof card) =>
      !!guest && team.cards.some((each) => each && each !== leaving && each.id === guest.id);
    if (isTwice(target, card, other) || isTwice(source, other, card)) return 'LYFORMATION_4';
  }
  source.cards[from.place] = other;
  target.cards[to.place] = card;
  return undefined;
}
