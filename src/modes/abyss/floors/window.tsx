import { Mask, type Place, Sprite } from '@/ui/kit';

/** A look into a floor: a part of its backdrop. The child "picture" takes the frame. */
export const FloorWindow = ({ width = 600, height = 130, floor, ...place }: Place & { floor?: number }) => (
  <node name="window" width={width} height={height} {...place}>
    <Mask />
    <node name="picture" y={-0.16 * width} width={width} height={2 * width}>
      <Sprite frame={floor ? pictureOf(floor) : null} />
    </node>
  </node>
);

export const pictureOf = (floor: number): string => `sprite/landscape/abyssFloor${floor}`;
