import { FrameAnimation } from '@/engine/draw/frameAnimation';
import { Sprite } from '@/engine/draw/sprite';
import { clamp } from '@/engine/math';
import type { PrefabChildren } from '@/engine/prefab/element';
import { ink, outlined, size } from '../ink';
import { full, type Place } from '../place';
import { Text } from '../text/text';

/** The side of an item cell, in which its parts are placed; other sizes are scaled from it. */
export const ITEM_CELL = 112;

/** The count's height in a cell, and above a row of stars. */
export const COUNT_Y = { plain: -39, aboveStars: -19 };

/** A small cell has a larger count, which would be illegible otherwise. */
const countSize = (shown: number) => clamp(Math.round((size.note * ITEM_CELL) / shown), size.small, size.large);

interface ItemCellProps extends Omit<Place, 'height'> {
  /** The side that the cell is scaled to. */
  width?: number;
  /** The side at which the cell appears, if its parent scales it. */
  shown?: number;
  /** Initial content, shown until `setItemInfo` fills the cell. */
  icon?: string;
  quality?: number;
  num?: string;
  children?: PrefabChildren;
}

/** An item's icon on a background in the colour of its quality. `setItemInfo` finds the children by name. */
export const ItemCell = ({
  icon,
  quality = 1,
  num = '',
  width = ITEM_CELL,
  scale = width / ITEM_CELL,
  shown = scale * ITEM_CELL,
  children,
  ...place
}: ItemCellProps) => (
  <node name="pfItem" scale={scale} {...place} width={ITEM_CELL} height={ITEM_CELL}>
    <node name="bg" {...full}>
      <Sprite frame={`items:q_${quality}`} />
    </node>
    <node name="icon" width={96} height={96}>
      <Sprite frame={icon ? `items:${icon}` : null} />
    </node>
    <node name="ndCircle" width={108} height={108} active={false}>
      <Sprite />
    </node>
    <node name="itemLight" {...full} active={false}>
      <Sprite frame="ui:select-frame" />
    </node>
    <node name="sTag" width={132} height={132} active={false}>
      <Sprite />
      <FrameAnimation />
    </node>
    <node name="chip" left={3} top={3} width={34} height={34} active={false}>
      <Sprite frame="items:suiPian" />
    </node>
    <node name="zy" right={4} top={4} width={34} height={34} active={false}>
      <Sprite />
    </node>
    <node name="yy" right={4} top={4} width={32} height={32} active={false}>
      <Sprite />
    </node>
    <node name="stars" x={-45} y={-33} active={false}>
      <node name="star" width={20} height={20}>
        <Sprite frame="items:star_1" />
      </node>
    </node>
    <Text name="lv" x={-46} y={40} align="left" size={size.note} bold color={ink.text} {...outlined} />
    <Text name="ndLv" x={48} y={40} align="right" size={size.note} bold color={ink.gold} {...outlined} />
    <Text
      name="num"
      text={num}
      x={49}
      y={COUNT_Y.plain}
      width={102}
      height={36}
      align="right"
      size={countSize(shown)}
      bold
      color={ink.text}
      {...outlined}
    />
    {children}
  </node>
);
