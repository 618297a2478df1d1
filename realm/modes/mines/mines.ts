// The jade mines of a group of servers: who holds which slot, and what the slots yield.
import { getYfykAdd } from '@/battle/attributes/perks';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import { addDays, getDayStartTime } from '@/core/time/days';
import type { Stock } from '@/core/time/regeneration';
import type { MineKindRow } from '@/modes/mines/mineRows';
import {
  eventsOfKind,
  gatheringMs,
  isHugeSlot,
  mineDay,
  mineKind,
  mineKinds,
  sectBonus,
  worthOf,
  yieldOf,
} from '@/modes/mines/mineRules';
import { EYfykEventId, EYfykMineStatus, type SlotAddress } from '@/modes/mines/mineTypes';
import { nameOf } from '../../player/brief';
import { perksOf } from '../../recharge/rechargeData';
import { savedSect, type Sect, sectIdOf, sectsAround } from '../../sect/sectRecords';
import { drawFor, type LivingGroup } from '../../server/life';
import { writeGroupLog } from '../../server/logs';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { sendMail } from '../../social/mail.system';
import { clearRanking, setScore, standingsOf } from '../../social/rankings';

const { NONE, MONSTER, PLAY } = EYfykMineStatus;

export interface Slot {
  status: EYfykMineStatus;
  /** The holder, if it is a player or a stand-in. */
  uid?: string;
  /** The attacks that the holder has beaten off. */
  defence: number;
  /** When the holder took the slot, and when the present gathering began. */
  takenTs: number;
  sinceTs: number;
  /** What has been gathered until `countedTs`, in milliseconds at the plain pace. */
  gathered: number;
  countedTs: number;
}

export interface Mines extends LivingGroup {
  /** The week that the holdings belong to. */
  round: number;
  /** By kind, in the order of the slots' ids. It is empty after the week. */
  slots: Record<number, Slot[]>;
  scores: Record<string, number>;
}

declare module '../../server/system' {
  interface SharedRecords {
    /** By the first server of a group. */
    mines: Record<number, Mines>;
  }
  interface PlayerRecord {
    mines: {
      /** The highest kind in which the player has ever held a slot. */
      highest: number;
      /** When the player last lost a slot, until he has read of it; else 0. */
      attackTs: number;
      energy: Stock;
    };
  }
}

export const emptySlot = (status = NONE, ts = 0): Slot => ({
  status,
  defence: 0,
  takenTs: ts,
  sinceTs: ts,
  gathered: 0,
  countedTs: ts,
});

export const slotAt = ({ slots }: Readonly<Mines>, { ksId, kcId }: SlotAddress): Slot | undefined =>
  slots[ksId]?.[kcId - 1];

/** The slot that somebody holds. */
export function holdingOf({ slots }: Readonly<Mines>, uid: string): (SlotAddress & { slot: Slot }) | undefined {
  for (const [ksId, list] of Object.entries(slots)) {
    const index = list.findIndex((slot) => slot.uid === uid);
    if (index >= 0) return { ksId: Number(ksId), kcId: index + 1, slot: list[index]! };
  }
  return undefined;
}

// --- Yield

/** The sect that a kind favours on the day of `ts`, if it carries that event. */
export function favouredSect(
  realm: Realm,
  { id }: Readonly<Mines>,
  kind: MineKindRow,
  ts: number,
): Readonly<Sect> | undefined {
  if (!eventsOfKind(kind, ts).includes(EYfykEventId.JM)) return undefined;
  const dayTs = getDayStartTime(ts);
  const sects = sectsAround(realm, id)
    .flatMap((each) => savedSect(realm, each) ?? [])
    .filter(({ members }) => Object.values(members).some(({ joinTs }) => joinTs <= dayTs));
  // Each sect has its own luck, and one that was founded today has to wait, so that the choice stands all day.
  const luckOf = (sect: Readonly<Sect>) => drawFor(mineDay(ts) * 7919 + kind.id * 613 + sect.id * 104_729)();
  return sects.sort((a, b) => luckOf(b) - luckOf(a))[0];
}

/** How fast the holder gathers, compared to a plain slot. */
function paceOf(holder: Player, mines: Mines, kind: MineKindRow, kcId: number, ts: number): number {
  const { realm } = holder;
  const events = eventsOfKind(kind, ts);
  const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.YFYK_EVENT, id);
  const general = events
    .filter((event) => event !== EYfykEventId.JM)
    .reduce((sum, event) => sum + (rowOf(event)?.multiple ?? 0), 0);
  const sect = favouredSect(realm, mines, kind, ts);
  const isFavoured = !!sect && sectIdOf(holder) === sect.id;
  const mates = isFavoured ? mines.slots[kind.id]!.filter(({ uid }) => uid && sect.members[uid]).length : 0;
  const more = general + sectBonus(mates) + getYfykAdd(gxls.getter, perksOf(holder));
  const isHuge = isHugeSlot(kind, kcId, events.map((id) => ({ id }))); // prettier-ignore
  return (isHuge ? (kind.hugeMultiple ?? 10_000) / 10_000 : 1) * (1 + more / 10_000);
}

/** Counts what the players in a kind have gathered so far. Call it before anything changes that affects their pace. */
export function countGathered(realm: Realm, mines: Mines, ksId: number): void {
  const now = realm.now();
  mines.slots[ksId]?.forEach((slot, index) => {
    const holder = realm.players.get(slot.uid ?? '');
    if (!holder) return;
    const endTs = Math.min(now, slot.sinceTs + gatheringMs());
    // The pace is that of the day, and India's midnight doesn't fall on an hour of the stand-ins.
    for (let ts = slot.countedTs, nextTs; ts < endTs; ts = nextTs) {
      nextTs = Math.min(endTs, getDayStartTime(addDays(ts, 1)));
      slot.gathered += (nextTs - ts) * paceOf(holder, mines, mineKind(ksId)!, index + 1, ts);
    }
    slot.countedTs = Math.max(slot.countedTs, now);
  });
}

/** What the slot has gathered for its holder. */
export const gainOf = ({ ksId, slot }: { ksId: number; slot: Slot }) =>
  gxls.getter.addXlsGoods(yieldOf(mineKind(ksId)!, slot.gathered));

/** Everybody who holds a slot when the hour strikes gets the points that it is worth. */
export function scoreHour(realm: Realm, mines: Mines): void {
  for (const kind of mineKinds()) {
    const events = eventsOfKind(kind, realm.now()).map((id) => ({ id }));
    mines.slots[kind.id]?.forEach(({ uid }, index) => {
      if (uid) mines.scores[uid] = (mines.scores[uid] ?? 0) + worthOf(kind, isHugeSlot(kind, index + 1, events));
    });
  }
}

/** Brings the two rankings up to date. A sect has the points of its members, who may have come from another one. */
export function publishScores(realm: Realm, { id: sid, scores }: Readonly<Mines>): void {
  const sects = new Map<number, { member: Player; score: number }>();
  for (const [uid, score] of Object.entries(scores)) {
    const player = realm.character(uid);
    if (!player) continue;
    setScore(player, ERankingType.YFYK, score);
    const id = sectIdOf(player);
    if (id) sects.set(id, { member: player, score: (sects.get(id)?.score ?? 0) + score });
  }
  // All who earned the points of a listed sect have left it.
  if (standingsOf({ realm, sid }, ERankingType.YFYK_JM).some(({ id }) => !sects.has(Number(id))))
    clearRanking({ realm, sid }, ERankingType.YFYK_JM);
  for (const { member, score } of sects.values()) setScore(member, ERankingType.YFYK_JM, score);
}

// --- Taking and leaving

/** Ends a holding. What the slot has gathered for a player comes by mail. */
export function leaveSlot(realm: Realm, mines: Mines, uid: string): void {
  const held = holdingOf(mines, uid);
  if (!held) return;
  countGathered(realm, mines, held.ksId);
  const player = realm.players.get(uid);
  const goods = player ? gainOf(held) : [];
  if (player && goods.length) sendMail(player, ELogId.MAIL_YFYK_GAIN, [mineKind(held.ksId)!.level], goods);
  mines.slots[held.ksId]![held.kcId - 1] = emptySlot(NONE, realm.now());
}

/** Gives a slot to somebody, who leaves the former one for it. */
export function takeSlot(mines: Mines, taker: Player, { ksId, kcId }: SlotAddress): void {
  const { realm, uid, standIn } = taker;
  leaveSlot(realm, mines, uid);
  const before = mines.slots[ksId]![kcId - 1]!;
  if (before.uid) leaveSlot(realm, mines, before.uid);
  countGathered(realm, mines, ksId);
  mines.slots[ksId]![kcId - 1] = { ...emptySlot(PLAY, realm.now()), uid };
  if (!standIn) taker.data.mines.highest = Math.max(taker.view.mines.highest, ksId);
}

const reportsOf = ({ uid }: Player) => `mines-${uid}`;

/** What a player's report says about an attack on his slot. */
export interface AttackNote {
  isLost: boolean;
  uid: string;
}

/** Settles an attack on a held slot: it changes hands, or the guards get a mark. A player can read of both, and is told of a loss. */
export function settleAttack(mines: Mines, attacker: Player, target: SlotAddress, isWon: boolean): void {
  const { realm, uid, sid } = attacker;
  const slot = slotAt(mines, target)!;
  const holder = realm.players.get(slot.uid ?? '');
  if (isWon) takeSlot(mines, attacker, target);
  else slot.defence = Math.min(slot.defence + 1, gxls.getter.getYyzcBaseConfig().overwhelmedNum ?? 0);
  if (!holder) return;
  const params = [nameOf(attacker), sid, mineKind(target.ksId)!.level];
  const ext: AttackNote = { isLost: isWon, uid };
  writeGroupLog(realm, reportsOf(holder), { id: ELogId.LOG_YFYK_REVENGE, params, ext });
  if (!isWon) return;
  holder.data.mines.attackTs = realm.now();
  holder.push(ERoute.NOTIFY_LOG, { yfyk: { ts: realm.now() } });
}

export { MONSTER, NONE, PLAY, reportsOf };
