import { gd, gui, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import type { GoodsRowView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { type YfykMyMine, YiYuZhanChangEvent as Events } from '../mineProto';
import { COLLECT_AFTER, gatheringMs, mineKind } from '../mineRules';
import { MineDot, yiYuZhanChangMgr } from '../yiYuZhanChangMgr';
import { drawMarks, drawVein, showYield } from './vein';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMyYuKuang: void;
  }
}

/** The player's own slot, and what it has gathered. */
export class LyMyYuKuang extends UIBase {
  content!: Node;
  goods!: GoodsRowView;

  private mine: YfykMyMine | undefined;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'LYMYYUKUANG_5' });
    this.on(Events.YUN_FU_YU_KUANG_REFRESH_MY_INFO, this.show);
    fill(this, {
      btnRewards: () => {
        if (this.mine) showYield(this.mine.ksId);
      },
      btnCollect: () => this.collect(),
    });
    redPointMgr.setRedPointNode(MineDot.GAIN, part(this, 'btnCollect'));
    this.schedule(this.showProgress, 1);
    // The mine yields something every minute.
    this.schedule(() => yiYuZhanChangMgr.getYFYKMyMine(), 60);
    this.show();
    yiYuZhanChangMgr.getYFYKMyMine();
  }

  private get receivedTs(): number {
    return this.mine?.gain?.receivedTs ?? 0;
  }

  private show(): void {
    this.mine = yiYuZhanChangMgr.getYFYKMyMineData();
    // Somebody has just taken the slot.
    if (this.mine && !this.receivedTs) return gui.closeLayer(this);
    const { ksId = 0, kcId = 0, defence, gain } = this.mine ?? {};
    const reward = gain?.reward ?? [];
    drawVein(this.node, { ksId, kcId });
    drawMarks(this.node, defence);
    this.goods.show(reward.map(({ id = 0, num = 0 }) => ({ id, num })));
    fill(this, { veinName: sprintf_g('LYYFYKMAIN_0', mineKind(ksId)?.level ?? ''), empty: !reward.length });
    this.showProgress();
  }

  private showProgress(): void {
    const share = Math.min(1, Math.max(0, (gd.sysTs - this.receivedTs) / gatheringMs()));
    fill(this, { progress: { progress: share }, 'progress/txt': `${Math.floor(100 * share)}%` });
  }

  private collect(): void {
    if (!this.mine || this.isWaiting) return;
    if (gd.sysTs - this.receivedTs <= COLLECT_AFTER) return gui.tidTip('LYMYYUKUANG_6');
    this.waitFor(yiYuZhanChangMgr.receiveYFYKGain());
  }
}
