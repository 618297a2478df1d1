import { Skeleton } from '@/engine/skeleton/skeleton';
import { tween } from '@/engine/tween';
import { UIBase } from '../base/uiBase';
import type { LoadingArgument } from '../stacks/loadingStack';

const FADE_TIME = 0.3;

/** The loading view. It blocks all touches and shows a spinner after a delay. */
export class LyLoading extends UIBase {
  skt!: Skeleton;

  override init(argument: LoadingArgument): void {
    const { ts = 0, delay = 0 } = typeof argument === 'object' ? argument : {};
    this.node.active = true;
    this.unscheduleAll();
    if (ts) this.scheduleOnce(this.close, ts);
    if (delay) {
      this.skt.node.active = false;
      this.scheduleOnce(this.showSpinner, delay);
    } else this.showSpinner();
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
