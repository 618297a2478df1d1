import type { TourNotes } from '#play';

/** While the bets of a round are open. */
const at = '2027-03-03T16:10';
const NEWS: [RegExp, string] = [/after \w{3} |after a long/, 'It tells of the contest at which it opened.'];

export default {
  lyXDZDMain: { at },
  lyXDZDGuessSelect: { at, allow: [[/after [^]*A win pays/, 'A stake stays as it was chosen.']] },
  lyXDZDGuessRedPacket: { at, allow: [[/after \w{3} /, 'Opening it takes the packet, which is there once.']] },
  lyXDZDGuessReward: { at },
  lyXDZDPopMatch: { allow: [NEWS] },
  lyXDZDPopNotice: { allow: [NEWS] },
  lyXDZDPopRank: { allow: [NEWS] },
} satisfies TourNotes;
