import { type Node, Sprite, tween, type UIBase } from '@/ui';
import { EGender } from '@/core/constants/gameCodes';
import { resourceUrl } from '@/core/constants/assetNames';

/** The distance from which the portrait slides in. */
const WAY = 200;

export const portraitOf = (gender: EGender | undefined): string =>
  gender === EGender.MALE ? resourceUrl.liHui2Nan : resourceUrl.liHui2Nv;

/** The new character's large portrait, which slides in from the left. */
export class Portrait {
  /** Whether a portrait is loading. Further requests are ignored meanwhile. */
  isLoading = false;

  constructor(
    private readonly owner: UIBase,
    private readonly node: Node,
  ) {}

  /** Loads and shows a portrait. `done` receives whether it could be loaded. */
  show(gender: EGender, done: (isThere: boolean) => void): void {
    if (this.isLoading) return;
    this.isLoading = true;
    const { node } = this;
    const place = node.x;
    node.opacity = 0;
    this.owner.load(portraitOf(gender), 'frame', null, (_error, frame) => {
      if (!frame) {
        this.isLoading = false;
        done(false);
        return;
      }
      node.getComponent(Sprite)!.frame = frame;
      node.x = place - WAY;
      tween(node).to(0.5, { opacity: 255 }, { easing: 'smooth' }).start();
      tween(node)
        .to(0.25, { x: place })
        .call(() => {
          this.isLoading = false;
          done(true);
        })
        .start();
    });
  }
}
