import { fill } from '@/ui';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { type Place, Sprite } from '@/ui/kit';
import { SIDE_COLORS } from './guessSide';

const ROWS = 4;
const PER_ROW = 22;

/** The spectators' places, on rows that curve round the arena. */
const SEATS = Array.from({ length: ROWS * PER_ROW }, (_, index) => {
  const row = Math.floor(index / PER_ROW);
  // Each row is a little shifted, and nobody sits exactly in line.
  const x = ((index % PER_ROW) - (PER_ROW - 1) / 2) * 32 + (row % 2 ? 9 : -7) + ((index * 7) % 11) - 5;
  return { x, y: -34 * row + 0.00022 * x * x + ((index * 5) % 7) };
}).sort((a, b) => a.x - b.x);

/** The spectators hold up lamps in their favourite's colour, so that the bets are two halves of light. */
export class Stands extends UIComponentBase {
  /** `share` is the part of the bets on the left side. The lamps of a side that has lost go out. */
  show(share: number, { isLit = true, loser = -1 }: { isLit?: boolean; loser?: number } = {}): void {
    const border = Math.round(share * SEATS.length);
    this.node.children.forEach((lamp, index) => {
      const side = index < border ? 0 : 1;
      fill(lamp, { '.': { color: SIDE_COLORS[side] } });
      lamp.opacity = !isLit ? 50 : side === loser ? 22 : 255;
    });
  }
}

export const StandsOfLight = (place: Place) => (
  <node name="stands" width={720} height={150} {...place}>
    <Stands />
    {SEATS.map(({ x, y }, index) => (
      <node x={x} y={y + 40} width={index % 3 ? 26 : 34} height={index % 3 ? 26 : 34}>
        <Sprite frame="ui:glow" color="#ffe2a0" />
      </node>
    ))}
  </node>
);
