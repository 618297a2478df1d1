import { BlockInput } from '@/engine/input/blockInput';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { tween } from '@/engine/tween';
import { UIBase } from '../base/uiBase';
import type { LoadingArgument } from '../stacks/loadingStack';

const FADE_TIME = 0.3;

/** The loading view: a spinner, which may appear after a delay and block all touches. */
export class LyLoading extends UIBase {
  skt!: Skeleton;

  override init(argument: LoadingArgument): void {
    const { ts = 0, delay = 0, isPassable = false } = typeof argument === 'object' ? argument : {};
    const block = this.node.getComponent(BlockInput)!;
    // Whoever takes the view over from a passable one doesn't interrupt its spinner.
    const isSpinning = this.node.active && !block.enabled;
    this.node.active = true;
    block.enabled = !isPassable;
    this.unscheduleAll();
    if (ts) this.scheduleOnce(this.close, ts);
    if (isSpinning) return;
    this.skt.node.active = false;
    if (delay) this.scheduleOnce(this.showSpinner, delay);
    else this.showSpinner();
  }

  private close(): void {
    this.unscheduleAll();
    this.node.active = false;
  }

  private showSpinner(): void {
    const spinner = this.skt;
    spinner.node.active = true;
    spinner.play('Loding', true);
    spinner.alpha = 10;
    tween(spinner).to(FADE_TIME, { alpha: 255 }).start();
  }
}
