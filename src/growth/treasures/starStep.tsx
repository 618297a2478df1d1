/*
 * Lays out the two rows of stars and fills them. `showStarStep` needs a node made by `StarStep`,
 * because it looks up both rows by name.
 */
import { type Node, part, productStars } from '@/ui';
import { type Place, Sprite, Stars } from '@/ui/kit';

/** The stars before and after a star-up, with an arrow between them. */
export const StarStep = (place: Place) => (
  <node name="starStep" {...place}>
    <Stars name="lLayout" x={-140} star={36} gap={0} />
    <node width={32} height={32}>
      <Sprite frame="ui:sign-next" color="#c9a45c" />
    </node>
    <Stars name="rLayout" x={140} star={36} gap={0} />
  </node>
);

/**
 * Both rows are set on each call, so a step can be shown again with other stars.
 */
export function showStarStep(step: Node, before: number, after: number): void {
  productStars(part(step, 'lLayout'), before, 0);
  productStars(part(step, 'rLayout'), after, 0);
}
