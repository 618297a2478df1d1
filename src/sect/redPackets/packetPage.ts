import { convertSecondToTime5, gd, gnet, gui, gutil_char, thisHour } from '@/game';
import { CompCountDown, type ETileListView, fill, part, type TileNode, UIBase } from '@/ui';
import { clone } from '@/core/data/objects';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { EHongBaoStatus, type HongBao } from '../sectTypes';
import { EOrigin, jmHongBao, jmHongBaoSort } from './jmHongBao';
import { expiryOf, packetRowOf } from './packetRules';
import { jmHongBaoSetInfo, pfJMHongBaoAsset } from './pfJMHongBaoAsset';

const { WAIT, RECEIVED, FINISH } = EHongBaoStatus;

/** A page of the red packets: a grid in which packets are taken, and opened once they are done. */
export abstract class PacketPage extends UIBase {
  list!: ETileListView<HongBao>;
  /** The packets of the last reply. */
  protected items: HongBao[] = [];
  private _shown: HongBao[] = [];
  private _isDrawn = false;

  protected abstract readonly origin: EOrigin;
  /** Asks the server for the page's packets. */
  protected abstract requestList(): void;
  /** What a tap on a packet does that still waits for its owner. */
  protected abstract tapWaiting(packet: HongBao): void;

  override init(): void {
    this.on(ZongMenEvent.HONGBAORECEIVE, ({ body: { uniqueId, type } }) => {
      const packet = this.items.find((each) => each.uniqueId === uniqueId);
      if (!packet || !this.node.active) return;
      this.requestList();
      if (type === this.origin) gui.openLayer('lyJMHongBaoDetail', { ...packet, needTip: true });
    });
    this.on(ZongMenEvent.NEWHONGBAO, (packets) => {
      const isKnown = ({ uniqueId }: HongBao) => this.items.some((item) => item.uniqueId === uniqueId);
      if (!packets.every(isKnown)) return this.requestList();
      this.items = this.items.map((item) => packets.find(({ uniqueId }) => uniqueId === item.uniqueId) ?? item);
      this.draw(this.items);
    });
    this.followTime(thisHour, this.requestList);
    this.requestList();
  }

  /** Runs whenever the page is shown again. */
  override reset(): void {
    this.requestList();
  }

  /** Asks to take every packet of a kind. */
  send(type: string | number): void {
    for (const packet of this._shown) {
      if (String(packetRowOf(packet)?.type) !== String(type)) continue;
      if (jmHongBao.remainCount <= 0) return gui.tidTip('LYJMHONGBAO_7');
      this.take(packet);
    }
  }

  protected draw(packets: readonly HongBao[]): void {
    this._shown = jmHongBaoSort(clone([...packets]));
    this.list.setRows(this._shown, this.drawPacket, { keepPos: this._isDrawn, effect: !this._isDrawn });
    this._isDrawn = true;
    // A page that nobody sees must not say that the other one is empty.
    if (this.node.active) this.emit(ZongMenEvent.HONGBAOWITHOUTSHOW, !this._shown.length);
  }

  protected drawPacket(cell: TileNode, packet: HongBao, index: number): void {
    const { status, ts = 0 } = packet;
    jmHongBaoSetInfo(cell, packet, index, pfJMHongBaoAsset);
    fill(cell, { '.': () => this.tap(packet), btn: () => this.tap(packet) });
    const time = part(cell, 'time', CompCountDown);
    time.node.active = status !== FINISH;
    const showEnd = () => fill(cell, { time: gutil_char('LYJZFYMAIN_23') });
    if (status !== FINISH) time.init(expiryOf(ts || gd.sysTs), showEnd, '', convertSecondToTime5);
  }

  private tap(packet: HongBao): void {
    if (packet.status === FINISH) gui.openLayer('lyJMHongBaoDetail', packet);
    else if (packet.status === WAIT) this.tapWaiting(packet);
    else if (packet.status === RECEIVED) {
      if (jmHongBao.remainCount <= 0) gui.tidTip('LYJMHONGBAO_7');
      else if (!this.isWaiting) this.take(packet);
    }
  }

  private take({ uniqueId }: HongBao): void {
    this.waitFor(gnet.request(ZongMenProto.HONGBAORECEIVE, { uniqueId, type: this.origin }));
  }
}
