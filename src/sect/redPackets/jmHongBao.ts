import { gd, gnet, gui, gxls } from '@/game';
import { clone, mixins } from '@/core/data/objects';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { HongBaoProto, ZongMenEvent } from '../sectEvents';
import { EHongBaoStatus, type HongBao, type HongBaoPush } from '../sectTypes';
import { expiryOf, packetRowOf } from './packetRules';

export const HongBaoDot = {
  OTHERS: 'lyDFMain_lyZMMain_lyJMHongBao_other',
  OWN: 'lyDFMain_lyZMMain_lyJMHongBao_self',
} as const;

/** Where a share was taken. The details open there, and nowhere else. */
export enum EOrigin {
  OWN = 1,
  OTHERS = 2,
  NOTICE = 3,
}

const { WAIT, RECEIVED } = EHongBaoStatus;
const DEFAULT_LIMIT = 20;

/**
 * The sect's red packets. A member earns one by meeting a condition, hands it out, and every member can then take one
 * share. The sect manager passes on the part of its data that belongs here, and the screens ask for the lists again
 * whenever something has changed.
 */
export class JmHongBao extends EventProtoContract {
  readonly mainLyName = 'lyJMHongBao';
  /** How many shares the player has taken today, and their sum. */
  data: HongBaoPush | undefined;
  /** The packets of the other members. */
  otherHongBaos: HongBao[] = [];
  selfHongBaos: HongBao[] = [];

  constructor() {
    super();
    this.follow(HongBaoProto, {
      HONGBAOGETLIST: ({ data }) => {
        this.otherHongBaos = data.list ?? [];
        redPointMgr.refresh(HongBaoDot.OTHERS);
      },
      HONGBAOGETMYLIST: ({ data }) => {
        this.selfHongBaos = data.list ?? [];
        redPointMgr.refresh(HongBaoDot.OWN);
      },
      HONGBAORECEIVE: () => redPointMgr.refresh([HongBaoDot.OTHERS, HongBaoDot.OWN]),
      HONGBAOSEND: () => gui.tidTip('LYJMHONGBAO_10'),
    });
  }

  /** How many more shares the player can take today. */
  get remainCount(): number {
    return gxls.getter.getJmConfig().redPacketLimit - (this.data?.count ?? 0);
  }

  setData(data: HongBaoPush): void {
    this.data = data;
    this.requestLists();
    this.emit(ZongMenEvent.HONGBAODATA, data);
  }

  notify(change: HongBaoPush): void {
    if (this.data) mixins(change, this.data);
    if (change.list) {
      this.takeNews(clone(change.list));
      this.requestLists();
    } else redPointMgr.refresh([HongBaoDot.OTHERS, HongBaoDot.OWN]);
    this.emit(ZongMenEvent.HONGBAODATA, change);
  }

  private takeNews(list: HongBao[]): void {
    if (!uiLink.check(this.mainLyName)) return;
    const earned = list.filter(({ uid, status }) => uid === userMgr.uid && status === WAIT);
    for (const packet of earned) {
      const index = this.selfHongBaos.findIndex(({ uniqueId }) => uniqueId === packet.uniqueId);
      if (index < 0) this.selfHongBaos.push(packet);
      else this.selfHongBaos[index] = packet;
    }
    if (list.some(({ status }) => status === RECEIVED)) this.emit(ZongMenEvent.NEWHONGBAO, list);
  }

  private requestLists(): void {
    gnet.query(HongBaoProto.HONGBAOGETLIST, {});
    gnet.query(HongBaoProto.HONGBAOGETMYLIST, {});
  }

  /** The rule of the red dots: `kind` 1 is the player's own list, any other the others'. */
  redRefresh(kind: number): boolean {
    const limit = gxls.getter.getJmConfig().redPacketLimit || DEFAULT_LIMIT;
    if (!uiLink.check(this.mainLyName) || this.remainCount <= 0 || (this.data?.count ?? 0) >= limit) return false;
    const isOwn = kind === 1;
    const packets = isOwn ? this.selfHongBaos : this.otherHongBaos;
    const isKept = ({ ts = 0 }: HongBao) => expiryOf(ts) > gd.sysTs;
    return packets.filter(isKept).some(({ status }) => status === RECEIVED || (isOwn && status === WAIT));
  }

  clear(): void {
    this.data = undefined;
    this.otherHongBaos = [];
    this.selfHongBaos = [];
  }
}

export const jmHongBao = new JmHongBao();

addRedPointRules({
  [HongBaoDot.OTHERS]: () => jmHongBao.redRefresh(2),
  [HongBaoDot.OWN]: () => jmHongBao.redRefresh(1),
});

/** Sorts packets in place: those to take first, then those that wait for their owner; the grand ones lead each group. */
export function jmHongBaoSort(list: HongBao[]): HongBao[] {
  const typeOf = (packet: HongBao) => packetRowOf(packet)?.type ?? 0;
  const is = (packet: HongBao, status: EHongBaoStatus) => Number(packet.status === status);
  return list.sort((a, b) => is(b, RECEIVED) - is(a, RECEIVED) || is(b, WAIT) - is(a, WAIT) || typeOf(b) - typeOf(a));
}
