import { type Node, Sprite, tween, type UIBase } from '@/ui';
import { EGender } from '@/core/constants/gameCodes';
import { resourceUrl } from '@/core/constants/assetNames';

/** How far to the left the picture begins. */
const WAY = 200;

/** The large picture of the character that is being made: it comes in from the left. */
export class Portrait {
  /** One is on its way; nothing else is taken up meanwhile. */
  isLoading = false;

  constructor(
    private readonly owner: UIBase,
    private readonly node: Node,
  ) {}

  /** `done` is told in any case, and whether there is a picture. */
  show(gender: EGender, done: (isThere: boolean) => void): void {
    if (this.isLoading) return;
    this.isLoading = true;
    const { node } = this;
    const place = node.x;
    node.opacity = 0;
    const path = gender === EGender.MALE ? resourceUrl.liHui2Nan : resourceUrl.liHui2Nv;
    this.owner.load(path, 'frame', null, (_error, frame) => {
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
