import { fill, Skeleton, UIBase } from '@/ui';
import type { Node } from '@/engine/node';
import { BlockInput, full, type PrefabChildren, ref, Sprite } from '@/ui/kit';
import { Effect, SkipButton } from '@/cards/recruit/reveal/revealPieces';

export class WishMomentView extends UIBase {
  skeleton!: Skeleton;
  private _done: (() => void) | undefined;

  /** Plays over the whole layer: "animation", and then "granted" if the wish is among the prizes. */
  play(layer: Node | null, isGranted: boolean, done: () => void): void {
    const { node, skeleton } = this;
    this._done = done;
    if (layer) node.parent = layer;
    node.active = true;
    const finish = () => {
      node.active = false;
      skeleton.clear();
      this.end();
    };
    fill(this, { btnSkip: finish });
    skeleton.play('animation', false, () => {
      if (isGranted && node.active) skeleton.play('granted', false, finish);
      else finish();
    });
  }

  /** The prizes are also shown if the event ends, and closes its screen, before they have appeared. */
  override onRemove(): void {
    this.end();
  }

  private end(): void {
    const done = this._done;
    this._done = undefined;
    done?.();
  }
}

interface WishMomentProps {
  /** A skeleton with the animations "animation" and "granted". */
  path: string;
  shade: string;
  /** Stands behind the skeleton. */
  children?: PrefabChildren;
}

/** What happens between a wish and its prizes. */
export const WishMoment = ({ path, shade, children }: WishMomentProps) => (
  <node name="moment" {...full} active={false}>
    <WishMomentView skeleton={ref('./effect', Skeleton)} />
    <Sprite frame="ui:white" color={shade} alpha={235} />
    <BlockInput />
    {children}
    <Effect path={path} y={60} />
    <SkipButton />
  </node>
);
