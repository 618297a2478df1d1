import { gui } from '@/game';
import { fill, type Layers, type Node, type Skeleton, tween, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightBless: { tips: string };
  }
}

const SECONDS = 1.8;

/** Tells what a buff has given, and closes by itself. */
export class LyGuildFightBless extends UIBase {
  content!: Node;
  light!: Skeleton;

  override init({ tips }: Layers['lyGuildFightBless']): void {
    fill(this, { tips, '.': () => gui.closeLayer(this) });
    this.content.scale = 0.2;
    tween(this.content)
      .to(0.1, { scale: 1 })
      .call(() => this.light.play('chuxian|chixu'))
      .start();
    this.scheduleOnce(() => gui.closeLayer(this), SECONDS);
  }
}
