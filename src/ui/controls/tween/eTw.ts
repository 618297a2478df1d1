import { isAlive } from '@/engine/component';
import { Renderer } from '@/engine/draw/renderer';
import { cubic, type Point, type Size } from '@/engine/math';
import { Node } from '@/engine/node';
import { stopTweens, Tween, tween, type TweenOptions } from '@/engine/tween';
import type { TileNode } from '../tile/tileNode';

/** The last argument of a helper: a delay in seconds, tween options, or both. */
export type DelayOrOptions<T> = number | TweenOptions<T> | undefined;

/** Builds a tween with an optional delay followed by the step. The caller starts it. */
export function delayed<T extends object>(
  target: T,
  delay: DelayOrOptions<T>,
  options: TweenOptions<T> | undefined,
  add: (start: Tween<T>, options: TweenOptions<T>) => Tween<T>,
): Tween<T> {
  const start = tween(target);
  if (typeof delay === 'object') return add(start, delay);
  return add(delay ? start.delay(delay) : start, options ?? {});
}

type Fading = Node | TileNode;

/** Fades the opacity of a node or tile, or the alpha of a renderer; both run from 0 to 255. */
function fadeTo(
  target: Renderer,
  seconds: number,
  from: number,
  to?: number,
  delay?: DelayOrOptions<Renderer>,
  options?: TweenOptions<Renderer>,
): Tween<Renderer> | undefined;
function fadeTo<T extends Fading>(
  target: T | null | undefined,
  seconds: number,
  from: number,
  to?: number,
  delay?: DelayOrOptions<T>,
  options?: TweenOptions<T>,
): Tween<T> | undefined;
function fadeTo(
  target: Fading | Renderer | null | undefined,
  seconds: number,
  from: number,
  to?: number,
  delay?: DelayOrOptions<never>,
  options?: TweenOptions<never>,
): unknown {
  if (!isAlive(target)) return undefined;
  const key = target instanceof Renderer ? 'alpha' : 'opacity';
  stopTweens(target, { key });
  const holder = target as unknown as Record<string, number>;
  const isOver = !seconds || to === undefined || from === to;
  holder[key] = isOver ? (to ?? from) : from;
  if (isOver) return undefined;
  return delayed(
    holder,
    delay as DelayOrOptions<typeof holder>,
    options as TweenOptions<typeof holder>,
    (start, step) => start.to(seconds, { [key]: to }, step),
  );
}

/** Fades the alpha of every renderer on and below a node. All tweens but the last one start at once. */
function fadeByRender(
  target: Node | Renderer,
  seconds: number,
  from: number,
  to?: number,
  delay?: DelayOrOptions<Renderer>,
  options?: TweenOptions<Renderer>,
): Tween<Renderer> | undefined {
  if (target instanceof Renderer) return fadeTo(target, seconds, from, to, delay, options);
  if (!isAlive(target)) return undefined;
  const fades = target
    .getComponentsInChildren(Renderer)
    .map((picture) => fadeTo(picture, seconds, from, to, delay, options));
  const last = fades.pop();
  for (const fade of fades) fade?.start();
  return last;
}

/** Changes the size of a node; a width or height that is left out is the present one. */
function sizeTo(
  node: Node,
  seconds: number,
  from: Partial<Size>,
  to: Partial<Size>,
  delay?: DelayOrOptions<Node>,
  options?: TweenOptions<Node>,
): Tween<Node> | undefined {
  if (!isAlive(node)) return undefined;
  const [begin, end] = [
    { ...node.size, ...from },
    { ...node.size, ...to },
  ];
  stopTweens(node, { key: 'size' });
  node.size = begin;
  if (begin.width === end.width && begin.height === end.height) return undefined;
  return delayed(node, delay, options, (start, step) => start.to(seconds, { size: end }, step));
}

/**
 * Moves a node along a cubic Bézier curve from its position at the start of the step. If a tween is passed, the step is
 * appended to it.
 */
function bezierTo<T extends { position: Point }>(
  target: T | Tween<T>,
  seconds: number,
  bend1: Point,
  bend2: Point,
  end: Point,
  options: TweenOptions<T> = {},
): Tween<T> {
  const steps = target instanceof Tween ? target : tween(target);
  const progress = (from: number, to: number, ratio: number, key: string) =>
    cubic(from, bend1[key as 'x' | 'y'], bend2[key as 'x' | 'y'], to, ratio);
  return steps.to(seconds, { position: { x: end.x, y: end.y } } as never, { ...options, progress });
}

/**
 * The tweens that all screens share. Each sets its start value at once, ends the earlier change of the same value and
 * returns a tween that still has to be started, or nothing when there is nothing to change.
 */
export const ETw = { fadeTo, fadeByRender, sizeTo, bezierTo };
