import { type Goods, gui } from '@/game';
import { UIBase, UIType } from '@/ui';
import { prizeOf, type ResultGridView } from '../reveal/resultGrid';
import { wcDataMgr } from './wcDataMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** One reward for each draw. */
    lyDFWcRecruitAction: readonly Goods[];
  }
}

/** The rewards of a wish. Drawing again leaves it open, and it then shows the next rewards. */
export class LyDFWcRecruitAction extends UIBase {
  protected override _uiType = UIType.NORMAL;
  grid!: ResultGridView;

  override init(rewards: readonly Goods[]): void {
    this.reset(rewards);
  }

  override reset(rewards: readonly Goods[]): void {
    const num = rewards.length === 1 ? 1 : 10;
    this.grid.reveal(rewards.map(prizeOf));
    this.grid.spend.show(wcDataMgr.getSpend(num).spend);
    this.grid.setActions({ onConfirm: () => gui.closeLayer(this), again: { num, onDraw: () => this.drawAgain(num) } });
  }

  private drawAgain(size: number): void {
    if (!this.isWaiting && wcDataMgr.checkDraw(size)) this.waitFor(wcDataMgr.drawReq(size));
  }
}
