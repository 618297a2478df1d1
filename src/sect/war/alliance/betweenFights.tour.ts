import type { TourNotes } from '#play';
import { changeOwnPart } from '#realm/sect/war/alliance/betweenFights/ownPart';
import { warOf } from '#realm/sect/war/alliance/allianceWar';
import type { Player } from '#realm/server/player';
import { CHOICES } from './quiz/quizRules';
import { EIsWindowStatus } from './wmzbTypes';

/** The last round is being prepared, and then the war is over. */
const [GUESSING, OVER] = ['2027-03-04T12:00', '2027-03-06T12:00'];
/** Lets the player have guessed the strongest sects. */
const arrange = (player: Player) => {
  const strongest = warOf(player).cities.slice(0, CHOICES);
  changeOwnPart(player, { guess: strongest.map(({ id }) => id) });
};

/** These screens belong to a round. */
const allow: [RegExp, string][] = [[/over midnight/, 'The round ends at midnight.']];

export default {
  lyWMZBFight: { allow },
  lyWMZBFightRecord: { allow },
  lyWMZBSelectGroup: { allow },
  lyWMZBTLZH: { allow },
  lyWMZBTLZHSelect: { allow },
  lyWMZBSchedule: { allow: [[/texts: \+Group \d/, 'A new round has other groups, so their list unfolds.']] },
  lyWMZBQuizMain: { at: GUESSING },
  lyWMZBQuizResult: { at: OVER, arrange },
  lyWMZBQuizReward: { at: OVER, arrange },
  lyWMZBCityMap: { allow: [[/\+(Single bolt|Thunder on all)/, 'A strike of another sect shows for a moment.']] },
  lyWMZBCityPreWarMain: {
    allow: [
      [/texts: -[\d.]+M(\(.*\)) \+[\d.]+M\1$/, 'The defenders grow stronger, and with them the sum of their power.'],
    ],
  },
  lyWMZBSettlement: {
    at: OVER,
    allow: [[/after [^]*Onwards!/, 'It tells of the round after which it came.']],
    variants: {
      'the second round': { type: EIsWindowStatus.MEDIUM, myRank: 9, score: 180 },
      'the end of the war': { type: EIsWindowStatus.HIGH, myRank: 1, score: 800 },
    },
  },
} satisfies TourNotes;
