import { Glow, type Place, Spin, Sprite } from '@/ui/kit';

/** The star of one class inside a turning ring. "idx" is the star and "glow" its light. */
export const ClassStar = (place: Place) => (
  <node width={164} height={164} {...place}>
    <node width={250} height={250} opacity={120}>
      <Sprite frame="ui:glow" color="#6f7fe0" blend="add" />
    </node>
    <Glow width={260} />
    <node width={164} height={164}>
      <Sprite frame="sprite/emblem/ring" />
      <Spin speed={3} />
    </node>
    <node name="idx" width={92} height={92}>
      <Sprite frame="ui:icon-round-star.gold" />
    </node>
  </node>
);
