// What handlers need of sects: reading one, changing it, and joining, building and leaving.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { getWeekStartTime } from '@/core/time/days';
import '@/sect/jmAccessor';
import { freeFromTs, isZMHasPermission } from '@/sect/sectHelpers';
import type { SectLevelRow, SectRight } from '@/sect/sectRows';
import { EJmZhiWeiId, type SectPoints, type SectPush } from '@/sect/sectTypes';
import type { EPointKey } from '@/shell/points/pointKeys';
import { EChatType } from '@/social/chat/chatTypes';
import { creditCultivation } from '../growth/cultivation.system';
import { type Deed, isBehind, liveOn } from '../server/life';
import type { Player } from '../server/player';
import { announcePoint } from '../server/points';
import type { Realm } from '../server/realm';
import { type Refusal, refuse } from '../server/system';
import { postSystemLine, type Room } from '../social/announcements.system';
import { sendMail } from '../social/mail.system';
import { countsIn } from './sectCounts';
import { appliedTo, savedSect, type Seat, type Sect, sectIdOf } from './sectRecords';
import { applicationsOf, dataSetOf, detailOf, sizeOf } from './sectViews';
import { briefOf, nameOf } from '../player/brief';

export { nameOf };

declare module '../server/system' {
  interface Hooks {
    /** Runs when somebody joins or founds a sect. */
    onSectJoined(player: Player, sect: Readonly<Sect>): void;
    /** Settles with a member who leaves. */
    onSectLeft(player: Player, sect: Readonly<Sect>): void;
    /**
     * What a sect's stand-ins do by themselves in an hour. Deeds change the record that they get, and log with the hour's
     * time.
     */
    sectDeeds: Deed<Sect>;
  }
  interface PlayerRecord {
    /** When the player last left a sect. */
    sectLeaveTs: number;
  }
}

// --- Reading

/** A sect, after its stand-ins have done what was due. */
export function sectById(realm: Realm, id: number): Readonly<Sect> | undefined {
  const sect = savedSect(realm, id);
  if (!sect || !isBehind(realm, sect)) return sect;
  realm.transact(() => {
    const living = realm.record(`sect-${id}`);
    liveOn(realm, living, realm.hooks('sectDeeds'));
    // The common counts of the last hours may belong to a week that is over by now.
    tellMembers(realm, living, { jmDetail: detailOf(realm, living), jmPoint: countsIn(realm, living) });
  });
  return savedSect(realm, id);
}

/** The player's sect. */
export const sectOf = (player: Player): Readonly<Sect> | undefined => sectById(player.realm, sectIdOf(player));

export const levelOf = ({ buildValue }: Pick<Sect, 'buildValue'>): number => gxls.getter.getJmLvByExp(buildValue);

export const levelRowOf = (sect: Pick<Sect, 'buildValue'>): SectLevelRow =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_BASE, levelOf(sect))!;

/** The members that real people play. */
export const playersIn = (realm: Realm, sect: Pick<Sect, 'members'>): Player[] =>
  Object.keys(sect.members).flatMap((uid) => realm.players.get(uid) ?? []);

/** The members that nobody plays. */
export const standInsIn = (realm: Realm, { members }: Pick<Sect, 'members'>): Player[] =>
  Object.keys(members).flatMap((uid) => {
    const member = realm.character(uid);
    return member?.standIn ? [member] : [];
  });

export const seatOf = ({ uid }: Player, sect: Readonly<Sect> | undefined): Readonly<Seat> | undefined =>
  sect?.members[uid];

/** The player's sect if the player's position has the right, or a refusal. */
export function sectWithRight(player: Player, right: SectRight): Readonly<Sect> | Refusal {
  const sect = sectOf(player);
  if (!sect) return refuse(EStatusCode.NO_SECT);
  return isZMHasPermission(seatOf(player, sect)?.zhiWeiId, right) ? sect : refuse(EStatusCode.SECT_NO_RIGHT);
}

// --- Changing

/** Sends a change to the members who are online. */
export function tellMembers(realm: Realm, sect: Pick<Sect, 'members'>, { bargain, ...push }: SectPush): void {
  for (const player of playersIn(realm, sect)) {
    if (Object.keys(push).length) player.notify({ jm: push });
    // Two members' bargains must not be merged into one push.
    if (bargain) player.push(ERoute.NOTIFY_JM, { bargain });
  }
}

/** Changes a sect. Whatever the function returns is sent to the members who are online. */
export function changeSect(realm: Realm, id: number, change: (sect: Sect) => SectPush | void): void {
  if (!sectById(realm, id)) return;
  const sect = realm.record(`sect-${id}`);
  const push = change(sect);
  if (push) tellMembers(realm, sect, push);
}

const sectRoom = (realm: Realm, sect: Readonly<Sect>): Room => ({
  type: EChatType.JM_SYS,
  id: sect.id,
  members: playersIn(realm, sect),
});

/** Adds a line to the sect's log, which is its system channel. Parameters name the placeholders of the TXT_LOG row. */
export const writeSectLog = (
  realm: Realm,
  sect: Readonly<Sect>,
  log: number,
  params: readonly (string | number)[] = [],
  ts?: number,
): void => postSystemLine(realm, sectRoom(realm, sect), log, params, ts);

/** Adds to what a member and the sect have built. A higher level lets all members cultivate faster. */
export function build(realm: Realm, sect: Sect, uid: string, num: number): void {
  const before = levelOf(sect);
  const after = levelOf({ buildValue: sect.buildValue + num });
  if (after > before) for (const player of playersIn(realm, sect)) creditCultivation(player);
  sect.buildValue += num;
  const seat = sect.members[uid];
  if (seat) seat.buildValue += num;
  if (after > before) writeSectLog(realm, sect, ELogId.SECT_LEVEL, [after]);
}

/** Item 212: what a player builds goes to the sect and never into the bag. */
export function buildFor(player: Player, num: number): void {
  changeSect(player.realm, sectIdOf(player), (sect) => {
    build(player.realm, sect, player.uid, num);
    const lv = levelOf(sect);
    return { jmDetail: { buildValue: sect.buildValue, lv }, jmPoint: { jmLv: lv } };
  });
}

/** Counts something that a member has done for all. */
export function countForSect(realm: Realm, sect: Sect, key: Exclude<keyof SectPoints, 'jmLv'>, num = 1): void {
  const { jmLv: _level, ...counts } = countsIn(realm, sect);
  const value = counts[key] + num;
  sect.counts = { ...counts, [key]: value, weekTs: getWeekStartTime(realm.now()) };
  tellMembers(realm, sect, { jmPoint: { [key]: value } });
  for (const player of playersIn(realm, sect)) announcePoint(player, key satisfies EPointKey);
}

// --- Joining and leaving

/** Why the character can't belong to a new sect now or, if one is given, to that one. */
export function obstacleOf(player: Player, sect?: Readonly<Sect>): EStatusCode | undefined {
  if (sect && sect.sid !== player.sid) return EStatusCode.INVALID_PARAM;
  if (!player.standIn) {
    if (sectIdOf(player)) return EStatusCode.SECT_HAS_ONE;
    if (player.realm.now() < freeFromTs(player.view.sectLeaveTs)) return EStatusCode.SECT_WAIT;
  }
  const isFull = sect && Object.keys(sect.members).length >= (levelRowOf(sect).peopleNum ?? 0);
  return isFull ? EStatusCode.SECT_FULL : undefined;
}

/** Makes the character a member, or returns why that can't be. A stand-in leaves its former sect for it. */
export function admit(player: Player, id: number, ts = player.realm.now()): EStatusCode | undefined {
  const { realm, uid, sid, standIn } = player;
  const obstacle = obstacleOf(player, sectById(realm, id));
  if (obstacle) return obstacle;
  if (standIn) leaveSect(player);
  else creditCultivation(player);
  const sect = realm.record(`sect-${id}`);
  sect.members[uid] = { zhiWeiId: EJmZhiWeiId.MEMBER, buildValue: 0, joinTs: ts };
  realm.record('sects')[sid]!.of[uid] = id;
  for (const hook of realm.hooks('onSectJoined')) hook(player, sect);
  writeSectLog(realm, sect, ELogId.SECT_JOINED, [nameOf(player)], ts);
  // The answer may come at any hour, also between two logins.
  if (appliedTo(player).includes(id)) sendMail(player, ELogId.MAIL_SECT_ACCEPTED, [sect.name]);
  // The application ends in the push that brings the sect. By that the client knows that it was accepted.
  withdraw(player);
  if (!standIn) player.notify({ jm: dataSetOf(player) });
  tellMembers(realm, sect, { jmDetail: sizeOf(realm, sect) });
  if (!standIn) makeRoom(realm, sect);
  return undefined;
}

/**
 * Lets the least of the stand-ins go if a sect has no place left, so that the players' friends always find one. Their leader
 * stays.
 */
export function makeRoom(realm: Realm, sect: Readonly<Sect>): void {
  if (Object.keys(sect.members).length < (levelRowOf(sect).peopleNum ?? 0)) return;
  const seat = ({ uid }: Player) => sect.members[uid]!;
  const [leaver] = standInsIn(realm, sect)
    .filter((each) => seat(each).zhiWeiId !== EJmZhiWeiId.MENG_ZHU)
    .sort((a, b) => seat(b).zhiWeiId - seat(a).zhiWeiId || seat(a).buildValue - seat(b).buildValue);
  if (leaver) leaveSect(leaver);
}

/** Notes an application, and shows it to the officers who handle them. In a full list, a stand-in's gives way to a player's. */
export function applyTo(player: Player, id: number): EStatusCode | undefined {
  const { realm, uid } = player;
  const sect = sectById(realm, id)!;
  const obstacle = obstacleOf(player, sect);
  if (obstacle) return obstacle;
  if (sect.applications.some((each) => each.uid === uid)) return EStatusCode.SECT_APPLIED;
  if (sect.applications.length >= (levelRowOf(sect).applyMax ?? 0)) {
    const other = player.standIn ? undefined : sect.applications.find((each) => realm.character(each.uid)?.standIn);
    if (!other) return EStatusCode.SECT_APPLICATIONS_FULL;
    withdraw(realm.character(other.uid)!, [id]);
  }
  const ts = realm.now();
  realm.record(`sect-${id}`).applications.push({ uid, ts });
  tellOfApplication(player, sect, { sqList: [{ userInfo: briefOf(player), ts }] });
  return undefined;
}

/** Ends a character's applications: all of them, or one that was answered. */
export function withdraw(player: Player, ids = appliedTo(player)): void {
  const { realm, uid } = player;
  for (const id of ids) {
    const sect = realm.record(`sect-${id}`);
    sect.applications = sect.applications.filter((each) => each.uid !== uid);
    tellOfApplication(player, sect, { answered: [uid] });
  }
}

/** An application, and its end, are news for the officers who answer it and for the applicant. */
function tellOfApplication(applicant: Player, sect: Readonly<Sect>, push: SectPush): void {
  for (const officer of playersIn(applicant.realm, sect))
    if (isZMHasPermission(seatOf(officer, sect)?.zhiWeiId, 'sq')) officer.notify({ jm: push });
  if (!applicant.standIn) applicant.notify({ jm: { selfDetail: { applied: appliedTo(applicant) } } });
}

/** Ends a membership. The last one to leave dissolves the sect. */
export function leaveSect(player: Player): void {
  const { realm, uid, sid } = player;
  const id = sectIdOf(player);
  if (!id) return;
  if (!player.standIn) creditCultivation(player);
  const sect = realm.record(`sect-${id}`);
  for (const hook of realm.hooks('onSectLeft')) hook(player, sect);
  delete sect.members[uid];
  const server = realm.record('sects')[sid]!;
  delete server.of[uid];
  if (!Object.keys(sect.members).length) {
    server.ids = server.ids.filter((each) => each !== id);
    for (const each of sect.applications) {
      const applicant = realm.character(each.uid);
      if (applicant) withdraw(applicant, [id]);
    }
  } else {
    writeSectLog(realm, sect, ELogId.SECT_LEFT, [nameOf(player)]);
    tellMembers(realm, sect, { jmDetail: sizeOf(realm, sect) });
  }
}

/**
 * Lets somebody else lead before the leader goes: another player if there is one, and the highest of them. Of equals it is
 * the one who was there last, since the others may have stopped playing.
 */
export function passOnLeadership(player: Player): void {
  const { realm, uid } = player;
  const sect = sectOf(player);
  if (seatOf(player, sect)?.zhiWeiId !== EJmZhiWeiId.MENG_ZHU) return;
  const orderOf = (other: Player) => seatOf(other, sect)!.zhiWeiId + (other.standIn ? EJmZhiWeiId.MEMBER : 0);
  const [heir] = Object.keys(sect!.members)
    .flatMap((each) => (each !== uid && realm.character(each)) || [])
    .sort((a, b) => orderOf(a) - orderOf(b) || b.view.visits.lastTs - a.view.visits.lastTs);
  if (heir) appoint(heir, EJmZhiWeiId.MENG_ZHU);
}

/** Removes a member who hasn't asked for it, and who may join another sect at once. */
export function expel(player: Player): void {
  leaveSect(player);
  player.notify({ jm: { jmDetail: { id: 0 }, selfDetail: { zhiWeiId: 0, jiSiNum: 0 } } });
}

/** Gives a member a position, and tells everybody. */
export function appoint(player: Player, zhiWeiId: EJmZhiWeiId, ts = player.realm.now()): void {
  const { realm, uid } = player;
  const sect = realm.record(`sect-${sectIdOf(player)}`);
  sect.members[uid]!.zhiWeiId = zhiWeiId;
  writeSectLog(realm, sect, ELogId.SECT_APPOINTED, [nameOf(player), zhiWeiId], ts);
  const isOfficer = isZMHasPermission(zhiWeiId, 'sq');
  player.notify({ jm: { selfDetail: { zhiWeiId }, ...(isOfficer && { sqList: applicationsOf(realm, sect) }) } });
  tellMembers(realm, sect, { jmDetail: sizeOf(realm, sect) });
}
