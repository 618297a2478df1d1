// A sect's red packets: who has earned them, who has taken which share.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { DrawFunction } from '@/core/math/random';
import { expiryOf, splitPacket } from '@/sect/redPackets/packetRules';
import type { RedPacketRow } from '@/sect/sectRows';
import { EHongBaoStatus, type HongBao } from '@/sect/sectTypes';
import { briefOf } from '../../player/brief';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import type { Sect } from '../sectRecords';
import { playersIn } from '../sects';

export interface Packet {
  uniqueId: string;
  /** Its row in JIE_MENG_RED_PACKET. */
  id: number;
  /** The member who has earned it. */
  uid: string;
  /** When it was earned or, later, handed out. */
  ts: number;
  /** The shares that nobody has taken yet. Absent until the packet is handed out. */
  rest?: number[];
  taken: { uid: string; money: number }[];
}

declare module '../../server/system' {
  interface SharedRecords {
    /** The oldest first. */
    [name: `packets-${number}`]: Packet[];
  }
}

const MOST = 60;

export const packetRowOf = ({ id }: Pick<Packet, 'id'>): RedPacketRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_RED_PACKET, id);

/** A sect's packets, without those that have expired. */
export const packetsOf = (realm: Realm, sect: Pick<Sect, 'id'>): readonly Packet[] =>
  ((realm.view(`packets-${sect.id}`) as readonly Packet[] | undefined) ?? []).filter(
    ({ ts }) => expiryOf(ts) > realm.now(),
  );

/** The packet for a change, which the record keeps. */
export const packetIn = (realm: Realm, sect: Pick<Sect, 'id'>, uniqueId: string): Packet | undefined =>
  packetsOf(realm, sect).some((each) => each.uniqueId === uniqueId)
    ? realm.record(`packets-${sect.id}`, []).find((each) => each.uniqueId === uniqueId)
    : undefined;

export function addPacket(realm: Realm, sect: Pick<Sect, 'id'>, uid: string, id: number, ts = realm.now()): Packet {
  const packet: Packet = { uniqueId: `${sect.id}-${realm.nextId('packet')}`, id, uid, ts, taken: [] };
  const packets = realm.record(`packets-${sect.id}`, []);
  packets.push(packet);
  const kept = packets.filter((each) => expiryOf(each.ts) > realm.now()).slice(-MOST);
  packets.splice(0, packets.length, ...kept);
  return packet;
}

/** Splits a packet, so that members can take their shares. */
export function openPacket(packet: Packet, ts: number, draw: DrawFunction): void {
  const { reward, amount } = packetRowOf(packet)!;
  packet.ts = ts;
  packet.rest = splitPacket(reward[0]![1], amount, draw);
}

/** Takes the next share. Returns nothing if none is left, or if this member has had one. */
export function takeShare(packet: Packet, uid: string): number | undefined {
  if (packet.taken.some((each) => each.uid === uid)) return undefined;
  const money = packet.rest?.shift();
  if (money) packet.taken.push({ uid, money });
  return money;
}

function statusOf({ rest, taken }: Packet, { uid }: Player): EHongBaoStatus {
  if (!rest) return EHongBaoStatus.WAIT;
  return rest.length && !taken.some((each) => each.uid === uid) ? EHongBaoStatus.RECEIVED : EHongBaoStatus.FINISH;
}

/** A packet as this player sees it. */
export function packetFor(player: Player, packet: Packet): HongBao {
  const { uniqueId, id, uid, ts } = packet;
  const owner = player.realm.character(uid);
  const { name, icon, headIconFrame, lv } = owner ? briefOf(owner) : {};
  return { uniqueId, id, uid, name, icon, headIconFrame, lv, ts, status: statusOf(packet, player) };
}

/** Sends a packet's new state to the members who are online. */
export function tellOfPacket(realm: Realm, sect: Pick<Sect, 'members'>, packet: Packet): void {
  for (const player of playersIn(realm, sect))
    player.notify({ jm: { selfDetail: { hongBao: { list: [packetFor(player, packet)] } } } });
}
