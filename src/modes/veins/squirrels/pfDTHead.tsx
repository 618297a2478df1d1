import { headIconById } from '@/game';
import { fill, UIBase } from '@/ui';
import { Head, ink, type Place, size, Sprite, Text } from '@/ui/kit';

/** A head that marks one side of a pull. */
export class PfDTHead extends UIBase {
  /** `lead` marks the side that is ahead, and `self` the player's own. Without squirrels the head is a faint shadow. */
  show(count: number, lead: boolean, self: boolean, icon: number | undefined): void {
    this.node.opacity = count ? 255 : 90;
    fill(this, {
      noHead: !count,
      headIcon: { show: count > 0, frame: headIconById(icon ?? 1001) },
      count: count ? `×${count}` : '',
      lead,
      self,
    });
  }
}

export const DTHead = (place: Place) => (
  <Head {...place}>
    <PfDTHead />
    <node name="self" active={false} y={-50} width={34} height={34}>
      <Sprite frame="ui:mark-picked" />
    </node>
    <node name="lead" active={false} y={56} width={44} height={44}>
      <Sprite frame="ui:icon-laurel-crown.gold" />
    </node>
    <Text name="count" x={40} y={-34} size={size.large} bold outline={2} outlineColor={ink.rim} />
  </Head>
);
