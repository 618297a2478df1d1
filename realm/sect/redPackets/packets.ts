// A sect's red packets: who has earned them, who has taken which share.
import type { DrawFunction } from '@/core/math/random';
import { expiryOf, packetRowOf, splitPacket } from '@/sect/redPackets/packetRules';
import { EHongBaoStatus, type HongBao } from '@/sect/sectTypes';
import { briefOf } from '../../player/brief';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import type { Sect } from '../sectRecords';
import { playersIn } from '../sects';

/** A packet that its owner has earned, and that nobody else can take yet. */
interface Earned {
  uniqueId: string;
  /** Its row in JIE_MENG_RED_PACKET. */
  id: number;
  /** The member who has earned it. */
  uid: string;
  /** When it was earned or, later, handed out. */
  ts: number;
}

export interface Packet extends Earned {
  /** The shares that nobody has taken yet. */
  rest: number[];
  taken: { uid: string; money: number }[];
}

declare module '../../server/system' {
  interface PlayerRecord {
    /** They stay with a player who moves to another sect. */
    earnedPackets?: Earned[];
  }
  interface SharedRecords {
    /** What has been handed out in a sect, the oldest first. */
    [name: `packets-${number}`]: Packet[];
  }
}

const MOST = 60;

const fresh = <Kind extends Earned>(realm: Realm, packets: readonly Kind[] = []): Kind[] =>
  packets.filter(({ ts }) => expiryOf(ts) > realm.now());

/** What a player has earned and not handed out yet. */
export const earnedBy = ({ realm, view }: Player): Earned[] => fresh(realm, view.earnedPackets);

/** What has been handed out in a sect. */
export const packetsOf = (realm: Realm, sect: Pick<Sect, 'id'>): Packet[] =>
  fresh(realm, realm.view(`packets-${sect.id}`, []));

/** The packet for a change, which the record keeps. */
export const packetIn = (realm: Realm, sect: Pick<Sect, 'id'>, uniqueId: string): Packet | undefined =>
  packetsOf(realm, sect).some((each) => each.uniqueId === uniqueId)
    ? realm.record(`packets-${sect.id}`, []).find((each) => each.uniqueId === uniqueId)
    : undefined;

export const newPacket = (realm: Realm, uid: string, id: number, ts = realm.now()): Earned => {
  return { uniqueId: String(realm.nextId('packet')), id, uid, ts };
};

/** Splits a packet and hands it out, so that the members can take their shares. */
export function handOut(realm: Realm, sect: Pick<Sect, 'id'>, earned: Earned, ts: number, draw: DrawFunction): Packet {
  const { reward, amount } = packetRowOf(earned)!;
  const packet = { ...earned, ts, rest: splitPacket(reward[0]![1], amount, draw), taken: [] };
  const packets = realm.record(`packets-${sect.id}`, []);
  packets.push(packet);
  const kept = fresh(realm, packets).slice(-MOST);
  packets.splice(0, packets.length, ...kept);
  return packets.at(-1)!;
}

/** Takes the next share. Returns nothing if none is left, or if this member has had one. */
export function takeShare(packet: Packet, uid: string): number | undefined {
  if (packet.taken.some((each) => each.uid === uid)) return undefined;
  const money = packet.rest.shift();
  if (money) packet.taken.push({ uid, money });
  return money;
}

function statusOf(packet: Earned | Packet, { uid }: Player): EHongBaoStatus {
  if (!('rest' in packet)) return EHongBaoStatus.WAIT;
  const canTake = packet.rest.length && !packet.taken.some((each) => each.uid === uid);
  return canTake ? EHongBaoStatus.RECEIVED : EHongBaoStatus.FINISH;
}

/** A packet as this player sees it. */
export function packetFor(player: Player, packet: Earned | Packet): HongBao {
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
