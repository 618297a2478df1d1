import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import '@/social/logRow';
import { NOT_RANKED, type RankBlock, type RankRow } from '@/social/ranking/rankData';
import { profileOf } from '../player/profile';
import { serversIn } from '../server/gameServers';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { sendMail } from './mail.system';

/** Describes the entries of a ranking that lists teams, such as sects, instead of players. */
export interface Teams {
  /** The player's team, if there is one. */
  idOf(player: Player): string | undefined;
  /**
   * The players who are paid for a team's rank. An empty list means that the team is gone, which removes it from the
   * ranking.
   */
  membersOf(realm: Realm, id: string): readonly Player[];
  /** The team's fields in a ranking row. */
  describe(realm: Realm, id: string): Pick<RankRow, 'jm' | 'userInfo' | 'data'>;
}

export interface Ranking {
  /**
   * Reads the score from `player.view`; 0 keeps a player off the list, and of two equal scores the older character's
   * is ahead. Without it, scores come from `setScore`, and whoever reached a score first is ahead.
   */
  scoreOf?(player: Player): number;
  /** One list for a whole group of servers. */
  crossServer?: boolean;
  /** For scores such as times or ladder places. */
  lowestFirst?: boolean;
  teams?: Teams;
  /** Called before a player reads a page, for a mode that brings its list up to date only when somebody looks. */
  onRead?(player: Player): void;
  /** Further values of a player's row, such as `card`. */
  dataOf?(player: Player): RankRow['data'];
}

/** A server, as a player or the occasion of a calendar hook names it. */
export interface OnServer {
  realm: Realm;
  sid: number;
}

/** A ranking; or one of several lists of a type, such as one for each boss. */
export type Board = ERankingType | { type: ERankingType; part: number | string };

export interface Standing {
  /** A player's uid or a team's id. */
  id: string;
  score: number;
}

declare module '../server/system' {
  interface Hooks {
    /** Runs with the whole list whenever a player reads a page of it. */
    onRankingRead(player: Player, type: ERankingType, standings: readonly Standing[]): void;
  }
  interface Lists {
    /** The rankings that exist. */
    rankings: Partial<Record<ERankingType, Ranking>>;
  }
  interface SharedRecords {
    /** The lists that `setScore` fills, each in rank order. */
    scores: Record<string, Standing[]>;
    /** Likes received, by list and uid. */
    likes: Record<string, Record<string, number>>;
  }
}

/** No list is shown beyond this many rows. */
const ROWS_SHOWN = 100;

function locate(
  { realm, sid }: OnServer,
  board: Board,
): { type: ERankingType; ranking: Ranking; sids: number[]; key: string } {
  const { type, part = '' } = typeof board === 'number' ? { type: board } : board;
  const ranking = realm.lists.rankings[type];
  if (!ranking) throw new Error(`No system lists the ranking ${ERankingType[type]}`);
  const sids = serversIn(ranking, sid);
  return { type, ranking, sids, key: `${type}/${part}@${sids[0]}` };
}

const idOf = (player: Player, { teams }: Ranking) => (teams ? teams.idOf(player) : player.uid);

function membersOf(realm: Realm, { teams }: Ranking, id: string): readonly Player[] {
  if (teams) return teams.membersOf(realm, id);
  const player = realm.character(id);
  return player && !player.isDeleted ? [player] : [];
}

const byScore = (ranking: Ranking) => (a: Standing, b: Standing) =>
  ranking.lowestFirst ? a.score - b.score : b.score - a.score;

/** Stand-ins are as old as their server, which tells without their records. */
const createTsOf = (player: Player): number =>
  player.standIn ? player.realm.openTs(player.sid) : player.view.createTs;

/** The whole list in rank order. */
export function standingsOf(on: OnServer, board: Board): Standing[] {
  const { realm } = on;
  const { ranking, sids, key } = locate(on, board);
  const { scoreOf } = ranking;
  if (!scoreOf) return (realm.view('scores')[key] ?? []).filter(({ id }) => membersOf(realm, ranking, id).length);
  return sids
    .flatMap((each) => [...realm.standInsOf(each), ...realm.playersOf(each)])
    .sort((a, b) => createTsOf(a) - createTsOf(b))
    .map((player) => ({ id: player.uid, score: scoreOf(player) }))
    .filter(({ score }) => score > 0)
    .sort(byScore(ranking));
}

/** The rank and score of the player, or of the player's team. */
export function placeOf(player: Player, board: Board): { rank: number; score: number } {
  return placeIn(standingsOf(player, board), idOf(player, locate(player, board).ranking));
}

function placeIn(standings: readonly Standing[], id: string | undefined): { rank: number; score: number } {
  const index = standings.findIndex((standing) => standing.id === id);
  return index < 0 ? { rank: NOT_RANKED, score: 0 } : { rank: index + 1, score: standings[index]!.score };
}

/** Sets the score of the player, or of the player's team; a function gets the score so far, or 0. */
export function setScore(player: Player, board: Board, value: number | ((before: number) => number)): void {
  const { ranking, key } = locate(player, board);
  const id = idOf(player, ranking);
  if (!id) return;
  const standings = player.realm.view('scores')[key] ?? [];
  const before = standings.find((standing) => standing.id === id)?.score;
  const score = typeof value === 'number' ? value : value(before ?? 0);
  if (!Number.isFinite(score)) throw new Error(`${score} is no score`);
  if (score === before) return;
  // The sort is stable, so the new entry stays behind those that reached its score earlier.
  const others = standings.filter((standing) => standing.id !== id);
  player.realm.record('scores')[key] = [...others, { id, score }].sort(byScore(ranking));
}

/** Empties a list for a new round, with its likes. */
export function clearRanking(on: OnServer, board: Board): void {
  const { key } = locate(on, board);
  delete on.realm.record('scores')[key];
  delete on.realm.record('likes')[key];
}

/** Counts a like; false if that player isn't on the list. */
export function addLike(on: OnServer, board: Board, uid: string): boolean {
  if (!standingsOf(on, board).some(({ id }) => id === uid)) return false;
  const likes = (on.realm.record('likes')[locate(on, board).key] ??= {});
  likes[uid] = (likes[uid] ?? 0) + 1;
  return true;
}

/** The rows from `start` to `stop`, both counted from 0 and included, and the player's own row. */
export function pageOf(player: Player, board: Board, start: number, stop: number): RankBlock {
  const { realm } = player;
  const { type, ranking, key } = locate(player, board);
  ranking.onRead?.(player);
  const standings = standingsOf(player, board);
  for (const hook of realm.hooks('onRankingRead')) hook(player, type, standings);

  function describe(id: string): Partial<RankRow> {
    if (ranking.teams) return ranking.teams.describe(realm, id);
    const other = realm.character(id)!;
    const like = realm.view('likes')[key]?.[id] ?? 0;
    return { userInfo: profileOf(other), data: { like, ...ranking.dataOf?.(other) } };
  }

  const rows = standings
    .slice(start, Math.min(stop + 1, ROWS_SHOWN))
    .map(({ id, score }, index) => ({ rank: start + index + 1, score, ...describe(id) }));
  const ownId = idOf(player, ranking);
  const own = { ...placeIn(standings, ownId), ...(ownId && describe(ownId)) };
  return { type, ranking: rows, [ranking.teams ? 'myJmRankData' : 'myRankData']: own };
}

/**
 * Mails everybody the reward of their rank, which is also the mail's one parameter. `bands` are pairs of a reward id
 * and the band's last rank; by default the `rankingReward` of the mail's TXT_LOG row.
 */
export function payByRank(
  on: OnServer,
  board: Board,
  mailId: number,
  bands: readonly RangeEntry[] | undefined = gxls.getter.getByIdAndName(EXlsName.TXT_LOG, mailId)?.rankingReward,
): void {
  if (!bands) throw new Error(`The mail ${mailId} has no rankingReward`);
  const { ranking } = locate(on, board);
  standingsOf(on, board).forEach(({ id }, index) => {
    const goods = gxls.getter.getRewardByRank(bands, index + 1);
    if (goods) for (const member of membersOf(on.realm, ranking, id)) sendMail(member, mailId, [index + 1], goods);
  });
}
