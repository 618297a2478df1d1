import type { XdzdMatch, XdzdMatchSide } from '../xdzdProto';

export interface BracketPlan {
  /** The matches whose winners meet in a later match, by its index. */
  feeders: Record<number, readonly [number, number]>;
  /** Where both sides of each match stand, and last the winner. */
  places: readonly (readonly [x: number, y: number])[];
  /** How many players are left at each match and, last, when the winner is known. */
  rankNums: readonly number[];
  /** Seconds after which the slots of a match light up; the last is the winner's. */
  delays: Record<number, number>;
}

/** A group of eight, from the outside to its centre. */
export const GROUP: BracketPlan = {
  feeders: { 4: [0, 1], 5: [2, 3], 6: [4, 5] },
  places: [
    [-285, 327], [-285, 73], [285, 327], [285, 73], [-285, -72], [-285, -326], [285, -72], [285, -326],
    [-170, 201], [170, 201], [-170, -198], [170, -198], [0, 201], [0, -198], [0, 2],
  ],
  rankNums: [32, 32, 32, 32, 16, 16, 8, 4],
  delays: { 4: 0, 5: 0, 6: 1, 7: 2 },
}; // prettier-ignore

/** The last four, with the champion on top. */
export const FINAL: BracketPlan = {
  feeders: { 2: [0, 1] },
  places: [[-282, -230], [-94, -230], [94, -230], [282, -230], [-188, 20], [188, 20], [0, 260]],
  rankNums: [4, 4, 2, 1],
  delays: { 2: 0, 3: 1 },
}; // prettier-ignore

/** One place in a bracket. */
export interface Slot {
  /** Nobody stands there yet. */
  info?: XdzdMatchSide;
  /** The match that brought the player there. */
  fightId?: string;
  /** Whether he has lost the match of this place. */
  hasLost: boolean;
  /** How many players are left at this place. */
  num: number;
  /** The place's match; one more for the winner's place. */
  match: number;
}

const uidOf = (side: XdzdMatchSide | undefined) => side?.userInfo?.uid;
const winnerOf = ({ matchA, matchB, winUid }: XdzdMatch = {}): XdzdMatchSide | undefined =>
  winUid ? [matchA, matchB].find((side) => uidOf(side) === winUid) : undefined;

/** All slots of a bracket. Winners stand in the next round even before the server has drawn it. */
export function slotsOf({ feeders, rankNums }: BracketPlan, known: readonly XdzdMatch[]): Slot[] {
  const count = rankNums.length - 1;
  const matches: XdzdMatch[] = [];
  const slots: Slot[] = [];
  for (let match = 0; match < count; match++) {
    const [a, b] = (feeders[match] ?? []).map((feeder) => matches[feeder]);
    const { matchA, matchB, ...rest } = known[match] ?? {};
    const full = { ...rest, matchA: matchA ?? winnerOf(a), matchB: matchB ?? winnerOf(b) };
    matches.push(full);
    const { winUid } = full;
    [full.matchA, full.matchB].forEach((info, side) => {
      const hasLost = !!info && !!winUid && uidOf(info) !== winUid;
      slots.push({ info, fightId: (side ? b : a)?.id, hasLost, num: rankNums[match]!, match });
    });
  }
  const final = matches[count - 1]!;
  return [...slots, { info: winnerOf(final), fightId: final.id, hasLost: false, num: rankNums[count]!, match: count }];
}
