// The week's duels in a group of servers: who attacks whom, and the scores.
import { duelTimes, EGuildFightState, phaseAt } from '@/sect/duel/duelRules';
import { turnAt, turnBefore, turnRowOf, type Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import type { PhaseSpan } from '@/core/time/rounds';
import { groupOf } from '../../server/gameServers';
import type { Deed, LivingGroup } from '../../server/life';
import { winsByPower } from '../../modes/arena/rivalry';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { diligenceOf } from '../../server/standIns';
import { SharedRound } from '../../server/sharedRounds';
import { clearRanking, placeOf, setScore, standingsOf } from '../../social/rankings';
import { savedSect, type Sect, sectIdOf, sectsAround } from '../sectRecords';
import { playersIn } from '../sects';
import { charactersIn, powerOf } from '../sectViews';

export const KEY = 'guildBattle';
const { GUILD_BATTLE, GUILD_BATTLE_PERSONAL } = ERankingType;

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
  /** The latest last. */
  attacks: Attack[];
  /** The most that each sect has had in this week. Its goals stay reached when it loses points again. */
  best?: Record<number, number>;
  /** By uid, what a sect had reached when a player joined it. */
  before?: Record<string, number>;
}

declare module '../../server/system' {
  interface SharedRecords {
    [name: `duels-${number}`]: DuelGroup;
  }
}

const turnIn = (now: number, openTs: number): Turn => turnAt(turnRowOf(KEY)!, now, openTs);

/** The night before a week belongs to the last one, whose ranking can still be seen. */
function spanAt(now: number, openTs: number): PhaseSpan<'ready' | 'fight' | 'reward' | 'rest'> {
  const turn = turnIn(now, openTs);
  const { round } = turn;
  const { startTs, readyTs, rewardTs, endTs } = duelTimes(turn);
  const last = now < startTs ? turnBefore(turnRowOf(KEY)!, now, openTs) : undefined;
  if (last) return { round: last.round, phase: 'rest', startTs: last.endTs, endTs: startTs };
  if (now < startTs) return { round: 0, phase: 'before', startTs: 0, endTs: startTs };
  if (now < readyTs) return { round, phase: 'ready', startTs, endTs: readyTs };
  if (now < rewardTs) return { round, phase: 'fight', startTs: readyTs, endTs: rewardTs };
  return { round, phase: 'reward', startTs: rewardTs, endTs };
}

export const duels = new SharedRound<DuelGroup, 'ready' | 'fight' | 'reward' | 'rest'>({
  savedAt: (id) => [`duels-${id}`],
  spanAt,
  crossServer: true,
  begin(on, { round }) {
    for (const board of [GUILD_BATTLE_PERSONAL, GUILD_BATTLE]) clearRanking(on, board);
    return { round, attacks: [] };
  },
});

export const roundOf = (player: Player): number => duels.spanOf(player).round;

export const phaseOf = ({ realm, sid }: Player): EGuildFightState =>
  phaseAt(duelTimes(turnIn(realm.now(), realm.openTs(groupOf(sid)[0]!))), realm.now(), false);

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
export function addAttack(attacker: Player, to: number, count: number, score: number): number {
  const { realm, uid } = attacker;
  const lost = gxls.getter.calcBattleTotalScore(score).loseScore;
  const victim = charactersIn(realm, savedSect(realm, to)!)[0];
  if (victim && lost) setScore(victim, GUILD_BATTLE, (before) => Math.max(0, before - lost));
  const group = duels.change(attacker);
  const { battleLogLimit } = gxls.getter.getGuildBattleParam();
  const attack = { ts: realm.now(), uid, from: sectIdOf(attacker), to, count, lost };
  group.attacks = [...group.attacks, attack].slice(-battleLogLimit);
  return lost;
}

export function addScore(player: Player, score: number): void {
  for (const board of [GUILD_BATTLE_PERSONAL, GUILD_BATTLE]) setScore(player, board, (before) => before + score);
  const group = player.realm.record(`duels-${groupOf(player.sid)[0]!}`);
  const sect = sectIdOf(player);
  group.best = { ...group.best, [sect]: Math.max(group.best?.[sect] ?? 0, placeOf(player, GUILD_BATTLE).score) };
}

const highestOf = (player: Player): number =>
  Math.max(placeOf(player, GUILD_BATTLE).score, duels.read(player).best?.[sectIdOf(player)] ?? 0);

/** The sect's highest score of the week; 0 for a newcomer until the sect exceeds what it had reached without him. */
export function bestOf(player: Player): number {
  const highest = highestOf(player);
  return highest > (duels.read(player).before?.[player.uid] ?? 0) ? highest : 0;
}

export function noteNewcomer(player: Player): void {
  const group = duels.change(player);
  group.before = { ...group.before, [player.uid]: highestOf(player) };
}

const FIRST_HOUR = 8;
/** The share of the attacks that goes to the sect in front, if it isn't far too strong. */
const ON_LEADER = 0.45;

/**
 * Stand-ins set out against other sects. The most diligent ones have as many runs a day as a player has free matches. Only
 * players begin a fight with the sect of other players.
 */
export const attackOthers: Deed<DuelGroup> = (realm, { id }, { hour, draw }) => {
  const on = { realm, sid: id };
  if (hour < FIRST_HOUR || duels.spanOf(on).phase !== 'fight') return;
  const freeRuns = (24 * 60) / gxls.getter.getGuildBattleParam().battleMatchTime;
  const leader = Number(standingsOf(on, GUILD_BATTLE)[0]?.id);
  for (const sect of sectsAround(realm, id).map((each) => savedSect(realm, each)!)) {
    const eager = charactersIn(realm, sect).filter(
      ({ standIn }) => standIn && draw() * (24 - FIRST_HOUR) < freeRuns * diligenceOf(standIn),
    );
    if (!eager.length) continue;
    const isPlayed = playersIn(realm, sect).length > 0;
    const rivals = rivalsOf(realm, sect).filter((rival) => !isPlayed || !playersIn(realm, rival).length);
    for (const attacker of eager) {
      const first = draw() < ON_LEADER ? rivals.find((rival) => rival.id === leader) : undefined;
      const target = first ?? rivals[Math.floor(draw() * Math.min(rivals.length, 4))];
      if (!target) continue;
      const beaten = charactersIn(realm, target).filter((member) => winsByPower(attacker, member, draw())).length;
      let score = 0;
      for (let win = 1; win <= beaten; win++) score += gxls.getter.calcBattleScore(win, attacker.standIn!.lv);
      addScore(attacker, score);
      addAttack(attacker, target.id, beaten, score);
    }
  }
};
