// What everybody gets when the war is over for a sect.
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EWarLog } from '@/sect/war/records/warLogs';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { ETaskType } from '@/social/tasks/taskTypes';
import { dayNumber } from '../../server/days';
import type { Realm } from '../../server/realm';
import { sendMail } from '../../social/mail.system';
import { mailTasks, settleTasks } from '../../social/tasks/tasks.system';
import { savedSect } from '../sectRecords';
import { bandOf, changeBand } from './bands';
import { writeWarLog } from './reports';
import * as wars from './war';
import type { War } from './warRecords';

export const VICTOR = 1;

const bandsOf = (mail: ELogId) => gxls.getter.getByIdAndName(EXlsName.TXT_LOG, mail)?.rankingReward ?? [];

/** The goods for a sect that was one of the last `rank`. */
export function prizeOf(rank: number): Goods[] {
  const bands = bandsOf(rank === VICTOR ? ELogId.MAIL_JMZZ_TOP_REWARD : ELogId.MAIL_JMZZ_REWARD);
  const fitting = bands.filter(([, last]) => rank <= last).sort(([, a], [, b]) => a - b);
  return goodsOf(fitting[0]?.[0]);
}

/** A member's part of what the sect's boxes held. Nobody goes away empty-handed. */
const shareOf = (realm: Realm, war: Readonly<War>, sect: number): Goods[] => {
  const members = Object.keys(savedSect(realm, sect)?.members ?? {}).length || 1;
  return wars.landOf(realm, war, sect).trove.map(({ id, num }) => [id, Math.ceil(num / members)]);
};

/** Pays the members of a sect whose war has ended. `rank` counts the sects that stood at that time, with this one. */
function pay(realm: Realm, war: War, sect: number, rank: number): void {
  const { weekTs, round } = war;
  const by = war.sects[sect]!.beatenBy;
  const share = shareOf(realm, war, sect);
  const mail = rank === VICTOR ? ELogId.MAIL_JMZZ_TOP_REWARD : ELogId.MAIL_JMZZ_REWARD;
  for (const member of wars.playersOf(realm, sect)) {
    member.notify({ jm: { war: { isSettle: true } } });
    // Whoever has left a fallen sect for this one was paid there. Only the fog that he has lifted since then is rewarded.
    if (bandOf(member).outcome?.weekTs === weekTs) {
      mailTasks(member, ETaskType.JMZZ_OPEN_WORLD);
      continue;
    }
    changeBand(member).outcome = { weekTs, round, rank, by };
    // The map closes, and with it the rewards for lifting fog. Those of an earlier week have lapsed.
    const earned =
      dayNumber(bandOf(member).weekTs) === dayNumber(weekTs) ? settleTasks(member, ETaskType.JMZZ_OPEN_WORLD) : [];
    sendMail(member, mail, rank === VICTOR ? [] : [round], [...prizeOf(rank), ...share, ...earned]);
    if (share.length) writeWarLog(member, EWarLog.SHARED, []);
  }
}

/** Ends the war for a sect, and takes its towers. */
export function endFor(realm: Realm, war: War, sect: number, rank: number): void {
  const held = Object.keys(war.places).filter(
    (key) => war.places[key]!.jmId === sect && wars.typeAt(key) === EJmWarGridType.TOWER,
  );
  for (const key of held) wars.vacate(war, key);
  war.sects[sect]!.outRound = war.round;
  pay(realm, war, sect, rank);
  wars.tellPlaces(realm, war, held);
}
