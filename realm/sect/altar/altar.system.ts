import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import '@/sect/jmAccessor';
import { sacrificeCost } from '@/sect/altar/altarRules';
import { ZongMenProto } from '@/sect/sectEvents';
import { EPointKey } from '@/shell/points/pointKeys';
import { give, itemGivers, pay } from '../../server/goods';
import { addTo, type Tally, totalOf } from '../../server/limits';
import { groupLogOf, writeGroupLog } from '../../server/logs';
import { count } from '../../server/points';
import type { Realm } from '../../server/realm';
import { refuse, system } from '../../server/system';
import type { Sect } from '../sectRecords';
import { build, buildFor, changeSect, countForSect, nameOf, sectOf, standInsIn } from '../sects';

const sacrifices: Tally = { key: 'sect.sacrifices', per: 'day' };
const built: Tally = { key: 'sect.built', per: 'day' };

/** Construction goes to the sect, and each member can add only so much in a day. */
itemGivers[EResourceId.BUILD_ID] = (player, id, wanted) => {
  const left = gxls.getter.getJmConfig().buildRewardMax - totalOf(player, built);
  const num = sectOf(player) ? Math.max(0, Math.min(wanted, left)) : 0;
  if (!num) return {};
  addTo(player, built, num);
  buildFor(player, num);
  return { items: [{ id, num }] };
};

function logSacrifice(realm: Realm, sect: Readonly<Sect>, name: string, [item, num]: Goods, ts?: number): void {
  const entry = num
    ? { id: ELogId.SECT_SACRIFICE, params: [name, num, item] }
    : { id: ELogId.SECT_INCENSE, params: [name] };
  writeGroupLog(realm, `sacrifices-${sect.id}`, { ...entry, ts });
}

/** The hours in which stand-ins come to the altar, and how likely each one comes within an hour. */
const [FIRST_HOUR, LAST_HOUR, CHANCE] = [7, 22, 0.09];

export default system({
  selfReaders: {
    jiSiNum: (player) => totalOf(player, sacrifices),
  },

  sectDeeds(realm, sect, { ts, hour, draw }) {
    if (hour < FIRST_HOUR || hour > LAST_HOUR) return;
    const [, construction = 0] =
      gxls.getter.getJmConfig().jiSiReward.find(([item]) => item === EResourceId.BUILD_ID) ?? [];
    for (const member of standInsIn(realm, sect)) {
      if (draw() > CHANCE) continue;
      const at = Math.min(realm.clock.present(), ts + Math.floor(draw() * HOUR_MS));
      build(realm, sect, member.uid, construction);
      countForSect(realm, sect, EPointKey.JM_JI_SI_PUBLIC);
      logSacrifice(realm, sect, nameOf(member), sacrificeCost(Math.floor(draw() * 2)), at);
    }
  },

  routes: {
    [ZongMenProto.JI_SI](player) {
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const made = totalOf(player, sacrifices);
      const cost = sacrificeCost(made);
      const refusal = pay(player, [cost]);
      if (refusal) return refusal;
      addTo(player, sacrifices, 1);
      const { items } = give(player, gxls.getter.getJmConfig().jiSiReward);
      logSacrifice(player.realm, sect, player.view.name, cost);
      changeSect(player.realm, sect.id, (own) => countForSect(player.realm, own, EPointKey.JM_JI_SI_PUBLIC));
      count(player, EPointKey.JM_JI_SI_PERSONAL);
      player.notify({ jm: { selfDetail: { jiSiNum: made + 1 } } });
      return { jiSiNum: made + 1, reward: items };
    },

    [ZongMenProto.GET_JI_SI_LOGS](player) {
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const logs = groupLogOf(player.realm, `sacrifices-${sect.id}`).map(({ id, params, ts }) => ({
        id,
        params: params.map(String),
        ts,
      }));
      return { logs: logs.sort((a, b) => b.ts - a.ts) };
    },
  },
});
