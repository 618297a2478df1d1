import { assign } from '@/core/data/objects';
import { Component, fill, type Node, tween } from '@/ui';
import { Emblem, Enter, Glow, type Place, ref, Sprite } from '@/ui/kit';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import type { SMCard } from '../../../store/smCard';
import { GOU_YU_ITEMS, GOU_YU_SLOTS } from '../../gearTypes';
import { gouYuSlotUnlock } from '../gouYuRules';
import { pairAt, wornAt } from '../ownMagatama';

/** Front, right and left. */
const PLACES = [
  { x: 0, scale: 1, opacity: 255, priority: 3 },
  { x: 273, scale: 0.4, opacity: 200, priority: 2 },
  { x: -273, scale: 0.4, opacity: 200, priority: 1 },
];
const TURN_SECONDS = 0.5;
/** A shorter drag counts as a tap. */
const SWIPE = 30;

export class SlotCarouselView extends Component {
  wheels!: Node[];
  /** The slot in front, from 1. */
  slot = 1;
  onTurn = () => {};

  private _isTurning = false;

  override onLoad(): void {
    this.wheels.forEach((wheel, index) => {
      // The side that a wheel stands on decides where a tap on it turns the carousel.
      const release =
        (tapped: number) =>
        ({ previous, start }: Record<'previous' | 'start', { x: number }>) => {
          const way = previous.x - start.x;
          this.turn(Math.abs(way) > SWIPE ? Math.sign(way) : tapped * [0, -1, 1][this.placeOf(index)]);
        };
      wheel.on('touch-end', release(1), this);
      wheel.on('touch-cancel', release(0), this);
    });
  }

  show(card: SMCard): void {
    this.wheels.forEach((wheel, index) => {
      fill(wheel, { resonance: !!pairAt(card, index + 1) });
      GOU_YU_ITEMS.forEach((name, item) => {
        const piece = wornAt(card, index + 1, item + 1);
        const isOpen = gouYuSlotUnlock(card.gouYu, index + 1, item + 1);
        fill(wheel, {
          [`${name}/piece`]: { frame: piece ? getItemSpriteFrameById(piece.id) : null },
          [`${name}/hollow`]: !piece,
          [`${name}/lock`]: !isOpen,
        });
      });
    });
  }

  private placeOf(index: number): number {
    return (index - this.slot + 1 + PLACES.length) % PLACES.length;
  }

  /** 1 brings the left wheel to the front, and -1 the right one. */
  private turn(direction: number): void {
    if (!direction || this._isTurning) return;
    this._isTurning = true;
    this.slot = ((this.slot - 1 - direction + PLACES.length) % PLACES.length) + 1;
    this.wheels.forEach((wheel, index) => {
      const { x, scale, opacity, priority } = PLACES[this.placeOf(index)];
      assign(wheel, { opacity, priority });
      tween(wheel)
        .to(TURN_SECONDS, { x, scaleX: scale, scaleY: scale }, { easing: 'smooth' })
        .call(() => (this._isTurning = false))
        .start();
    });
    this.onTurn();
  }
}

/** The two pieces of a slot chase each other like yin and yang. */
const Half = ({ name, side }: { name: string; side: number }) => (
  <node name={name} x={side * 34} y={-side * 6}>
    <node name="hollow" width={240} height={240} angle={side < 0 ? 180 : 0} opacity={110}>
      <Sprite frame="ui:icon-magatama" />
    </node>
    <node name="piece" width={290} height={290} angle={side < 0 ? 180 : 0}>
      <Sprite />
    </node>
    <node name="lock" x={side * 30} width={56} height={56}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </node>
);

/** A card's three slots as wheels. A swipe, or a tap on a wheel at the side, turns another to the front. */
export const SlotCarousel = (place: Place) => (
  <node name="carousel" {...place}>
    <SlotCarouselView wheels={GOU_YU_SLOTS.map((name) => ref(`./${name}`))} />
    <Enter from="pop" />
    {GOU_YU_SLOTS.map((name, index) => (
      <Emblem name={name} color="#8ff0e0" width={360} {...PLACES[index]}>
        <Glow name="resonance" width={520} />
        <Half name="item1" side={-1} />
        <Half name="item2" side={1} />
      </Emblem>
    ))}
  </node>
);
