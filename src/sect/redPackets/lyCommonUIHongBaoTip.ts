import { EMgr, gmgr, gnet, gui, gxls } from '@/game';
import { copyNode, fill, type Node, stopTweens, tween, UIBase, UIType } from '@/ui';
import { assign, clone } from '@/core/data/objects';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { EHongBaoStatus, type HongBao } from '../sectTypes';
import { EOrigin, jmHongBao } from './jmHongBao';
import { packetRowOf } from './packetRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCommonUIHongBaoTip: object;
  }
}

interface Entry {
  packet: HongBao;
  node: Node;
  /** Its place from below. */
  place: number;
}

const SLIDE_SECONDS = 0.3;
const DEFAULT_STAY = 8;
/** More would cover the screen. The next ones wait for a free place. */
const MOST_SHOWN = 5;
const [ABOVE_FOOT, GAP, MARGIN] = [120, 10, 30];

/** Packets that slide in over the main screen as soon as the player can take a share. They wait while a window is open. */
export class LyCommonUIHongBaoTip extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  content!: Node;
  entry!: Node;
  /** By the packet's kind. */
  bgs: FrameAddress[] = ['ui:button-red', 'ui:button-gold'];

  private waitHongBaos: HongBao[] = [];
  private entries: Entry[] = [];
  private readonly pool: Node[] = [];

  override start(): void {
    // The event carries every packet that has changed, also those that others have to hand out first.
    this.on(ZongMenEvent.NEWHONGBAO, (packets) => {
      this.waitHongBaos.push(...packets.filter(({ status }) => status === EHongBaoStatus.RECEIVED));
    });
    this.on(ZongMenEvent.HONGBAORECEIVE, ({ body: { uniqueId, type } }) => this.onTaken(uniqueId, type));
    // The last share may be gone before the packet is shown.
    this.on(ZongMenEvent.HONGBAODATA, ({ list = [] }) => {
      const gone = list.filter(({ status }) => status === EHongBaoStatus.FINISH).map(({ uniqueId }) => uniqueId);
      this.waitHongBaos = this.waitHongBaos.filter(({ uniqueId }) => !gone.includes(uniqueId));
    });
    this.on(ZongMenEvent.JM_LOCAL_LEAVE, () => {
      this.withdraw();
      this.waitHongBaos = [];
    });
  }

  override update(): void {
    if (gui.getLayerCount() || gui.getAlertCount()) {
      if (!this.isWaiting) this.withdraw();
      return;
    }
    const next = this.waitHongBaos[0];
    if (!next || this.entries.length >= MOST_SHOWN || isHeld()) return;
    this.waitHongBaos.shift();
    if (!this.entries.some(({ packet }) => packet.uniqueId === next.uniqueId)) this.show(clone(next));
  }

  private show(packet: HongBao): void {
    const node = this.pool.pop() ?? copyNode(this.entry);
    const { width, height, anchorX, anchorY } = this.entry;
    const places = this.entries.map(({ place }) => place);
    let place = 0;
    while (places.includes(place)) place++;
    const [right, foot] = [this.node.width / 2, -this.node.height / 2];
    const entry = { packet, node, place };
    this.entries.push(entry);
    this.content.addChild(node);
    assign(node, { active: true, opacity: 1, angle: 0 });
    node.setPosition(right + width * anchorX + MARGIN, foot + ABOVE_FOOT + height * anchorY + place * (height + GAP));
    fill(node, { icon: { frame: this.bgs[(packetRowOf(packet)?.type ?? 1) - 1] } });
    gui.onclick(node, () => this.tap(entry), true);
    const stay = gxls.getter.getJmConfig().redPacketStay || DEFAULT_STAY;
    tween(node)
      .to(SLIDE_SECONDS, { opacity: 255, x: right - width - MARGIN }, { easing: 'smooth' })
      .delay(stay)
      .call(() => this.remove(entry))
      .start();
  }

  private tap(entry: Entry): void {
    if (jmHongBao.remainCount <= 0) {
      this.remove(entry);
      gui.tidTip('LYJMHONGBAO_7');
    } else if (!this.isWaiting) {
      const { uniqueId } = entry.packet;
      this.waitFor(gnet.request(ZongMenProto.HONGBAORECEIVE, { uniqueId, type: EOrigin.NOTICE }));
    }
  }

  /** A share has been taken, here or on another screen. */
  private onTaken(uniqueId?: string, origin?: number): void {
    const waiting = this.waitHongBaos.findIndex((packet) => packet.uniqueId === uniqueId);
    if (waiting >= 0) this.waitHongBaos.splice(waiting, 1);
    const entry = this.entries.find(({ packet }) => packet.uniqueId === uniqueId);
    if (!entry) return;
    if (origin === EOrigin.NOTICE) gui.openLayer('lyJMHongBaoDetail', { ...entry.packet, needTip: true });
    this.remove(entry);
  }

  /** They slide in again once the window is closed. */
  private withdraw(): void {
    this.waitHongBaos.unshift(...this.entries.map(({ packet }) => packet));
    for (const entry of this.entries) this.remove(entry);
  }

  private remove(entry: Entry): void {
    if (!this.entries.includes(entry)) return;
    this.entries = this.entries.filter((other) => other !== entry);
    stopTweens(entry.node);
    entry.node.active = false;
    entry.node.remove();
    this.pool.push(entry.node);
  }

  override onRemove(): void {
    for (const node of this.pool.splice(0)) node.destroy();
  }
}

/** Nothing comes between the player and a guide or a battle. */
const isHeld = () => gmgr.get(EMgr.GUIDE)?.hasWaitGuides() || gmgr.get(EMgr.FIGHT).isEngaged;
