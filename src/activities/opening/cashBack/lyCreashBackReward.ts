import { gui, gutil_char, sprintfRich } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import { activityMgr } from '../../activityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCreashBackReward: void;
  }
}

/** Asks whether this character shall have the rebate, which an account gets only once. */
export class LyCreashBackReward extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'CASH_BACK_TITLE' });
    part(this, 'goods', GoodsRowView).show(activityMgr.fanLi?.reward ?? []);
    fill(this, {
      lb_tip: sprintfRich(gutil_char('LYCRASHBACK_4'), userMgr.name),
      btnno: () => gui.closeLayer(this),
      btnOK: () => {
        gui.closeLayer(this);
        activityMgr.getFanLiReward();
      },
    });
  }
}
