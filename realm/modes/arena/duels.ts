import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import type { ArenaParams } from '@/modes/arena/arenaRows';
import { NOT_RANKED } from '@/social/ranking/rankData';
import { EArenaParamType } from '@/modes/trials/trialTypes';
import { calendarEvent, spanOf, timesOf } from '../../server/calendar';
import type { Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { type OnServer, placeOf, setScore } from '../../social/rankings';
import { isScreenOpen } from '../trials/trials';

const { LL, LL_KUA_FU } = ERankingType;
/** Everybody has one score, which counts on the server's board and on that of all servers. */
export const BOARDS = [LL, LL_KUA_FU] as const;
const FIRST_SCORE = 1000;
/** From this level on, stand-ins take part. */
export const STAND_IN_LEVEL = 30;

export const paramOf = <Key extends keyof ArenaParams>(key: Key): ArenaParams[Key] => gxls.getter.getArenaConfig(key)!;

/** Whether the player can duel, which is when the season counts for him. */
export const isDuellist = (player: Player): boolean => !!player.standIn || isScreenOpen(player, 'lyLLArenaNormalMain');

/** Gives a player who has not duelled this season a place on the list. */
export function joinSeason(player: Player): void {
  const isNew = placeOf(player, LL_KUA_FU).rank === NOT_RANKED;
  if (isNew && isInSeason(player) && isDuellist(player)) setDuelScore(player, FIRST_SCORE);
}

/** Without hooks; `arena.system.ts` has the season's event with what happens then. */
const times = calendarEvent({ spanAt: seasonSchedule, crossServer: true });
export const seasonSpan = (player: Player) => spanOf(player, times);
/** The times of the running season; between two seasons, those of the next one. */
export const seasonTimes = (player: Player) => timesOf(player, times, 'season');
/** Counts the duels of the running season, under the id 0. */
export const seasonFights = (player: Player): Tally => ({
  key: 'arena.fights',
  per: { round: seasonSpan(player).round },
});
const isInSeason = (player: Player) => seasonSpan(player).phase === 'season';

export const isCrossServer = ({ realm, sid }: OnServer): boolean => realm.openDay(sid) >= paramOf('liLianKuaFuTime');

/** The board on which the player looks for opponents. */
export const boardOf = (on: OnServer): ERankingType => (isCrossServer(on) ? LL_KUA_FU : LL);

export const scoreOf = (player: Player): number => placeOf(player, LL_KUA_FU).score || FIRST_SCORE;

export function setDuelScore(player: Player, score: number): void {
  for (const type of BOARDS) setScore(player, type, score);
}

export interface DuelChange {
  /** The place and score after the duel, and what the duel changed. */
  rank: number;
  score: number;
  modScore: number;
  modRank: number;
}

/** Moves both scores after a duel. A victory over a strong opponent gains more, a defeat by a weak one costs more. */
export function scoreDuel(one: Player, other: Player, isWin: boolean): [own: DuelChange, enemy: DuelChange] {
  const { getter } = gxls;
  const pair = [one, other] as const;
  const before = pair.map((player) => ({ score: scoreOf(player), rank: placeOf(player, boardOf(player)).rank }));
  const [winner, loser] = isWin ? [0, 1] : [1, 0];
  const scores = { won: before[winner]!.score, lost: before[loser]!.score };
  const gain = getter.getArenaScore(scores.won, scores.lost, EArenaParamType.LI_LIAN_INCREASE);
  const loss = getter.getArenaScore(scores.won, scores.lost, EArenaParamType.LI_LIAN_REDUCE);
  setDuelScore(pair[winner]!, scores.won + gain);
  setDuelScore(pair[loser]!, Math.max(1, scores.lost + loss));
  const [own, enemy] = pair.map((player, index): DuelChange => {
    const { rank, score } = placeOf(player, boardOf(player));
    const was = before[index]!;
    return { rank, score, modScore: score - was.score, modRank: was.rank > 0 ? was.rank - rank : 0 };
  });
  return [own!, enemy!];
}
