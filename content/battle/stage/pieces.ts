/** A short way to write effects: a list of pictures, each of which appears, moves and fades. */
import { HIT_HEIGHT } from '@/battle/stage/layout';
import type { EasingName } from '@/engine/easing';
import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, rig } from '../../figures/rig';
import { scatter } from '../../figures/surroundings';

/** A fixed value, or a start and an end. */
type Span = number | [from: number, to: number];

export interface Piece {
  /** A frame of the atlas "light" or "fightShapes". */
  frame: string;
  color: string;
  /** When it appears and when it is gone, in seconds. */
  at: [from: number, to: number];
  x?: Span;
  y?: Span;
  angle?: Span;
  scale?: Span;
  scaleX?: Span;
  scaleY?: Span;
  alpha?: number;
  /** The share of its time that the movement takes. */
  moving?: number;
  easing?: EasingName;
  anchorX?: number;
  anchorY?: number;
  /** Makes one of the `LIGHTS` cover what is behind it, as all other frames do. */
  solid?: boolean;
}

/** These frames add light. Too many of them on a pale token leave nothing but white. */
const LIGHTS = ['glow', 'flare', 'spark', 'beam', 'bolt', 'rays', 'wave', 'halo', 'signs'];

const GOLDEN_RATIO = 0.618;

export const SHAPES = 'sprite/atlas/fightShapes';

function layerOf(piece: Piece, index: number, baseY: number): Layer {
  const { frame, color, at, alpha = 1, moving = 1, easing = 'quartOut', anchorX, anchorY, solid } = piece;
  const name = `piece${index}`;
  const [from, to] = at;
  const moves = (['x', 'y', 'angle', 'scale', 'scaleX', 'scaleY'] as const).flatMap((channel) => {
    const [start, end = start] = [piece[channel] ?? []].flat();
    const keys: Key[] = [[from, start], [from + (to - from) * moving, end, easing]]; // prettier-ignore
    return start === undefined ? [] : [[channel, keys]];
  });
  const fading: Key[] = [[0, 0], [from, 0], [from + 0.03, alpha], [from + (to - from) * 0.6, alpha], [to, 0]]; // prettier-ignore
  return {
    bones: [{ name, parent: 'root', y: baseY }],
    slots: [
      { name, bone: name, frame, color, anchorX, anchorY, blend: LIGHTS.includes(frame) && !solid ? 'add' : undefined },
    ],
    moves: {
      once: { bones: { [name]: Object.fromEntries(moves) }, slots: { [name]: { alpha: fading.slice(from ? 0 : 1) } } },
    },
  };
}

/** An effect that plays once under any animation name. Its middle lies `baseY` above its position. */
export function once(pieces: Piece[], baseY = 0): SkeletonFile {
  const seconds = Math.max(...pieces.map(({ at }) => at[1]));
  const layers = pieces.map((piece, index) => layerOf(piece, index, baseY));
  return rig(layers, { once: { seconds } }, { aliases: [['', 'once']], atlases: [SHAPES] });
}

/** An effect on a hit position. A shadow dims the target's pale portrait, so that the effect stands out from it. */
export function onTarget(pieces: Piece[], shadow = 0.7): SkeletonFile {
  const end = Math.max(...pieces.map(({ at }) => at[1]));
  return once([{ frame: 'disc', color: '#050807', at: [0, end], scale: 0.5, alpha: shadow }, ...pieces], HIT_HEIGHT);
}

/** Several pieces. `make` gets the index, and a number from 0 to 1 that is always the same for that index. */
export const several = (count: number, make: (index: number, chance: number) => Piece): Piece[] =>
  Array.from({ length: count }, (_, index) => make(index, (index * GOLDEN_RATIO) % 1));

/** Small things that fly from one distance from the middle to another, pointing outwards. */
export const radiating = (count: number, [near, far]: [number, number], piece: Piece): Piece[] =>
  several(count, (index, chance) => {
    const turn = ((index + chance * 0.7) / count) * 2 * Math.PI;
    const reach = 0.65 + 0.35 * scatter(index, 5);
    const along = (share: number): Span => [share * near * reach, share * far * reach];
    return { angle: (turn * 180) / Math.PI - 90, ...piece, x: along(Math.cos(turn)), y: along(Math.sin(turn)) };
  });
