/*
 * Adds to `PacketPage` what the player's own packets need: their query, a filter for small ones
 * and a seal that hands a packet out. The reply to `requestList` arrives as an event, which stores
 * the list in `items` and draws it. The filter draws a selection and leaves `items` whole, so
 * switching it off needs no new query.
 */
import { gnet, gui, gxls } from '@/game';
import { fill, part, type TileNode, type Toggle } from '@/ui';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { EHongBaoStatus, type HongBao } from '../sectTypes';
import { EOrigin } from './jmHongBao';
import { PacketPage } from './packetPage';
import { packetRowOf } from './packetRules';
import { pfJMHongBaoAsset } from './pfJMHongBaoAsset';

/**
 * The place in `btnFrames` of the seal that hands a packet out.
 */
const SEND = 3;

/** The packets that the player has earned. */
export class PfMyHongBao extends PacketPage {
  filter!: Toggle;
  protected readonly origin = EOrigin.OWN;

  override init(): void {
    // Registered before `super.init`, which sends the first query.
    this.on(ZongMenEvent.HONGBAOGETMYLIST, ({ data }) => {
      this.items = data.list ?? [];
      this.draw(this.items);
    });
    this.filter.node.on('toggle', () => this.draw(this.filter.isChecked ? this.smallOnes() : this.items), this);
    super.init();
  }

  protected requestList(): void {
    gnet.query(ZongMenProto.HONGBAOGETMYLIST, {});
  }

  private smallOnes(): HongBao[] {
    const limit = gxls.getter.getJmConfig().redPacketJudge ?? 0;
    // The limit itself is excluded: with 100, a reward of 60 stays and one of 100 goes. A packet
    // without a row counts as 0.
    return this.items.filter((packet) => (packetRowOf(packet)?.reward[0]?.[1] ?? 0) < limit);
  }

  protected override drawPacket(cell: TileNode, packet: HongBao, index: number): void {
    // Has to run first: it gives a waiting packet the ordinary seal, which is then replaced by the
    // one for sending.
    super.drawPacket(cell, packet, index);
    const canSend = packet.status === EHongBaoStatus.WAIT;
    fill(cell, { btnIcon: false, btn: { show: true, ...(canSend && { frame: pfJMHongBaoAsset.btnFrames[SEND] }) } });
    part(cell, 'btn').scale = 1;
  }

  protected tapWaiting(packet: HongBao): void {
    // The player is the owner that such a packet waits for, so the tap leads to the window for
    // handing it out.
    gui.openLayer('lyJMHongBaoSendDetail', packet);
  }
}
