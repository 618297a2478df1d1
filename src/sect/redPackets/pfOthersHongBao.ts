/*
 * Fills the page of the other members' packets and the two counts above its grid. The packets come
 * as the reply to `requestList`, the counts from the shared `jmHongBao`, and each has an event of
 * its own, so the counts can change without the list being drawn again.
 */
import { gnet, gui, iconNameOf, sprintf_g } from '@/game';
import { fill, type TileNode } from '@/ui';
import { EResourceId } from '@/core/constants/goods';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { EHongBaoStatus, type HongBao } from '../sectTypes';
import { EOrigin, jmHongBao } from './jmHongBao';
import { PacketPage } from './packetPage';

/** The packets of the other members. */
export class PfOthersHongBao extends PacketPage {
  protected readonly origin = EOrigin.OTHERS;

  override init(): void {
    this.on(ZongMenEvent.HONGBAOGETLIST, ({ data }) => {
      this.items = data.list ?? [];
      this.draw(this.items);
    });
    this.on(ZongMenEvent.HONGBAODATA, this.showCounts);
    super.init();
    // The counts may have arrived before this page began to listen, so they are drawn once without
    // waiting for their event.
    this.showCounts();
  }

  protected requestList(): void {
    gnet.query(ZongMenProto.HONGBAOGETLIST, {});
  }

  private showCounts(): void {
    const total = jmHongBao.data?.total ?? 0;
    // A remainder below 0 is shown as 0. Before any data has come in, the total is 0 too.
    fill(this, {
      left: sprintf_g('LYJMHONGBAO_2', Math.max(0, jmHongBao.remainCount)),
      right: sprintf_g('LYJMHONGBAO_3', iconNameOf(EResourceId.XIAN_YU), total),
    });
  }

  protected override drawPacket(cell: TileNode, packet: HongBao, index: number): void {
    super.drawPacket(cell, packet, index);
    const isWaiting = packet.status === EHongBaoStatus.WAIT;
    // Shows one seal or the other. A packet still waiting for its owner has no `btn` to tap, but a
    // tap on the cell itself still reaches `tapWaiting`.
    fill(cell, { btnIcon: isWaiting, btn: !isWaiting });
  }

  protected tapWaiting(): void {
    // Only the owner can hand the packet out, so a tip is all that a tap gets here.
    gui.tidTip('LYJMHONGBAO_6');
  }
}
