// Who takes part and how they stand, and what everybody gets when it is over.
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { SJRankingProto } from '@/ranks/rankTypes';
import { EWarLog } from '@/sect/war/records/warLogs';
import { ZMWarProto } from '@/sect/war/warProto';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { Deed } from '../../server/life';
import type { Realm } from '../../server/realm';
import { refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { payByRank, setScore } from '../../social/rankings';
import { settleTasks } from '../../social/tasks/tasks.system';
import { savedSect } from '../sectRecords';
import { charactersIn } from '../sectViews';
import { bandOf, changeBand } from './bands';
import { writeWarLog } from './reports';
import * as wars from './war';
import { heedSigns } from './fights';
import { garrison } from './groups.system';
import { explore, flee, gather, mark, night, raid } from './warDeeds';
import type { War } from './warRecords';

const { WAR } = ERankingType;
const VICTOR = 1;

const bandsOf = (mail: ELogId) => gxls.getter.getByIdAndName(EXlsName.TXT_LOG, mail)?.rankingReward ?? [];

/** The goods for a sect that was one of the last `rank`. */
function prizeOf(rank: number): Goods[] {
  const bands = bandsOf(rank === VICTOR ? ELogId.MAIL_JMZZ_TOP_REWARD : ELogId.MAIL_JMZZ_REWARD);
  const fitting = bands.filter(([, last]) => rank <= last).sort(([, a], [, b]) => a - b);
  return goodsOf(fitting[0]?.[0]);
}

/** A member's part of what the sect's boxes held. Nobody goes away empty-handed. */
const shareOf = (realm: Realm, war: Readonly<War>, sect: number): Goods[] => {
  const members = Object.keys(savedSect(realm, sect)?.members ?? {}).length || 1;
  return wars.landOf(realm, war, sect).trove.map(({ id, num }) => [id, Math.ceil(num / members)]);
};

wars.settlements.push((realm, sect, { round, rank, by }) => {
  const members = wars.playersOf(realm, sect);
  const [first] = members;
  if (!first) return;
  const war = wars.warOf(first);
  const { weekTs } = war;
  const share = shareOf(realm, war, sect);
  const mail = rank === VICTOR ? ELogId.MAIL_JMZZ_TOP_REWARD : ELogId.MAIL_JMZZ_REWARD;
  for (const member of members) {
    member.notify({ jm: { war: { isSettle: true } } });
    // Whoever has left a fallen sect for this one was paid there.
    if (bandOf(member).outcome?.weekTs === weekTs) continue;
    changeBand(member).outcome = { weekTs, round, rank, by };
    // The map closes, and with it the rewards for lifting fog. Those of an earlier week have lapsed.
    const earned = bandOf(member).weekTs === weekTs ? settleTasks(member, ETaskType.JMZZ_OPEN_WORLD) : [];
    sendMail(member, mail, rank === VICTOR ? [] : [round], [...prizeOf(rank), ...share, ...earned]);
    if (share.length) writeWarLog(member, EWarLog.SHARED, []);
  }
});

const DEEDS_AN_HOUR = 6;
const MOST_DEEDS = 4;

/** Stand-ins earn their places in the standings, too. */
const earnPlaces: Deed<War> = (realm, war, { hour, draw }) => {
  const [[from], [to]] = gxls.getter.getJmConfig().ackTime;
  if (war.isOver || hour < from || hour >= to) return;
  const sects = wars.standingIn(war).flatMap(([id]) => savedSect(realm, id) ?? []);
  for (let deed = 0; deed < DEEDS_AN_HOUR && sects.length; deed++) {
    const fighters = charactersIn(realm, sects[Math.floor(draw() * sects.length)]!).filter(({ standIn }) => standIn);
    const fighter = fighters[Math.floor(draw() * fighters.length)];
    const groups = 1 + Math.floor(draw() * MOST_DEEDS);
    if (fighter) setScore(fighter, WAR, (score) => score + groups * gxls.getter.getJmConfig().protectNum2);
  }
};

const briefsOf = (realm: Realm, war: Readonly<War>, ids: readonly number[]) =>
  ids.flatMap((id) => {
    const sect = savedSect(realm, id);
    return sect ? [{ id, sid: sect.sid, name: sect.name, icon: sect.icon, ce: war.sects[id]?.ce }] : [];
  });

export default system({
  events: {
    sectWar: wars.sectWar.event({
      deeds: [gather, mark, explore, raid, flee, night, garrison, heedSigns, earnPlaces],
      end: {
        week(on, { weekTs, paidTs }) {
          if (paidTs !== weekTs) payByRank(on, WAR, ELogId.MAIL_JMZZ_USER_REWARD);
        },
      },
    }),
  },

  routes: {
    [ZMWarProto.GETJOINGROUPS](player) {
      const war = wars.warOf(player);
      const ids = Object.keys(war.sects).map(Number);
      return { joinGroups: briefsOf(player.realm, war, ids).sort((a, b) => (b.ce ?? 0) - (a.ce ?? 0)) };
    },

    [SJRankingProto.GET_JM_ALL_RANKING]({ realm, sid }) {
      const war = wars.warOf({ realm, sid });
      const towers = Object.entries(war.places).filter(([key]) => wars.typeAt(key) === EJmWarGridType.TOWER);
      const list = Object.entries(war.sects).flatMap(([key, { base }]) => {
        const id = Number(key);
        const sect = savedSect(realm, id);
        const towerNum = towers.filter(([, { jmId }]) => jmId === id).length;
        return sect ? [{ id, name: sect.name, bossRate: war.places[base]?.bossRate ?? 0, towerNum }] : [];
      });
      return { list };
    },

    [ZMWarProto.GETROUNDSETTLE]({ realm, sid }) {
      const war = wars.warOf({ realm, sid });
      const fallen = Object.keys(war.sects)
        .map(Number)
        .filter((id) => war.sects[id]!.outRound === war.round - 1);
      return { list: briefsOf(realm, war, fallen) };
    },

    [ZMWarProto.GETSETTLEINFO](player) {
      const { outcome } = bandOf(player);
      // Whoever has joined a fallen sect has no part in its end.
      if (outcome?.weekTs !== wars.warOf(player).weekTs) return refuse(EStatusCode.WAR_OUT);
      const { round, rank, by } = outcome;
      const victor = by ? savedSect(player.realm, by) : undefined;
      return {
        reward: prizeOf(rank).map(([id, num]) => ({ id, num })),
        round,
        isWin: rank === VICTOR,
        ext: victor && rank !== VICTOR ? [String(victor.sid), victor.name] : [],
      };
    },
  },
});
