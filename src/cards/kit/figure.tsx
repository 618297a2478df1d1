import { stopTweens, tween, UIBase } from '@/ui';
import { type Place, ref, Skeleton } from '@/ui/kit';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { smCardPublicAsset } from '../art/smCardPublicAsset';
import { cardRowOf } from '../cardValues';

const FADE_IN = 0.3;

interface FigureOptions {
  /** The size of the figure: `NORMAL`, `BIG` or `FIGHT`. */
  folder?: ECardSpineUrl;
  onShown?: () => void;
}

export class FigureView extends UIBase {
  skeleton!: Skeleton;

  private _path = '';

  /** Fades in the figure of a card id, or clears it. A figure that arrives after the next call is dropped. */
  show(id: number | null | undefined, { folder = ECardSpineUrl.NORMAL, onShown }: FigureOptions = {}): void {
    const model = cardRowOf(id ?? undefined)?.cardModel;
    this.showPath(model ? folder + model : '', onShown);
  }

  /** The same for the path of any figure, such as one of `getSpineUrl`. */
  showPath(path: string, onShown?: () => void): void {
    const { skeleton } = this;
    if (path === this._path && skeleton.data) {
      onShown?.();
      return;
    }
    this._path = path;
    stopTweens(skeleton.node);
    skeleton.data = null;
    if (!path) return;
    smCardPublicAsset.getCardSpine(
      path,
      skeleton,
      (data) => {
        if (!data || this._path !== path) return;
        skeleton.data = data;
        skeleton.play('Relax', true);
        skeleton.node.opacity = 0;
        tween(skeleton.node).to(FADE_IN, { opacity: 255 }, { easing: 'smooth' }).start();
        onShown?.();
      },
      this,
    );
  }
}

/** A card's animated figure, with its feet at the node's position. */
export const Figure = (place: Place) => (
  <node name="figure" {...place}>
    <FigureView skeleton={ref('./cardSpine', Skeleton)} />
    <node name="cardSpine">
      <Skeleton />
    </node>
  </node>
);
