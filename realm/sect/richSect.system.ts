import { ELogId } from '@/core/constants/logIds';
import { DAY_MS, HOUR_MS } from '@/core/time/days';
import { EJmSqStatus, EJmZhiWeiId } from '@/sect/sectTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EGmCommand } from '@/debug/gm/gmCommands';
import { hourOf } from '../server/life';
import { standInSectName, standInSectNotice } from '../server/standInNames';
import { refuse, system } from '../server/system';
import { memberToSpare } from './coreDeeds';
import { addRequest } from './help/requests';
import { found, sectsOn } from './sectRecords';
import { admit, applyTo, expel, passOnLeadership, sectOf, writeSectLog } from './sects';

const SPIRIT_CORE = 3001;
const MEMBERS = 9;
const APPLICANTS = 2;
/** The stand-ins act for so long before somebody looks, so that there are requests, bargains and packets. */
const LIVED_HOURS = 36;
/** The first names belong to the sects of stand-ins. */
const FIRST_NAME = 20;
const { FU_MENG_ZHU, HU_FA, MENG_ZHU } = EJmZhiWeiId;

/** The rich account leads a sect in mid-life: of level 5, with nine members and some applicants. */
export default system({
  created(player) {
    const { realm, sid, uid, view } = player;
    if (!view.rich) return;
    const now = realm.now();
    const joinTs = now - 20 * DAY_MS;
    const { ids } = sectsOn(realm, sid);
    const id = realm.nextId('sect');
    const number = FIRST_NAME + (ids.length % 4);
    const sect = found(realm, {
      id,
      sid,
      icon: 3,
      name: standInSectName(number),
      buildValue: 26_400,
      livedHour: hourOf(now),
      sqStatus: EJmSqStatus.SHEN_HE,
      declaration: standInSectNotice(2),
      announcement: standInSectNotice(1),
      members: { [uid]: { zhiWeiId: MENG_ZHU, buildValue: 5200, joinTs } },
    });
    writeSectLog(realm, sect, ELogId.SECT_FOUNDED, [view.name], joinTs);
    const recruit = (accept: (standIn: NonNullable<ReturnType<typeof memberToSpare>>) => unknown) => {
      const standIn = memberToSpare(realm, sect);
      if (standIn) accept(standIn);
    };
    for (let place = 1; place < MEMBERS; place++)
      recruit((standIn) => {
        admit(standIn, id, now - (MEMBERS - place) * 9 * HOUR_MS);
        const seat = sect.members[standIn.uid];
        if (!seat) return;
        seat.buildValue = Math.round(4000 / place);
        if (place < 4) seat.zhiWeiId = place < 2 ? FU_MENG_ZHU : HU_FA;
      });
    for (let place = 0; place < APPLICANTS; place++) recruit((standIn) => applyTo(standIn, id));
    writeSectLog(realm, sect, ELogId.SECT_LEVEL, [5], now - 2 * HOUR_MS);
    sect.livedHour -= LIVED_HOURS;
    addRequest(realm, sect, uid, SPIRIT_CORE, now - 20 * HOUR_MS);
  },

  commands: {
    /** Every rich account has a sect of its own, so those who want to play together need a way out. */
    [EGmCommand.LEAVE_SECT]: (player) => {
      if (!sectOf(player)) return refuse(EStatusCode.NO_SECT);
      passOnLeadership(player);
      expel(player);
      return undefined;
    },
  },
});
