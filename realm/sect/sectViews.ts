// What clients are shown of sects and their members.
import { gxls } from '@/config/gxls';
import '@/sect/jmAccessor';
import { isZMHasPermission } from '@/sect/sectHelpers';
import type { SectApplication, SectDetail, SectMember, SectPush, SectSelf } from '@/sect/sectTypes';
import { EJmZhiWeiId } from '@/sect/sectTypes';
import { briefOf, briefPowerOf } from '../player/brief';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { appliedTo, savedSect, type Sect, sectIdOf, sectsOn } from './sectRecords';
import { countsIn } from './sectCounts';

declare module '../server/system' {
  interface Lists {
    /**
     * The parts of the player's own record in the sect, such as the sacrifices made today. Without a sect only those are
     * sent that return something. Counts of the day need no reset: at midnight every part is sent again.
     */
    selfReaders: {
      [Field in Exclude<keyof SectSelf, 'zhiWeiId' | 'leaveTs' | 'applied'>]?: (
        player: Player,
        sect: Readonly<Sect> | undefined,
      ) => SectSelf[Field];
    };
  }
}

/** The sect's part in the war, from the system that keeps it. */
export const warReader: { read?: (player: Player) => SectPush['war'] } = {};

export function selfOf(player: Player): SectSelf {
  const sect = savedSect(player.realm, sectIdOf(player));
  const parts = Object.entries(player.realm.lists.selfReaders).map(([field, read]) => [field, read(player, sect)]);
  return {
    ...Object.fromEntries(parts.filter(([, value]) => value !== undefined)),
    zhiWeiId: sect?.members[player.uid]?.zhiWeiId ?? 0,
    leaveTs: player.view.sectLeaveTs,
    applied: appliedTo(player),
  };
}

export const charactersIn = (realm: Realm, { members }: Readonly<Sect>) =>
  Object.keys(members).flatMap((uid) => realm.character(uid) ?? []);

const leaderOf = ({ members }: Readonly<Sect>): string =>
  Object.keys(members).find((uid) => members[uid]!.zhiWeiId === EJmZhiWeiId.MENG_ZHU) ?? '';

export const powerOf = (realm: Realm, sect: Readonly<Sect>): number =>
  charactersIn(realm, sect).reduce((sum, member) => sum + briefPowerOf(member), 0);

/** The fields that change with a sect's members. */
export function sizeOf(realm: Realm, sect: Readonly<Sect>): SectDetail {
  const mengZhu = leaderOf(sect);
  const leader = realm.character(mengZhu);
  return {
    memberNum: Object.keys(sect.members).length,
    ce: powerOf(realm, sect),
    mengZhu,
    mengZhuName: leader && briefOf(leader).name,
  };
}

export function detailOf(realm: Realm, sect: Readonly<Sect>): SectDetail {
  const { id, sid, name, icon, buildValue, sqLv, sqStatus, declaration, announcement } = sect;
  const lv = gxls.getter.getJmLvByExp(buildValue);
  return { id, sid, name, icon, lv, buildValue, sqLv, sqStatus, declaration, announcement, ...sizeOf(realm, sect) };
}

/** The member who has built most, and the sect's place on its server. */
function showcaseOf(realm: Realm, sect: Readonly<Sect>): SectDetail['gxShow'] {
  const [uid, seat] = Object.entries(sect.members).sort(([, a], [, b]) => b.buildValue - a.buildValue)[0]!;
  const others = sectsOn(realm, sect.sid).ids.map((id) => savedSect(realm, id)!);
  return {
    userInfo: briefOf(realm.character(uid)!),
    buildValue: seat.buildValue,
    jmBuildValue: sect.buildValue,
    jmRank: 1 + others.filter(({ buildValue }) => buildValue > sect.buildValue).length,
  };
}

export const applicationsOf = (realm: Realm, { applications }: Readonly<Sect>): SectApplication[] =>
  applications.flatMap(({ uid, ts }) => {
    const applicant = realm.character(uid);
    return applicant ? [{ userInfo: briefOf(applicant), ts }] : [];
  });

export const membersOf = (realm: Realm, sect: Readonly<Sect>): SectMember[] =>
  charactersIn(realm, sect).map((member) => {
    const { uid, name, lv, icon, headIconFrame, ce, isOnline, logoutTs, title } = briefOf(member);
    const { zhiWeiId, buildValue } = sect.members[member.uid]!;
    return { uid, name, lv, icon, headIconFrame, ce, isOnline, logoutTs, title, zhiWeiId, buildValue };
  });

/** All that the client's sect manager holds. */
export function dataSetOf(player: Player): Omit<SectPush, 'bargain'> {
  const { realm, uid } = player;
  const sect = savedSect(realm, sectIdOf(player));
  const selfDetail = selfOf(player);
  if (!sect) return { jmDetail: { id: 0 }, selfDetail };
  return {
    jmDetail: { ...detailOf(realm, sect), gxShow: showcaseOf(realm, sect) },
    selfDetail,
    jmPoint: countsIn(realm, sect),
    war: warReader.read?.(player),
    ...(isZMHasPermission(sect.members[uid]?.zhiWeiId, 'sq') && { sqList: applicationsOf(realm, sect) }),
  };
}
