import { gd, type Goods, gui, showRewardsByTips } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { CostButtonView } from '@/items/kit';
import type { RewardItem } from '@/net/proto/messages';
import { type BoardRow, hasEmptySlot, STEP_SLOTS, type Walk } from './boardRows';
import { WalkBoardView } from './walkBoard';

type StepRoute = 'activity.yunYouHandler.yunYouUseStep' | 'activity.dxjrhdHandler.miniGameUseStep';

/** A walk over a board: an appraisal fills four slots with steps, and each step leads to another stone. */
export abstract class WalkLayer extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  /** Where the player's choice to skip the walks is kept. */
  protected abstract readonly skipKey: string;
  protected abstract get walk(): Walk | undefined;
  protected abstract get rows(): BoardRow[];
  /** What fills the empty slots. */
  protected abstract get appraisalCost(): Goods[];
  protected abstract sendAppraisal(): PendingRequest;
  protected abstract sendStep(idx: number, cur: number): PendingRequest<StepRoute>;
  /** Draws what the screen shows besides the board and the slots. */
  protected abstract drawRest(): void;
  protected onLanded(_cur: number): void {}

  protected isWalking = false;
  /** Goods that are paid but not shown yet. */
  private won: RewardItem[] = [];
  /** Other goods have been laid out while the player was busy. */
  private isStale = false;

  protected get board(): WalkBoardView {
    return part(this, 'board', WalkBoardView);
  }

  /** Whether something is going on that a step or the way out has to wait for. */
  protected get isBusy(): boolean {
    return this.isWalking || this.isWaiting;
  }

  protected begin(): void {
    for (let idx = 0; idx < STEP_SLOTS; idx++) fill(this, { [`btnStep${idx + 1}`]: () => this.useStep(idx) });
    fill(this, { btnSkip: () => this.toggleSkip() });
    this.drawSkip();
    this.layOut();
  }

  /** Lays the board out anew, at once or when the figure has arrived. */
  protected refreshBoard(): void {
    this.isStale = true;
    if (!this.isBusy) this.layOut();
  }

  protected redraw(): void {
    const { steps = [] } = this.walk ?? {};
    for (let idx = 0; idx < STEP_SLOTS; idx++) {
      const step = steps[idx] ?? 0;
      fill(part(this, `btnStep${idx + 1}`), { foot: !!step, num: step || '' });
    }
    this.board.aim(this.isWalking ? [] : steps);
    part(this, 'appraise', CostButtonView).show({
      costs: this.appraisalCost,
      onPay: () => this.appraise(),
      onShort: (missing) => (this.isFull ? gui.tidTip('LYYYMAIN_4') : gotoItemSource(missing)),
    });
    this.drawRest();
  }

  /** A walk that is cut short has been paid already. */
  override onClose(): void {
    this.board.stop();
    this.showWon();
  }

  private get isFull(): boolean {
    return !hasEmptySlot(this.walk ?? {});
  }

  private layOut(seconds = 0): void {
    this.isStale = false;
    const { cur = 0, passIdxArr = [] } = this.walk ?? {};
    this.board.show(this.rows, (index) => passIdxArr.includes(index));
    this.board.stand(cur, seconds);
    this.redraw();
  }

  private appraise(): void {
    if (this.isFull) return gui.tidTip('LYYYMAIN_4');
    if (this.isBusy) return;
    const redraw = () => (this.isStale ? this.layOut() : this.redraw());
    this.waitFor(this.sendAppraisal(), redraw, redraw);
  }

  protected useStep(idx: number): void {
    if (!this.board.isComplete) return;
    if (this.isBusy) return gui.tidTip('LYYYMAIN_10');
    const { cur = 0, steps = [] } = this.walk ?? {};
    if (!steps[idx]) return;
    this.waitFor(
      this.sendStep(idx, cur),
      ({ data: { reward = [] } }) => {
        this.won = reward;
        this.follow(cur);
      },
      // Without the reply, the figure may have moved all the same.
      () => this.layOut(),
    );
  }

  private follow(from: number): void {
    const { cur = 0 } = this.walk ?? {};
    const land = () => {
      this.isWalking = false;
      this.board.take(cur);
      if (this.isStale) this.layOut();
      else this.redraw();
      this.showWon();
      this.onLanded(cur);
    };
    if (this.isStale || cur < from) {
      this.layOut(1);
      return land();
    }
    if (gd.user.get(this.skipKey, false)) {
      this.board.stand(cur);
      return land();
    }
    this.isWalking = true;
    this.redraw();
    this.board.walk(from, cur, land);
  }

  private showWon(): void {
    showRewardsByTips(this.won);
    this.won = [];
  }

  private toggleSkip(): void {
    gd.user.set(this.skipKey, !gd.user.get(this.skipKey, false));
    this.drawSkip();
  }

  private drawSkip(): void {
    fill(part(this, 'btnSkip'), { check: !!gd.user.get(this.skipKey, false) });
  }
}
