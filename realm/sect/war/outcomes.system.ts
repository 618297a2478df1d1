// Who takes part and how they stand.
import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { SJRankingProto } from '@/ranks/rankTypes';
import { ZMWarProto } from '@/sect/war/warProto';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { Deed } from '../../server/life';
import type { Realm } from '../../server/realm';
import { diligenceOf } from '../../server/standIns';
import { refuse, system } from '../../server/system';
import { payByRank, setScore } from '../../social/rankings';
import { mailTasks } from '../../social/tasks/tasks.system';
import { savedSect } from '../sectRecords';
import { standInsIn } from '../sects';
import { bandOf } from './bands';
import { prizeOf, VICTOR } from './endings';
import * as wars from './war';
import { heedSigns, warBattle } from './fights';
import { garrison } from './groups.system';
import { explore, flee, gather, mark, night, raid } from './warDeeds';
import type { War } from './warRecords';

const { WAR } = ERankingType;
/** The chance that the most diligent stand-in sets out in an hour, and how many groups it beats at most. */
const [SETS_OUT, MOST_BEATEN] = [0.3, 4];

/** Stand-ins earn their places in the standings, too. */
const earnPlaces: Deed<War> = (realm, war, { hour, draw }) => {
  const [[from], [to]] = gxls.getter.getJmConfig().ackTime;
  if (war.isOver || hour < from || hour >= to) return;
  const sects = wars.standingIn(war).flatMap(([id]) => savedSect(realm, id) ?? []);
  for (const fighter of sects.flatMap((sect) => standInsIn(realm, sect))) {
    if (draw() > SETS_OUT * diligenceOf(fighter.standIn!) ** 2) continue;
    const groups = 1 + Math.floor(draw() * MOST_BEATEN);
    setScore(fighter, WAR, (score) => score + groups * gxls.getter.getJmConfig().protectNum2);
  }
};

const briefsOf = (realm: Realm, war: Readonly<War>, ids: readonly number[]) =>
  ids.flatMap((id) => {
    const sect = savedSect(realm, id);
    return sect ? [{ id, sid: sect.sid, name: sect.name, icon: sect.icon, ce: war.sects[id]?.ce }] : [];
  });

export default system({
  // Whoever leaves can't enter the map any more, where the rewards for lifting fog are claimed.
  onSectLeft: (player) => mailTasks(player, ETaskType.JMZZ_OPEN_WORLD),
  battles: { [EFightType.WAR]: warBattle },
  rankings: { [ERankingType.WAR]: { crossServer: true } },

  events: {
    sectWar: wars.sectWar.event({
      deeds: [gather, mark, explore, raid, flee, night, garrison, heedSigns, earnPlaces],
      end: { week: (on) => payByRank(on, WAR, ELogId.MAIL_JMZZ_USER_REWARD) },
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
