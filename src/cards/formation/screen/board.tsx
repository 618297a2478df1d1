/*
 * Draws a team on a board of two rows of three and turns touches into swaps and taps. It changes
 * no team itself: the owner passes the cards to `show`, receives positions through `onSwap` and
 * `onTap`, and calls `show` again with the result. A card node belongs to its position for good,
 * so a dragged node goes home before the owner hears of the swap. The slots stay still underneath
 * and tell where the finger is.
 */
import { gd } from '@/game';
import { Component, fill, type Node, part } from '@/ui';
import { full, Glow, ink, type Place, size, Sprite, Text, Title } from '@/ui/kit';
import type { NodeTouch } from '@/engine/input/touch';
import { smCardPublicAsset as art } from '../../art/smCardPublicAsset';
import { cardRowOf, starQuality } from '../../cardValues';
import { smUpdateUIForStar } from '../../cells';
import type { SMCard } from '../../store/smCard';

const POSITIONS = [1, 2, 3, 4, 5, 6];
const CARD = { width: 140, height: 176 };
/** A touch that stays within these limits is a tap. */
const TAP_REACH = 30;
const TAP_MS = 200;
const HELD_PRIORITY = 100;
const HELD_SCALE = 1.08;

/**
 * Columns are 164 apart and centred on 0: position 1 lies at (-164, 100), position 5 at (0, -100).
 */
const placeOf = (position: number) => ({ x: (((position - 1) % 3) - 1) * 164, y: position <= 3 ? 100 : -100 });
/**
 * Cards further right lie above their neighbours, and within a column the upper row lies above the
 * lower: positions 1, 4, 3 and 6 give 9, 6, 27 and 24. All stay below HELD_PRIORITY, so a held
 * card covers the rest.
 */
const priorityOf = (position: number) => 10 * (((position - 1) % 3) + 1) - position;

/**
 * The card being held. While it is set, `finger` is the only one whose moves and end count.
 */
interface Grip {
  position: number;
  finger: number;
  startTs: number;
  /** The offset from the finger to the card's centre. */
  dx: number;
  dy: number;
}

/** The six positions of a team. The player drags a card to another position, or taps it. */
export class BoardView extends Component {
  onSwap: (one: number, other: number) => void = () => {};
  onTap: (position: number) => void = () => {};

  private _blocked: readonly number[] = [];
  private _grip: Grip | undefined;

  override onLoad(): void {
    for (const position of POSITIONS) {
      const card = this.cardAt(position);
      card.on('touch-start', (touch) => this._onCardTouchBegin(touch, position));
      card.on('touch-move', (touch) => this._onCardTouchMove(touch));
      card.on('touch-end', (touch) => this._onCardTouchEnd(touch));
      card.on('touch-cancel', (touch) => this.release(touch));
    }
  }

  /**
   * Shows a number on free positions and a lock on blocked ones. Hidden cards keep their old
   * picture, since only positions with a card are redrawn.
   */
  show(team: readonly (SMCard | undefined)[], blocked: readonly number[]): void {
    this._blocked = blocked;
    for (const position of POSITIONS) {
      const card = team[position - 1];
      const isBlocked = blocked.includes(position);
      fill(this, {
        [`tag${position}`]: !card && !isBlocked,
        [`select${position}/lock`]: isBlocked,
        [`card${position}`]: !!card,
      });
      if (card) drawCard(this.cardAt(position), card);
    }
  }

  private cardAt(position: number): Node {
    return part(this, `card${position}`);
  }

  /**
   * Tests the slots rather than the cards, as the held card moves with the finger. Slots are 160
   * by 196 on steps of 164 and 200, so they don't overlap and at most one matches.
   */
  private positionUnder({ location }: NodeTouch): number | undefined {
    return POSITIONS.find((position) => part(this, `select${position}`).contains(location));
  }

  /**
   * Lights the slot under the finger and darkens the others; undefined darkens all. A blocked slot
   * stays dark, because a drop there is refused.
   */
  private highlight(hover: number | undefined): void {
    for (const position of POSITIONS)
      fill(this, { [`select${position}/light`]: position === hover && !this._blocked.includes(position) });
  }

  private _onCardTouchBegin(touch: NodeTouch, position: number): void {
    touch.stopPropagation();
    // A second finger can't take another card while one is held.
    if (this._grip) return;
    const card = this.cardAt(position);
    const { x, y } = this.node.toLocal(touch.location);
    // Keeping the offset stops the card from jumping its centre to the finger on the first move.
    this._grip = { position, finger: touch.finger.id, startTs: gd.sysTs, dx: card.x - x, dy: card.y - y };
    card.priority = HELD_PRIORITY;
    card.scale = HELD_SCALE;
  }

  private _onCardTouchMove(touch: NodeTouch): void {
    const grip = this._grip;
    if (grip?.finger !== touch.finger.id) return;
    const { x, y } = this.node.toLocal(touch.location);
    this.cardAt(grip.position).setPosition(x + grip.dx, y + grip.dy);
    this.highlight(this.positionUnder(touch));
  }

  private _onCardTouchEnd(touch: NodeTouch): void {
    // Release comes first in any case, so the card is home again even when the drop leads to
    // nothing.
    const grip = this.release(touch);
    const target = this.positionUnder(touch);
    if (!grip || (target && this._blocked.includes(target))) return;
    // An empty target also counts as a swap, which moves the card there. Back on its own position
    // or outside the slots, the touch is a tap if it was short and near enough; otherwise nothing
    // happens.
    if (target && target !== grip.position) this.onSwap(grip.position, target);
    else if (touch.finger.reach <= TAP_REACH && gd.sysTs - grip.startTs <= TAP_MS) this.onTap(grip.position);
  }

  /** Puts the card back if this finger holds one, and returns its grip. */
  private release(touch: NodeTouch): Grip | undefined {
    const grip = this._grip;
    // Also covers the case without a grip, where the finger can't match undefined.
    if (grip?.finger !== touch.finger.id) return undefined;
    this._grip = undefined;
    const card = this.cardAt(grip.position);
    card.position = placeOf(grip.position);
    card.priority = priorityOf(grip.position);
    card.scale = 1;
    this.highlight(undefined);
    return grip;
  }
}

function drawCard(node: Node, { id, star, camp, lv }: SMCard): void {
  fill(node, {
    sBg: { frame: art.getCardBgIcon(starQuality(star)) },
    sFrame: { frame: art.getCardKuang(starQuality(star)) },
    sHero: { frame: `userIcon:${cardRowOf(id)?.cardHeadCircle}` },
    sCamp: { frame: art.getCampIcon(camp) },
    'lvBg/num': lv,
  });
  smUpdateUIForStar({ star, starParent: part(node, 'starParentNode'), scale: 1.25 });
}

const Slot = ({ position }: { position: number }) => (
  <node name={`select${position}`} width={CARD.width + 20} height={CARD.height + 20} {...placeOf(position)}>
    <node {...CARD}>
      <Sprite frame="ui:panel-soft" />
    </node>
    <Glow name="light" width={340} active={false} />
    <node name={`tag${position}`} width={104} height={104} opacity={150}>
      <Sprite frame="ui:ring-gold" />
      <Title text={String(position)} />
    </node>
    <node name="lock" width={56} height={56} opacity={170}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </node>
);

const Card = ({ position }: { position: number }) => (
  <node name={`card${position}`} {...CARD} {...placeOf(position)} priority={priorityOf(position)}>
    <node name="sBg" {...full}>
      <Sprite />
    </node>
    <node name="sHero" width={112} height={112} y={6}>
      <Sprite />
    </node>
    <node name="sFrame" {...full}>
      <Sprite />
    </node>
    <node name="sCamp" left={6} top={6} width={36} height={36}>
      <Sprite />
    </node>
    <node name="lvBg" x={60} y={66}>
      <Text name="num" align="right" bold size={size.small} outline={2} outlineColor={ink.rim} />
    </node>
    <node name="starParentNode" y={-66} />
  </node>
);

/**
 * Slots come before the cards, so that the cards are drawn over them.
 */
export const Board = (place: Place) => (
  <node name="board" width={492} height={400} {...place}>
    <BoardView />
    {POSITIONS.map((position) => (
      <Slot position={position} />
    ))}
    {POSITIONS.map((position) => (
      <Card position={position} />
    ))}
  </node>
);
