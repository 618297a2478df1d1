/*
 * Shows a packet that the player has earned and asks the server to hand it out. The tap itself
 * doesn't close the window: the reply's event does, or the packet's expiry, whichever comes first.
 * A packet of an unknown kind leaves the icon and the texts empty.
 */
import { gd, getItemIconByID, gnet, gui, sprintf_g } from '@/game';
import { fill, UIBase } from '@/ui';
import { convertIntNum } from '@/core/text/shortNumber';
import { userMgr } from '@/player/userMgr';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import type { HongBao } from '../sectTypes';
import { fillLetter } from './letterParts';
import { expiryOf, packetRowOf } from './packetRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** A packet of the player's that waits to be handed out. */
    lyJMHongBaoSendDetail: HongBao;
  }
}

/** Hands a packet out to the sect. */
export class LyJMHongBaoSendDetail extends UIBase {
  override init(packet: HongBao): void {
    // The player is the giver here, so the letter gets the user's data where the details window
    // passes the packet.
    fillLetter(this, packet, userMgr.getUserData() ?? {});
    const row = packetRowOf(packet);
    const [item = 0, num = 0] = row?.reward[0] ?? [];
    fill(this, {
      icon: { frame: row ? getItemIconByID(item) : null },
      num: row ? convertIntNum(num) : '',
      amount: row ? sprintf_g('LYJMHONGBAOSENDDETAIL_1', row.amount) : '',
      btnSend: () => this.send(packet),
    });
    const close = () => gui.closeLayer(this);
    this.on(ZongMenEvent.HONGBAOSEND, close);
    // A packet without a time counts from today. The default is read once, so the end doesn't move
    // while the window is open. For any hour of 1 March it is the start of 8 March.
    const { ts = gd.sysTs } = packet;
    this.followTime(() => gd.sysTs >= expiryOf(ts), close);
  }

  private send({ uniqueId }: HongBao): void {
    // Ignores further taps while a request is under way, so that a packet isn't sent twice.
    if (!this.isWaiting) this.waitFor(gnet.request(ZongMenProto.HONGBAOSEND, { uniqueId }));
  }
}
