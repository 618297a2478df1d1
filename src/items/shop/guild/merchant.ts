import { fill, type Node, type Skeleton, tween, UIBase } from '@/ui';

/** Who stands behind a counter, and what they say. */
export interface Keeper {
  /** The path of the figure. */
  figure: string;
  greeting: string;
}

const FADE_IN = 0.5;

/** The figure behind the counter, and its greeting. */
export class Merchant extends UIBase {
  figure!: Skeleton;
  speech!: Node;

  playAction({ figure: path, greeting }: Keeper): void {
    const { figure, speech } = this;
    speech.active = false;
    fill(speech, { greeting });
    this.load(path, 'skeleton', null, (_error, data) => {
      figure.data = data;
      figure.play('Relax', true);
      figure.node.opacity = 0;
      tween(figure.node).to(FADE_IN, { opacity: 255 }).start();
      speech.active = true;
    });
  }
}
