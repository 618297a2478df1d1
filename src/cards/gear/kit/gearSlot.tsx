import { qualityColorHex } from '@/game';
import { Component, fill, part } from '@/ui';
import { full, Glow, ink, ItemCell, type Place, type PrefabChildren, Rich, size, Sprite } from '@/ui/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { asBagItem, Corner, qualityOf, type WornPiece } from './pieceCell';

export interface GearSlotState {
  /** Without one, or without an id, the slot is empty. */
  piece?: WornPiece | null;
  /** A frame in place of an item's picture, such as a skill's icon. */
  icon?: string;
  isLocked?: boolean;
  /** Rich text below the slot: a name, or what opens the slot. */
  caption?: string;
  /** A short mark in the lower right corner, such as "+12". */
  corner?: string;
  dot?: boolean;
  onTap(): void;
}

export class GearSlotView extends Component {
  show({ piece, icon, isLocked = false, caption = '', corner = '', dot = false, onTap }: GearSlotState): void {
    const isEmpty = !piece?.id && !icon;
    setItemInfo({
      item: part(this, 'pfItem'),
      id: piece?.id,
      bagInfo: piece ? asBagItem(piece) : undefined,
      cb: onTap,
    });
    fill(this, {
      '.': { click: onTap, dot },
      aura: { show: !!piece?.id, color: qualityColorHex[qualityOf(piece?.id)] },
      pfItem: !!piece?.id,
      picture: { show: !!icon, frame: icon ?? null },
      hollow: isEmpty,
      add: !isLocked,
      lock: isLocked,
      corner: { show: !!corner, text: corner },
      caption,
    });
  }
}

interface GearSlotProps extends Place {
  /** A faint picture of what belongs in the slot. */
  hint?: string;
  /** The side of the cell. Unlike `scale`, it leaves the texts at their size. */
  cell?: number;
  children?: PrefabChildren;
}

const CELL = 112;

/** A place on a card that is locked, empty or holds a piece. */
export const GearSlot = ({ hint, cell = CELL, children, ...place }: GearSlotProps) => (
  <node name="slot" width={cell} height={cell} {...place}>
    <GearSlotView />
    <Glow name="aura" width={cell * 1.7} />
    <node width={CELL} height={CELL} scale={cell / CELL}>
      <node name="hollow" {...full}>
        <Sprite frame="items:q_1" color="#7d8f87" />
        {hint && (
          <node width={84} height={84} opacity={80}>
            <Sprite frame={hint} />
          </node>
        )}
        <node name="add" width={44} height={44}>
          <Sprite frame="ui:sign-plus" />
        </node>
        <node name="lock" width={44} height={44}>
          <Sprite frame="ui:sign-lock" />
        </node>
      </node>
      <ItemCell />
      <node name="picture" {...full}>
        <Sprite />
      </node>
    </node>
    <Corner x={cell / 2 - 4} y={18 - cell / 2} />
    <Rich
      name="caption"
      imageAtlas="items"
      y={-18 - cell / 2}
      width={144}
      height={30}
      size={size.note}
      color={ink.faint}
    />
    {children}
  </node>
);
