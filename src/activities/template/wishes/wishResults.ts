import { type Goods, gui } from '@/game';
import { UIBase, UIType } from '@/ui';
import { prizeOf, type ResultGridView } from '@/cards/recruit/reveal/resultGrid';
import { askToWish, shownCosts } from './wishDraws';

interface WishResult {
  /** One for each draw. */
  reward: readonly Goods[];
  activityId: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXinYuanRecruitAction: WishResult;
    lyIPLinkRecruitAction: WishResult;
  }
}

/** The prizes of the wishes for cards. Drawing again leaves the layer open, and it then shows the next prizes. */
export class WishResults extends UIBase {
  protected override _uiType = UIType.NORMAL;
  grid!: ResultGridView;

  override init(result: WishResult): void {
    this.reset(result);
  }

  override reset({ reward, activityId }: WishResult): void {
    const num = reward.length === 1 ? 1 : 10;
    this.grid.reveal(reward.map(prizeOf));
    this.grid.spend.show(shownCosts(activityId, num));
    this.grid.setActions({
      onConfirm: () => gui.closeLayer(this),
      again: { num, onDraw: () => this.isWaiting || this.drawAgain(activityId, num) },
    });
  }

  private drawAgain(activityId: number, num: 1 | 10): void {
    askToWish(activityId, num, (request) =>
      this.waitFor(request, ({ data }) => {
        const reward = (data.reward ?? []).map(({ id = 0, num: count = 0 }): Goods => [id, count]);
        this.reset({ reward, activityId });
      }),
    );
  }
}
