import { ECardSpineUrl } from '@/core/constants/assetNames';
import { smCardPublicAsset } from '@/cards/art/smCardPublicAsset';
import { fill, Skeleton, tween, UIBase } from '@/ui';
import { Float, Glow, Motes, type Place, ref, Sprite } from '@/ui/kit';

/** The figure of whoever speaks in a panel of the world. */
export class SpeakerView extends UIBase {
  cardSpine!: Skeleton;

  /** Without a model a lantern shows. */
  show(model: string | undefined, folder = ECardSpineUrl.BIG): void {
    const { cardSpine } = this;
    fill(this, { lantern: !model });
    if (!model) return;
    smCardPublicAsset.getCardSpine(
      folder + model,
      cardSpine,
      (data) => {
        if (!data) return;
        cardSpine.data = data;
        cardSpine.play('Relax', true);
        cardSpine.node.opacity = 1;
        tween(cardSpine.node).to(0.5, { opacity: 255 }, { easing: 'smooth' }).start();
      },
      this,
    );
  }
}

/** A figure in warm light, with its feet at the node's position. */
export const Speaker = ({ figureScale = 1, ...place }: Place & { figureScale?: number }) => (
  <node name="speaker" {...place}>
    <SpeakerView cardSpine={ref('./cardSpine', Skeleton)} />
    <Glow y={220} width={820} color="#ffe2a0" />
    <Motes y={160} color="#ffe9b8" />
    <node name="cardSpine" scale={figureScale}>
      <Skeleton />
    </node>
    <node name="lantern" y={200} width={200} height={200} active={false}>
      <Sprite frame="ui:icon-lantern-flame" />
      <Float />
    </node>
  </node>
);
