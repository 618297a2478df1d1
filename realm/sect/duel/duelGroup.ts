// The week's duels in a group of servers: who attacks whom, the scores, and what they bring on Sunday.
import { duelTimes, EGuildFightState, phaseAt, type DuelTimes } from '@/sect/duel/duelRules';
import { turnAt, turnRowOf, type Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { groupOf } from '../../server/gameServers';
import { type Deed, hourOf, isBehind, liveOn, type LivingGroup } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { clearRanking, payByRank, rankings, setScore } from '../../social/rankings';
import { savedSect, type Sect, sectIdOf, sectsAround } from '../sectRecords';
import { sectTeams } from '../sectTeams';
import { charactersIn, powerOf } from '../sectViews';

export const KEY = 'guildBattle';
const { GUILD_BATTLE, GUILD_BATTLE_PERSONAL } = ERankingType;

rankings[GUILD_BATTLE_PERSONAL] = { crossServer: true };
rankings[GUILD_BATTLE] = { crossServer: true, teams: sectTeams };

/** One attack of a member on another sect. */
export interface Attack {
  ts: number;
  uid: string;
  from: number;
  to: number;
  /** The members who were beaten, and what their sect lost. */
  count: number;
  lost: number;
}

interface DuelGroup extends LivingGroup {
  round: number;
  /** The end of the fights, from which on the ranks are paid. */
  rewardTs: number;
  isPaid: boolean;
  /** The latest last. */
  attacks: Attack[];
}

declare module '../../server/system' {
  interface SharedRecords {
    [name: `duels-${number}`]: DuelGroup;
  }
}

const turnIn = (realm: Realm, sid: number): Turn =>
  turnAt(turnRowOf(KEY)!, realm.now(), realm.openTs(groupOf(sid)[0]!));

export const timesIn = (realm: Realm, sid: number): DuelTimes => duelTimes(turnIn(realm, sid));

export const phaseOf = ({ realm, sid }: Player, isMatched = false): EGuildFightState =>
  phaseAt(timesIn(realm, sid), realm.now(), isMatched);

export const roundOf = ({ realm, sid }: Player): number => turnIn(realm, sid).round;

/** The other sects that are large enough to fight, those of the most similar power first. */
export function rivalsOf(realm: Realm, own: Readonly<Sect>): Readonly<Sect>[] {
  const { battleAttendLimit, battleMatchRange } = gxls.getter.getGuildBattleParam();
  const power = powerOf(realm, own);
  const others = sectsAround(realm, own.sid)
    .filter((id) => id !== own.id)
    .map((id) => savedSect(realm, id)!)
    .filter(({ members }) => Object.keys(members).length >= battleAttendLimit)
    .map((sect) => ({ sect, ratio: Math.abs(Math.log((powerOf(realm, sect) + 1) / (power + 1))) }))
    .sort((a, b) => a.ratio - b.ratio);
  const fair = others.filter(({ ratio }) => ratio <= Math.log(1 + battleMatchRange / 10_000));
  return (fair.length ? fair : others).map(({ sect }) => sect);
}

/** Counts an attack for the attacker and for both sects. */
export function addAttack(
  attacker: Player,
  to: number,
  count: number,
  score: number,
  ts = attacker.realm.now(),
): number {
  const { realm, uid, sid } = attacker;
  const lost = gxls.getter.calcBattleTotalScore(score).loseScore;
  const victim = charactersIn(realm, savedSect(realm, to)!)[0];
  if (victim && lost) setScore(victim, GUILD_BATTLE, (before) => Math.max(0, before - lost));
  const group = realm.record(`duels-${groupOf(sid)[0]!}`);
  const { battleLogLimit } = gxls.getter.getGuildBattleParam();
  group.attacks = [...group.attacks, { ts, uid, from: sectIdOf(attacker), to, count, lost }].slice(-battleLogLimit);
  return lost;
}

export function addScore(player: Player, score: number): void {
  for (const board of [GUILD_BATTLE_PERSONAL, GUILD_BATTLE]) setScore(player, board, (before) => before + score);
}

const ATTACKS_AN_HOUR = 3;
const FIRST_HOUR = 8;

const hasPlayers = (realm: Realm, { members }: Readonly<Sect>) =>
  Object.keys(members).some((uid) => realm.players.has(uid));

/** A few stand-ins an hour set out against another sect, every third one against a sect of players. */
const attackOthers: Deed<DuelGroup> = (realm, { id }, { ts, hour, draw }) => {
  const times = timesIn(realm, id);
  if (hour < FIRST_HOUR || ts < times.readyTs || ts >= times.rewardTs) return;
  const pick = <Each>(list: readonly Each[]): Each | undefined => list[Math.floor(draw() * list.length)];
  const sects = sectsAround(realm, id).map((each) => savedSect(realm, each)!);
  const played = sects.filter((sect) => hasPlayers(realm, sect));
  for (let time = 0; time < ATTACKS_AN_HOUR; time++) {
    const attacker = pick(charactersIn(realm, pick(sects)!).filter(({ standIn }) => standIn));
    if (!attacker) continue;
    const own = savedSect(realm, sectIdOf(attacker))!;
    const rivals = draw() < 1 / 3 ? played.filter((sect) => sect !== own) : rivalsOf(realm, own).slice(0, 4);
    const target = pick(rivals);
    if (!target) continue;
    const count = Math.min(Object.keys(target.members).length, 1 + Math.floor(draw() ** 2 * 7));
    let score = 0;
    for (let win = 1; win <= count; win++) score += gxls.getter.calcBattleScore(win, attacker.standIn!.lv);
    addScore(attacker, score);
    addAttack(attacker, target.id, count, score, ts);
  }
};

/** What happens when the fights of a week end, before the ranks are paid. */
export const endings: ((realm: Realm, group: Readonly<DuelGroup>) => void)[] = [];

function payRanks(realm: Realm, group: DuelGroup): void {
  group.isPaid = true;
  for (const end of endings) end(realm, group);
  const on = { realm, sid: group.id };
  payByRank(on, GUILD_BATTLE_PERSONAL, ELogId.MAIL_GUILD_BATTLE_PERSONAL);
  payByRank(on, GUILD_BATTLE, ELogId.MAIL_GUILD_BATTLE);
}

/**
 * The group's duels, after its stand-ins have done what was due. Nobody is paid for a week in which no player looked at
 * them, because only stand-ins have fought.
 */
export function duelsOf({ realm, sid }: Pick<Player, 'realm' | 'sid'>): Readonly<DuelGroup> {
  const first = groupOf(sid)[0]!;
  const name = `duels-${first}` as const;
  const turn = turnIn(realm, sid);
  const { rewardTs, startTs } = duelTimes(turn);
  const saved = realm.view(name) as Readonly<DuelGroup> | undefined;
  const isPayDue = saved && !saved.isPaid && realm.now() >= saved.rewardTs;
  if (saved?.round === turn.round && !isBehind(realm, saved) && !isPayDue) return saved;
  realm.transact(() => {
    const livedHour = hourOf(startTs) - 1;
    const fresh: DuelGroup = { id: first, livedHour, round: turn.round, rewardTs, isPaid: false, attacks: [] };
    const group = realm.record(name, fresh);
    if (isPayDue) {
      liveOn(realm, group, [attackOthers], saved.rewardTs);
      payRanks(realm, group);
    }
    if (group.round !== turn.round) {
      for (const board of [GUILD_BATTLE_PERSONAL, GUILD_BATTLE]) clearRanking({ realm, sid: first }, board);
      Object.assign(group, fresh);
    }
    liveOn(realm, group, [attackOthers]);
  });
  return realm.view(name)!;
}
