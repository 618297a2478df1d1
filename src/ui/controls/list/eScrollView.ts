import { clamp, type Point } from '@/engine/math';
import { hasTweens, stopTweens, tween } from '@/engine/tween';
import { ScrollView } from '@/engine/widgets/scrollView';

/** The maximum flick speed in units per second. A glide lasts the speed divided by `BRAKE`, in seconds. */
const FASTEST = 2500;
const BRAKE = 400;

/** A scroll view whose content eases out after a flick and stops at its end. */
export class EScrollView extends ScrollView {
  private readonly _run = { left: 0 };

  override get isScrolling(): boolean {
    return super.isScrolling || hasTweens(this._run);
  }

  stopInertiaTween(): void {
    stopTweens(this._run);
  }

  override stopAutoScroll(): void {
    super.stopAutoScroll();
    this.stopInertiaTween();
  }

  protected override glide(velocity: Point): void {
    const speed = clamp(this.vertical ? velocity.y : velocity.x, -FASTEST, FASTEST);
    this.stopInertiaTween();
    if (!speed || !this.content) return;
    const run = this._run;
    let left = (run.left = speed);
    const step = () => {
      const by = left - run.left;
      left = run.left;
      this.moveContent(this.vertical ? 0 : by, this.vertical ? by : 0);
      if (!this._hasPassedEnd(speed)) return;
      this.stopInertiaTween();
      this.settle();
    };
    tween(run)
      .to(Math.abs(speed) / BRAKE, { left: 0 }, { easing: 'quartOut', onUpdate: step, onComplete: () => this.settle() })
      .start();
  }

  /** Whether the end that the content is moving towards is already visible. */
  private _hasPassedEnd(speed: number): boolean {
    const { offset, maxOffset } = this;
    if (this.vertical) return speed > 0 ? offset.y > maxOffset.y : offset.y < 0;
    return speed > 0 ? offset.x < 0 : offset.x > maxOffset.x;
  }
}
