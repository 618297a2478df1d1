import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import '@/sect/jmAccessor';
import { packetRowOf } from '@/sect/redPackets/packetRules';
import { ZongMenProto } from '@/sect/sectEvents';
import type { RedPacketRow } from '@/sect/sectRows';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { briefOf } from '../../player/brief';
import type { Hour } from '../../server/life';
import { give } from '../../server/goods';
import { addCount, addTo, countsOf, type Tally, totalOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import type { Realm } from '../../server/realm';
import { refuse, system } from '../../server/system';
import { type Sect, sectIdOf } from '../sectRecords';
import { nameOf, playersIn, sectOf, standInsIn, writeSectLog } from '../sects';
import { earnedBy, handOut, newPacket, packetFor, packetIn, packetsOf, takeShare, tellOfPacket } from './packets';

const sharesToday: Tally = { key: 'sect.shares', per: 'day' };
const sharesEver: Tally = { key: 'sect.sharesEver', per: 'ever' };

const totalsOf = (player: Player) => ({
  count: totalOf(player, sharesToday),
  total: totalOf(player, sharesEver),
});

// --- Earning

const PERIODS: Record<number, Tally['per'] | undefined> = {
  [EPointCycleType.DAILY]: 'day',
  [EPointCycleType.WEEKLY]: 'week',
  [EPointCycleType.MONTHLY]: 'month',
};

const pointOf = ({ key }: RedPacketRow) =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, gxls.getter.xlxItem2Array(key)[0]);

/** A packet can be earned once in each cycle of its point. */
function earningsOf(row: RedPacketRow): Tally {
  const per = PERIODS[pointOf(row)?.cycleType ?? EPointCycleType.FOREVER] ?? 'ever';
  return { key: `sect.packets.${per as string}`, per };
}

/** Gives a member the packets whose conditions are met. Those from before the player joined come with the first list. */
function earnPackets(player: Player, rows: readonly RedPacketRow[]) {
  if (player.standIn || !sectIdOf(player)) return [];
  const reached = rows.filter(
    (row) => !countsOf(player, earningsOf(row))[row.id] && isReached(player, row.key, row.para),
  );
  if (!reached.length) return [];
  for (const row of reached) addCount(player, earningsOf(row), row.id, 1);
  const packets = reached.map(({ id }) => newPacket(player.realm, player.uid, id));
  player.data.earnedPackets = [...earnedBy(player), ...packets];
  return packets;
}

// --- The stand-ins

/** One of them hands out a packet at noon, and one in the evening. */
const GENEROUS_HOURS = [12, 20];
const GRAND_CHANCE = 0.15;
/** How likely each one takes a share within an hour. */
const TAKING_CHANCE = 0.3;

function beGenerous(realm: Realm, sect: Sect, { ts, hour, isNow, draw }: Hour): void {
  const givers = standInsIn(realm, sect);
  if (!GENEROUS_HOURS.includes(hour) || !givers.length) return;
  const type = draw() < GRAND_CHANCE ? 2 : 1;
  const rows = rowsOf(EXlsName.JIE_MENG_RED_PACKET).filter((row) => row.type === type);
  const giver = givers[Math.floor(draw() * givers.length)]!;
  const { id } = rows[Math.floor(draw() * rows.length)]!;
  const packet = handOut(realm, sect, newPacket(realm, giver.uid, id, ts), ts, draw);
  writeSectLog(realm, sect, ELogId.SECT_PACKET, [nameOf(giver)], ts);
  if (isNow) tellOfPacket(realm, sect, packet);
}

/** They leave a share for each player who hasn't taken one. */
function takeShares(realm: Realm, sect: Sect, { ts, draw }: Hour): void {
  const players = playersIn(realm, sect);
  for (const { uniqueId, rest, taken, ts: sentTs } of packetsOf(realm, sect)) {
    const waiting = players.filter(({ uid }) => !taken.some((each) => each.uid === uid)).length;
    if (rest.length <= waiting || sentTs > ts + HOUR_MS) continue;
    const takers = standInsIn(realm, sect).filter(() => draw() < TAKING_CHANCE);
    if (!takers.length) continue;
    const packet = packetIn(realm, sect, uniqueId)!;
    for (const { uid } of takers) if (packet.rest.length > waiting) takeShare(packet, uid);
  }
}

// --- Requests

export default system({
  selfReaders: {
    hongBao: (player, sect) => sect && totalsOf(player),
  },

  onPoint(player: Player, key: EPointKey) {
    const rows = rowsOf(EXlsName.JIE_MENG_RED_PACKET).filter((row) => pointOf(row)?.key === key);
    const list = rows.length ? earnPackets(player, rows).map((packet) => packetFor(player, packet)) : [];
    if (list.length) player.notify({ jm: { selfDetail: { hongBao: { list } } } });
  },
  sectDeeds: [beGenerous, takeShares],

  routes: {
    [ZongMenProto.HONGBAOGETLIST](player) {
      const { realm, uid } = player;
      const sect = sectOf(player);
      if (!sect) return { list: [] };
      const packets = [...packetsOf(realm, sect), ...playersIn(realm, sect).flatMap(earnedBy)];
      return { list: packets.filter((packet) => packet.uid !== uid).map((packet) => packetFor(player, packet)) };
    },

    [ZongMenProto.HONGBAOGETMYLIST](player) {
      const sect = sectOf(player);
      if (!sect) return { list: [] };
      earnPackets(player, rowsOf(EXlsName.JIE_MENG_RED_PACKET));
      const handedOut = packetsOf(player.realm, sect).filter(({ uid }) => uid === player.uid);
      return { list: [...earnedBy(player), ...handedOut].map((packet) => packetFor(player, packet)) };
    },

    [ZongMenProto.HONGBAOSEND](player, { uniqueId = '' }) {
      const { realm } = player;
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const earned = earnedBy(player);
      const packet = earned.find((each) => each.uniqueId === uniqueId);
      if (!packet) return refuse(EStatusCode.SECT_PACKET_GONE);
      player.data.earnedPackets = earned.filter((each) => each !== packet);
      const handedOut = handOut(realm, sect, packet, realm.now(), Math.random);
      writeSectLog(realm, sect, ELogId.SECT_PACKET, [player.view.name]);
      tellOfPacket(realm, sect, handedOut);
    },

    [ZongMenProto.HONGBAORECEIVE](player, { uniqueId = '' }) {
      const { realm, uid } = player;
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const packet = packetIn(realm, sect, uniqueId);
      if (!packet) return refuse(EStatusCode.SECT_PACKET_GONE);
      if (totalsOf(player).count >= gxls.getter.getJmConfig().redPacketLimit) return refuse(EStatusCode.NO_TIMES_LEFT);
      const money = takeShare(packet, uid);
      // Whoever comes too late is shown who was faster.
      if (money) {
        give(player, [[packetRowOf(packet)!.reward[0]![0], money]]);
        addTo(player, sharesToday, 1);
        addTo(player, sharesEver, money);
      }
      player.notify({ jm: { selfDetail: { hongBao: { ...totalsOf(player), list: [packetFor(player, packet)] } } } });
      // The others' dots and notices go out with the last share.
      if (money && !packet.rest.length) tellOfPacket(realm, sect, packet);
    },

    [ZongMenProto.HONGBAOSEEDETAILS](player, { uniqueId = '' }) {
      const sect = sectOf(player);
      const packet = sect && packetsOf(player.realm, sect).find((each) => each.uniqueId === uniqueId);
      if (!packet) return refuse(EStatusCode.SECT_PACKET_GONE);
      const list = packet.taken.flatMap(({ uid, money }) => {
        const taker = player.realm.character(uid);
        if (!taker) return [];
        const { name, icon, headIconFrame, lv } = briefOf(taker);
        return [{ uid, name, icon, headIconFrame, lv, money }];
      });
      return { list };
    },
  },
});
