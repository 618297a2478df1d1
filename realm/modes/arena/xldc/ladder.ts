import { ERankingType } from '@/core/constants/rankings';
import { ladderSchedule } from '@/modes/arena/xldc/xldcRules';
import { EArenaParamType } from '@/modes/trials/trialTypes';
import { gxls } from '@/config/gxls';
import { calendarEvent, spanOf, timesOf } from '../../../server/calendar';
import type { Tally } from '../../../server/limits';
import type { Player } from '../../../server/player';
import { placeOf, setScore } from '../../../social/rankings';
import { paramOf } from '../duels';

export const LADDER = ERankingType.XLDC;

/** Without hooks; `xldc.system.ts` has the event with what happens then. */
const times = calendarEvent({ spanAt: ladderSchedule, crossServer: true });
export const ladderSpan = (player: Player) => spanOf(player, times);
/** The times of the open window or, while it is closed, of the next one. */
export const windowOf = (player: Player) => timesOf(player, times, 'open');

/** Counts that begin anew with each window. */
export const ofWindow = (player: Player, key: string): Tally => ({ key, per: { round: ladderSpan(player).round } });
/** The matches fought and won, by these two ids. */
export const matchTally = (player: Player): Tally => ofWindow(player, 'ladder.matches');
export const [FOUGHT, WON] = [0, 1];

export const scoreOf = (player: Player): number => placeOf(player, LADDER).score || paramOf('xldcScore');

export interface ScoreChange {
  score: number;
  modScore: number;
}

/** Moves both scores after a match. */
export function scoreMatch(one: Player, other: Player, isWin: boolean): [own: ScoreChange, enemy: ScoreChange] {
  const [winner, loser] = isWin ? [one, other] : [other, one];
  const [won, lost] = [scoreOf(winner), scoreOf(loser)];
  const gain = gxls.getter.getArenaScore(won, lost, EArenaParamType.XLDC_INCREASE);
  const loss = Math.max(1 - lost, gxls.getter.getArenaScore(won, lost, EArenaParamType.XLDC_REDUCE));
  setScore(winner, LADDER, won + gain);
  setScore(loser, LADDER, lost + loss);
  const changes = [
    { score: won + gain, modScore: gain },
    { score: lost + loss, modScore: loss },
  ] as const;
  return isWin ? [changes[0], changes[1]] : [changes[1], changes[0]];
}
