import { gui, gutil_char, sprintfRich } from '@/game';
import { fill, UIBase } from '@/ui';
import { xdzdMgr } from '../xdzdMgr';
import { XdzdEvent } from '../xdzdProto';
import { XdzdUtils } from '../xdzdUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXDZDGuessRedPacket: void;
  }
}

/** Opening it takes the round's red packet. */
export class LyXDZDGuessRedPacket extends UIBase {
  override init(): void {
    fill(this, { lb_amount: '' });
    this.on(XdzdEvent.RECEICE_REDPACKET, (amount) =>
      fill(this, { lb_amount: sprintfRich(gutil_char('PFXDZDGUESS_16'), XdzdUtils.getGueessSpendIcon(), amount) }),
    );
    // After a refusal, which has shown its reason, there is nothing left to see.
    this.waitFor(xdzdMgr.receiveRedPacket(), undefined, () => gui.closeLayer(this));
  }
}
