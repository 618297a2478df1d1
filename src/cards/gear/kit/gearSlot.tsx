import { Component, fill, part } from '@/ui';
import { full, ink, ItemCell, type Place, type PrefabChildren, Rich, size, Sprite } from '@/ui/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { asBagItem, Corner, type WornPiece } from './pieceCell';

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

/** A place on a card that is locked, empty or holds a piece. `hint` is a faint picture of what belongs there. */
export const GearSlot = ({ hint, children, ...place }: Place & { hint?: string; children?: PrefabChildren }) => (
  <node name="slot" width={112} height={112} {...place}>
    <GearSlotView />
    <node name="hollow" {...full}>
      <Sprite frame="items:q_1" color="#7d8f87" />
      {hint && (
        <node width={84} height={84} opacity={55}>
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
    <Corner />
    <Rich name="caption" imageAtlas="items" y={-74} width={144} height={30} size={size.note} color={ink.faint} />
    {children}
  </node>
);
