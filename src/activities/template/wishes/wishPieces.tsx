import { getItemIconByID, type Goods } from '@/game';
import { fill, type Node } from '@/ui';
import { Countdown, Enter, Float, Glow, ink, type Place, type PrefabChildren, Rich, size, Text } from '@/ui/kit';
import { Picture } from '@/cards/recruit/reveal/revealPieces';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { DrawPanel } from '@/items/kit';

/** What the pool holds besides the wish, afloat around it. */
export const Bubbles = ({ places, color }: { places: readonly (readonly [x: number, y: number])[]; color: string }) => (
  <node name="bubbles">
    {places.map(([x, y], index) => (
      <node name="bubble" x={x} y={y} width={92} height={92}>
        <Float reach={10} seconds={3.4 + 0.3 * index} />
        <Glow color={color} width={180} />
        <Picture frame="ui:round" width={92} />
        <Picture name="icon" width={64} />
        <Text name="num" y={-36} size={size.note} outline={2} outlineColor={ink.rim} width={90} height={28} />
      </node>
    ))}
  </node>
);

/** Bubbles without a good are hidden. */
export function showBubbles(bubbles: Node, goods: readonly Goods[]): void {
  bubbles.children.forEach((bubble, index) => {
    const [id, num = 0] = goods[index] ?? [];
    bubble.active = !!id;
    if (id)
      fill(bubble, {
        '.': () => showItemDetail(id),
        icon: { frame: getItemIconByID(id) },
        num: num > 1 ? `×${num}` : '',
      });
  });
}

/** Lamps that are lit one after another while the wish comes nearer; `picture` has the forms "-on" and "-off". */
export const Lights = ({
  picture,
  places,
  width,
  height,
}: {
  picture: string;
  places: readonly (readonly [x: number, y: number])[];
  width: number;
  height: number;
}) => (
  <node name="lights">
    {places.map(([x, y]) => (
      <node name="light" x={x} y={y}>
        <Picture frame={`sprite/wishes/${picture}-off`} width={width} height={height} />
        <node name="lit">
          <Glow color="#ffb45a" width={2.4 * width} y={height / 6} />
          <Picture frame={`sprite/wishes/${picture}-on`} width={width} height={height} />
        </node>
      </node>
    ))}
  </node>
);

interface WishPanelProps extends Place {
  oneTid: string;
  tenTid: string;
  skipKey: string;
  children?: PrefabChildren;
}

/** The draw buttons with the time until the next free draw, and how many draws jade still pays for. */
export const WishPanel = ({ oneTid, tenTid, skipKey }: WishPanelProps) => (
  <node bottom={12} width={672} height={260}>
    <Enter delay={0.15} />
    <DrawPanel oneTid={oneTid} tenTid={tenTid} skipKey={skipKey} />
    <Countdown name="refreshTime" x={-222} y={-94} />
    <Rich name="labelLastTime" x={222} y={-94} size={size.small} width={200} height={32} />
  </node>
);
