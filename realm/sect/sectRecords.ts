// The saved sects, and which of them each character belongs to.
import { EJmSqStatus, EJmZhiWeiId, type SectPoints } from '@/sect/sectTypes';
import { daysBetween, HOUR_MS } from '@/core/time/days';
import { groupOf } from '../server/gameServers';
import { hourOf, type LivingGroup } from '../server/life';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { standInSectName, standInSectNotice } from '../server/standInNames';
import { standInsOf } from '../server/standIns';

export interface Seat {
  zhiWeiId: EJmZhiWeiId;
  /** What this member has built. */
  buildValue: number;
  joinTs: number;
}

/**
 * A sect. A system may add small optional fields by declaration merging. Whatever grows, such as a log, gets a record of
 * its own, because each change writes this one whole.
 */
export interface Sect extends LivingGroup {
  sid: number;
  name: string;
  icon: number;
  /** All that its members have built. The level follows from it. */
  buildValue: number;
  sqLv: number;
  sqStatus: EJmSqStatus;
  declaration: string;
  announcement: string;
  /** By uid. */
  members: Record<string, Seat>;
  /** The latest last. */
  applications: { uid: string; ts: number }[];
  /** The members' common counts, and the Monday on which they began. */
  counts: { weekTs: number } & SectPoints;
}

declare module '../server/system' {
  interface SharedRecords {
    [name: `sect-${number}`]: Sect;
    /** By server: the ids of its sects, and each member's sect. */
    sects: Record<number, { ids: number[]; of: Record<string, number> }>;
  }
}

/**
 * The level that each of the realm's sects asks for, the weakest first. Newcomers start in the weaker ones, so that their
 * sect has others above it.
 */
const TERMS = [1, 1, 30, 45, 60];
const REALM_SECTS = TERMS.length;
/** Every sixth stand-in has no sect, and joins those that players found. */
const isFree = ({ standIn }: { standIn: { index: number } }) => standIn.index % 6 === 2;
/** How many hours a new sect has lived when it is first seen. */
const EARLIER_HOURS = 36;
const OLDEST_DAYS = 200;
/** What a realm's sect builds in a day. */
const BUILT_A_DAY = 400;

const POSTS = [EJmZhiWeiId.MENG_ZHU, EJmZhiWeiId.FU_MENG_ZHU, EJmZhiWeiId.HU_FA];

type NewSect = Pick<Sect, 'id' | 'sid' | 'name' | 'icon' | 'members' | 'livedHour'> & Partial<Sect>;

/** Saves a new sect with its members. It has built nothing and is open to all, unless its record says otherwise. */
export function found(realm: Realm, sect: NewSect): Sect {
  const { id, sid, members } = sect;
  const server = realm.record('sects')[sid]!;
  server.ids.push(id);
  for (const uid of Object.keys(members)) server.of[uid] = id;
  return realm.record(`sect-${id}`, {
    buildValue: 0,
    sqLv: 1,
    sqStatus: EJmSqStatus.FREE,
    declaration: '',
    announcement: '',
    applications: [],
    counts: { weekTs: 0 },
    ...sect,
  });
}

/** Creates the sects of a server's stand-ins. Their strongest member leads. */
function seed(realm: Realm, sid: number): void {
  const seated = standInsOf(sid).filter((each) => !isFree(each));
  const age = Math.min(OLDEST_DAYS, daysBetween(realm.openTs(sid), realm.now()));
  realm.record('sects')[sid] = { ids: [], of: {} };
  const birthTs = Math.max(realm.openTs(sid), realm.now() - EARLIER_HOURS * HOUR_MS);
  for (let place = 0; place < REALM_SECTS; place++) {
    const id = realm.nextId('sect');
    const number = id - 1;
    const members = seated.filter((_, index) => index % REALM_SECTS === place).reverse();
    const buildValue = Math.round(age * BUILT_A_DAY * (0.7 + place * 0.15));
    found(realm, {
      id,
      sid,
      name: standInSectName(number),
      icon: 1 + (number % 6),
      buildValue,
      sqLv: TERMS[place]!,
      sqStatus: place % 2 ? EJmSqStatus.SHEN_HE : EJmSqStatus.FREE,
      declaration: standInSectNotice(number),
      announcement: standInSectNotice(number + 3),
      members: Object.fromEntries(
        members.map(({ uid }, rank) => [
          uid,
          {
            zhiWeiId: POSTS[rank] ?? EJmZhiWeiId.MEMBER,
            buildValue: Math.round((buildValue * (members.length - rank)) / 15),
            joinTs: birthTs,
          },
        ]),
      ),
      livedHour: hourOf(birthTs),
    });
  }
}

/** The sects of a server. They are created when somebody first asks for them. */
export function sectsOn(realm: Realm, sid: number): Readonly<{ ids: readonly number[]; of: Record<string, number> }> {
  if (!realm.view('sects')[sid]) realm.transact(() => seed(realm, sid));
  return realm.view('sects')[sid]!;
}

export const sectIdOf = ({ realm, sid, uid }: Player): number => sectsOn(realm, sid).of[uid] ?? 0;

/** The sects that have the character's application. */
export const appliedTo = ({ realm, sid, uid }: Player): number[] =>
  sectsOn(realm, sid).ids.filter((id) => savedSect(realm, id)!.applications.some((each) => each.uid === uid));

/** A sect as it was last saved, for its name or crest. `sectOf` and `sectById` let its stand-ins act first. */
export function savedSect(realm: Realm, id: number): Readonly<Sect> | undefined {
  const sect = realm.view(`sect-${id}`) as Readonly<Sect> | undefined;
  // The record of a dissolved sect remains.
  return sect && Object.keys(sect.members).length ? sect : undefined;
}

/** The ids of all sects that play cross-server modes with this server's. */
export const sectsAround = (realm: Realm, sid: number): number[] =>
  groupOf(sid).flatMap((each) => sectsOn(realm, each).ids);
