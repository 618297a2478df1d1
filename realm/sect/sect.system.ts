import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EPointKey } from '@/shell/points/pointKeys';
import { EStatusCode } from '@/core/constants/statusCode';
import { ZongMenProto } from '@/sect/sectEvents';
import { EJmSqStatus, EJmZhiWeiId } from '@/sect/sectTypes';
import { EChatType } from '@/social/chat/chatTypes';
import { creditCultivation } from '../growth/cultivation.system';
import { isScreenOpen } from '../modes/trials/trials';
import { vipLvOf } from '../recharge/vip.system';
import { hourOf } from '../server/life';
import { pay } from '../server/goods';
import type { Player } from '../server/player';
import { isReached } from '../server/points';
import { spellingsOf } from '../server/standInNames';
import { refuse, system } from '../server/system';
import { coreDeeds } from './coreDeeds';
import { talk } from './talk';
import { countsIn } from './sectCounts';
import { flawOfSectName } from './sectNames';
import { appliedTo, found, savedSect, sectIdOf, sectsOn } from './sectRecords';
import {
  admit,
  applyTo,
  leaveSect,
  levelOf,
  obstacleOf,
  passOnLeadership,
  playersIn,
  sectById,
  sectOf,
  withdraw,
  writeSectLog,
} from './sects';
import { dataSetOf, detailOf, membersOf, selfOf } from './sectViews';

const PAGE = 100;

const SECT_POINTS = [
  EPointKey.JM_JI_SI_PUBLIC,
  EPointKey.JM_EXC_PUBLIC,
  EPointKey.JM_ACTIVITY_PUBLIC,
  EPointKey.JM_LV,
] as const;
const sectPoint = (key: (typeof SECT_POINTS)[number]) => (player: Player) => {
  const sect = savedSect(player.realm, sectIdOf(player));
  return sect ? countsIn(player.realm, sect)[key] : 0;
};

/** The sects of a server that can be found, the strongest first. */
const listOf = ({ realm, sid }: Player) =>
  sectsOn(realm, sid)
    .ids.map((id) => detailOf(realm, sectById(realm, id)!))
    .sort((a, b) => b.ce! - a.ce!);

/** Lets the stand-ins act in the player's sect, or in those that have the player's application. */
function wake(player: Player): void {
  const own = sectIdOf(player);
  for (const id of own ? [own] : appliedTo(player)) sectById(player.realm, id);
}

export default system({
  sectDeeds: [...coreDeeds, talk],
  pointReaders: Object.fromEntries(SECT_POINTS.map((key) => [key, sectPoint(key)])),
  start: () => ({ sectLeaveTs: 0 }),
  records: () => ({ sects: {} }),

  /** News of the sect arrive also while the player is elsewhere. */
  hourlyVisit(player) {
    if (player.realm.view('sects')[player.sid]) wake(player);
  },

  newDay(player) {
    // Whatever counts by the day begins again, and the client merges what it gets.
    const sect = savedSect(player.realm, sectIdOf(player));
    if (sect) player.notify({ jm: { selfDetail: selfOf(player), jmPoint: countsIn(player.realm, sect) } });
  },

  onDeleted(player) {
    withdraw(player);
    passOnLeadership(player);
    leaveSect(player);
  },

  chatRooms: {
    [EChatType.JM]: (player) => {
      const sect = savedSect(player.realm, sectIdOf(player));
      return sect && { id: sect.id, members: playersIn(player.realm, sect) };
    },
  },

  profileReaders: {
    jmName: (player) => savedSect(player.realm, sectIdOf(player))?.name,
  },

  bonusReaders: {
    jm: (player) => {
      const sect = savedSect(player.realm, sectIdOf(player));
      return sect && { lv: levelOf(sect) };
    },
  },

  routes: {
    [ZongMenProto.GET_INFO](player) {
      wake(player);
      return dataSetOf(player);
    },

    [ZongMenProto.CREATE](player, { name = '', icon = 0 }) {
      const { realm, sid, uid } = player;
      const { createSpend, createVipLevel } = gxls.getter.getJmConfig();
      const logo = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_LOGO, icon);
      if (!logo) return refuse(EStatusCode.INVALID_PARAM);
      const isOpen = isScreenOpen(player, 'lyZMMain') && isReached(player, logo.point ?? 0, logo.para ?? 0);
      if (!isOpen || vipLvOf(player) < createVipLevel) return refuse(EStatusCode.CONDITION_NOT_MET);
      const flaw = obstacleOf(player) ?? flawOfSectName(realm, sid, name.trim());
      if (flaw) return refuse(flaw);
      const refusal = pay(player, createSpend);
      if (refusal) return refusal;
      withdraw(player);
      creditCultivation(player);
      const sect = found(realm, {
        id: realm.nextId('sect'),
        sid,
        icon,
        name: name.trim(),
        members: { [uid]: { zhiWeiId: EJmZhiWeiId.MENG_ZHU, buildValue: 0, joinTs: realm.now() } },
        livedHour: hourOf(realm.now()),
      });
      for (const hook of realm.hooks('onSectJoined')) hook(player, sect);
      writeSectLog(realm, sect, ELogId.SECT_FOUNDED, [player.view.name]);
      return dataSetOf(player);
    },

    [ZongMenProto.APPLY](player, { id = 0 }) {
      const sect = sectById(player.realm, id);
      if (!sect || sect.sid !== player.sid) return refuse(EStatusCode.INVALID_PARAM);
      if (!isScreenOpen(player, 'lyZMMain')) return refuse(EStatusCode.NOT_OPEN);
      if (sect.sqStatus === EJmSqStatus.FORBID || player.view.userInfo.lv < sect.sqLv)
        return refuse(EStatusCode.SECT_CLOSED);
      const isJoined = sect.sqStatus === EJmSqStatus.FREE;
      const flaw = isJoined ? admit(player, id) : applyTo(player, id);
      return flaw ? refuse(flaw) : { isJoined };
    },

    [ZongMenProto.GET_JMLIST]: (player, { page = 1, pageSize = PAGE }) => {
      const size = Math.max(1, Math.min(PAGE, Math.trunc(pageSize)));
      const from = size * Math.max(0, Math.trunc(page) - 1);
      return { jmDetails: listOf(player).slice(from, from + size) };
    },

    [ZongMenProto.SEARCH](player, { name = '' }) {
      const wanted = name.trim().toLowerCase();
      if (!wanted) return refuse(EStatusCode.INVALID_PARAM);
      const found = listOf(player).filter((each) =>
        spellingsOf(each.name!).some((one) => one.toLowerCase().includes(wanted)),
      );
      return { jmDetails: found };
    },

    [ZongMenProto.GET_MEMBERS](player, { id }) {
      const sect = id ? sectById(player.realm, id) : sectOf(player);
      return sect ? { list: membersOf(player.realm, sect) } : refuse(EStatusCode.NO_SECT);
    },

    [ZongMenProto.GET_JMINFO_BY_JMID]({ realm }, { id = 0 }) {
      const sect = sectById(realm, id);
      return sect ? { jmDetail: detailOf(realm, sect) } : refuse(EStatusCode.INVALID_PARAM);
    },
  },
});
