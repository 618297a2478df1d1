import { gxls } from '@/config/gxls';
import { hasForbiddenWord } from '@/config/lookups/sensitiveWords';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EditMaxLen } from '@/core/constants/texts';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import '@/sect/jmAccessor';
import { actionsOn, EMemberAction, positionOf } from '@/sect/members/memberRules';
import { ZongMenProto } from '@/sect/sectEvents';
import { isZMAdmini } from '@/sect/sectHelpers';
import { EJmSqStatus, EJmZhiWeiId, type SectDetail } from '@/sect/sectTypes';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { flawOfSectName } from '../sectNames';
import type { Sect } from '../sectRecords';
import {
  admit,
  appoint,
  changeSect,
  expel,
  leaveSect,
  levelRowOf,
  seatOf,
  sectOf,
  sectWithRight,
  withdraw,
} from '../sects';
import { applicationsOf } from '../sectViews';

const { FU_MENG_ZHU, HU_FA, MENG_ZHU } = EJmZhiWeiId;
const { CONDITION_NOT_MET, INVALID_PARAM, NO_SECT, SECT_APPLICANT_GONE, SECT_HAS_ONE, SECT_NO_RIGHT } = EStatusCode;

/** The member with this id, if the player may do the action with him. */
function memberFor(player: Player, uid: string, action: EMemberAction): Player | Refusal {
  const sect = sectOf(player);
  if (!sect) return refuse(NO_SECT);
  const member = player.realm.character(uid);
  const seat = member && seatOf(member, sect);
  if (!seat || uid === player.uid) return refuse(INVALID_PARAM);
  const mayAct = actionsOn(seatOf(player, sect)!.zhiWeiId, seat.zhiWeiId).includes(action);
  return mayAct ? member : refuse(SECT_NO_RIGHT);
}

const holdersOf = ({ members }: Readonly<Sect>, position: EJmZhiWeiId): number =>
  Object.values(members).filter(({ zhiWeiId }) => zhiWeiId === position).length;

function hasRoomFor(sect: Readonly<Sect>, position: EJmZhiWeiId): boolean {
  const { helperMax = 0, eliteMax = 0 } = levelRowOf(sect);
  if (position === FU_MENG_ZHU) return holdersOf(sect, position) < helperMax;
  return position !== HU_FA || holdersOf(sect, position) < eliteMax;
}

/** Checks each setting that the request changes. */
function flawOfSettings(player: Player, sect: Readonly<Sect>, settings: SectDetail): EStatusCode | undefined {
  const { name, icon, sqLv, sqStatus, declaration = '', announcement = '' } = settings;
  if (hasForbiddenWord(declaration) || hasForbiddenWord(announcement)) return EStatusCode.NAME_NOT_ALLOWED;
  if (name !== undefined && name !== sect.name) {
    const flaw = flawOfSectName(player.realm, sect.sid, name);
    if (flaw) return flaw;
  }
  if (icon !== undefined) {
    const logo = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_LOGO, icon);
    if (!logo) return INVALID_PARAM;
    if (!isReached(player, logo.point ?? 0, logo.para ?? 0)) return CONDITION_NOT_MET;
  }
  if (sqLv !== undefined && !gxls.getter.getJmConfig().applyLv[0].includes(sqLv)) return INVALID_PARAM;
  if (sqStatus !== undefined && !(sqStatus in EJmSqStatus)) return INVALID_PARAM;
  const isTooLong =
    [...declaration].length > EditMaxLen.SECT_DECLARATION || [...announcement].length > EditMaxLen.SECT_NOTICE;
  return isTooLong ? INVALID_PARAM : undefined;
}

export default system({
  routes: {
    [ZongMenProto.UPDATE](player, { announcement, ...settings }) {
      const right = announcement === undefined ? 'logoChange' : 'announce';
      const sect = sectWithRight(player, right);
      if (sect instanceof Refusal) return sect;
      const changes: SectDetail = announcement === undefined ? { ...settings } : { announcement };
      if (changes.name !== undefined) changes.name = changes.name.trim();
      const flaw = Object.keys(changes).length ? flawOfSettings(player, sect, changes) : INVALID_PARAM;
      if (flaw) return refuse(flaw);
      changeSect(player.realm, sect.id, (own) => {
        assign(own, changes);
        return { jmDetail: changes };
      });
    },

    [ZongMenProto.UPDATE_ZHIWEI](player, { uid = '', zhiWeiId = 0 }) {
      const action = Object.keys(positionOf)
        .map(Number)
        .find((each) => positionOf[each as EMemberAction] === zhiWeiId);
      if (action === undefined) return refuse(INVALID_PARAM);
      const member = memberFor(player, uid, action);
      if (member instanceof Refusal) return member;
      const sect = sectOf(player)!;
      if (!hasRoomFor(sect, zhiWeiId)) return refuse(CONDITION_NOT_MET);
      const former = seatOf(member, sect)!.zhiWeiId;
      appoint(member, zhiWeiId);
      // Who hands over the leadership takes the new leader's former position.
      if (zhiWeiId === MENG_ZHU) appoint(player, former);
    },

    [ZongMenProto.KICK_MEMBERS](player, { uids = [] }) {
      const [uid = ''] = uids;
      if (uids.length !== 1) return refuse(INVALID_PARAM);
      const member = memberFor(player, uid, EMemberAction.REMOVE);
      if (member instanceof Refusal) return member;
      // An officer must be made a member first.
      const sect = sectOf(player)!;
      if (isZMAdmini(seatOf(member, sect)!.zhiWeiId)) return refuse(CONDITION_NOT_MET);
      expel(member);
      sendMail(member, ELogId.MAIL_SECT_REMOVED, [sect.name]);
    },

    [ZongMenProto.LEAVE](player) {
      const sect = sectOf(player);
      if (!sect) return refuse(NO_SECT);
      const isLeader = seatOf(player, sect)!.zhiWeiId === MENG_ZHU;
      if (isLeader && Object.keys(sect.members).length > 1) return refuse(CONDITION_NOT_MET);
      leaveSect(player);
      const leaveTs = player.realm.now();
      player.data.sectLeaveTs = leaveTs;
      player.notify({ jm: { jmDetail: { id: 0 }, selfDetail: { zhiWeiId: 0, jiSiNum: 0, leaveTs } } });
      return { leaveTs };
    },

    [ZongMenProto.GET_SQ_LIST](player) {
      const sect = sectWithRight(player, 'sq');
      return sect instanceof Refusal ? sect : { sqList: applicationsOf(player.realm, sect) };
    },

    /** Handles one application, or all as far as there is room. Those that have lapsed are removed as well. */
    [ZongMenProto.HANDLE_SQ](player, { isAccept = false, uid }) {
      const { realm } = player;
      const sect = sectWithRight(player, 'sq');
      if (sect instanceof Refusal) return sect;
      const wanted = sect.applications.filter((each) => !uid || each.uid === uid);
      if (!wanted.length) return refuse(SECT_APPLICANT_GONE);
      const uids: string[] = [];
      let obstacle = 0;
      for (const { uid: applicantId } of wanted) {
        const applicant = realm.character(applicantId)!;
        const flaw = isAccept ? admit(applicant, sect.id) : undefined;
        if (flaw && flaw !== SECT_HAS_ONE) {
          obstacle ||= flaw;
          continue;
        }
        withdraw(applicant, [sect.id]);
        uids.push(applicantId);
      }
      return uids.length ? { uids } : { rc: obstacle };
    },
  },
});
