// How the stand-ins of a sect take people in, make room for them and appoint them.
import { DAY_MS } from '@/core/time/days';
import { EJmSqStatus, EJmZhiWeiId } from '@/sect/sectTypes';
import type { Hour } from '../server/life';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { savedSect, type Sect, sectIdOf } from './sectRecords';
import { admit, appoint, applyTo, levelRowOf, makeRoom, playersIn, withdraw } from './sects';

const { FU_MENG_ZHU, HU_FA, MEMBER, MENG_ZHU } = EJmZhiWeiId;

/** What a member must have built, and for how long he must have been one, before a stand-in appoints him. */
const CAREER = [
  { position: HU_FA, days: 2, built: 40 },
  { position: FU_MENG_ZHU, days: 5, built: 150 },
] as const;
/** A new sect gets a member an hour until it has these many. */
const FIRST_MEMBERS = 5;
/** Later somebody applies every sixteen hours or so. */
const APPLICATION_CHANCE = 1 / 16;
/** Realm sects don't shrink below this size. */
const LEAST_MEMBERS = 3;

const sizeOf = ({ members }: Sect): number => Object.keys(members).length;

const isLedByStandIn = (realm: Realm, { members }: Sect): boolean =>
  Object.entries(members).some(([uid, { zhiWeiId }]) => zhiWeiId === MENG_ZHU && realm.character(uid)?.standIn);

function answerApplications(realm: Realm, sect: Sect, { ts }: Hour): void {
  if (!isLedByStandIn(realm, sect)) return;
  for (const { uid } of sect.applications.slice()) {
    const applicant = realm.character(uid);
    if (applicant && admit(applicant, sect.id, ts)) withdraw(applicant, [sect.id]);
  }
}

/**
 * A stand-in who might join the sect and has the level that it asks for: one without a sect, or else a member whom a realm
 * sect can spare. When several players have founded sects, the last ones get theirs from the larger of these.
 */
export function memberToSpare(realm: Realm, sect: Sect, draw = () => 0.5): Player | undefined {
  const { id, sid, sqLv, applications } = sect;
  const standIns = realm
    .standInsOf(sid)
    .filter(({ uid, standIn }) => standIn!.lv >= sqLv && !applications.some((each) => each.uid === uid));
  const spareIn = (isSpare: (other: Sect, size: number) => boolean) =>
    standIns.filter((each) => {
      const other = savedSect(realm, sectIdOf(each));
      const isMember = other && other.id !== id && other.members[each.uid]!.zhiWeiId === MEMBER;
      return isMember && isSpare(other, sizeOf(other));
    });
  const sources = [
    () => standIns.filter((each) => !sectIdOf(each)),
    () => spareIn((other, size) => size > LEAST_MEMBERS && isLedByStandIn(realm, other)),
    () => (sizeOf(sect) < FIRST_MEMBERS ? spareIn((_other, size) => size > FIRST_MEMBERS) : []),
  ];
  for (const source of sources) {
    const candidates = source();
    if (candidates.length) return candidates[Math.floor(draw() * candidates.length)];
  }
  return undefined;
}

function leaveRoomForPlayers(realm: Realm, sect: Sect): void {
  if (playersIn(realm, sect).length) makeRoom(realm, sect);
}

/** Sects that players lead attract stand-ins, who join or apply as the sect's terms say. The last place is for a player. */
function applyToPlayers(realm: Realm, sect: Sect, { ts, draw }: Hour): void {
  if (isLedByStandIn(realm, sect) || sect.sqStatus === EJmSqStatus.FORBID) return;
  if (sizeOf(sect) + 1 >= (levelRowOf(sect).peopleNum ?? 0)) return;
  const isNew = sizeOf(sect) + sect.applications.length < FIRST_MEMBERS;
  if (!isNew && draw() > APPLICATION_CHANCE) return;
  const applicant = memberToSpare(realm, sect, draw);
  if (!applicant) return;
  if (sect.sqStatus === EJmSqStatus.FREE) admit(applicant, sect.id, ts);
  else applyTo(applicant, sect.id);
}

/** A leader among the stand-ins appoints players who have done something for the sect. */
function appointPlayers(realm: Realm, sect: Sect, { ts }: Hour): void {
  if (!isLedByStandIn(realm, sect)) return;
  const { helperMax = 0, eliteMax = 0 } = levelRowOf(sect);
  for (const player of playersIn(realm, sect)) {
    const seat = sect.members[player.uid]!;
    const next = CAREER.findLast(
      ({ position, days, built }) =>
        position < seat.zhiWeiId && seat.buildValue >= built && ts >= seat.joinTs + days * DAY_MS,
    );
    if (!next) continue;
    const holders = Object.entries(sect.members).filter(([, { zhiWeiId }]) => zhiWeiId === next.position);
    if (holders.length >= (next.position === FU_MENG_ZHU ? helperMax : eliteMax)) {
      // A stand-in makes room.
      const [uid] = holders.find(([each]) => realm.character(each)?.standIn) ?? [];
      if (!uid) continue;
      sect.members[uid]!.zhiWeiId = MEMBER;
    }
    appoint(player, next.position, ts);
  }
}

export const coreDeeds = [answerApplications, leaveRoomForPlayers, applyToPlayers, appointPlayers];
