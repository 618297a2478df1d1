/** What the painters of backdrops share: the canvas, its shades, and the things that many places have. */
import { circle, icon } from '../draw/shapes';
import { randomFrom } from '../random';
import { mist, moon, placed, ridge } from './layers';

/** A backdrop's colours and its landmark. */
export interface Scenery {
  /** The main colour, of medium brightness. Sky, rock and shadow are derived from it. */
  color: string;
  /** The colour of the horizon's light. */
  light: string;
  /** The main colour of what is near. Without it, near and far things share one colour. */
  ground?: string;
  /** A silhouette of the icon set that stands before the moon. Leave it out behind an `Emblem` or `ActivityHeader`. */
  landmark?: string;
  /** Where the landmark and the light are, from -1 (left) to 1 (right). */
  side?: number;
  /** Whether a hall's lanterns hang. Turn them off where an `ActivityHeader` or a list would cover them. */
  lanterns?: boolean;
}

/** The painters' shared input: the plan, the landmark's x, and shades of the colour from 0 (black) to 1 (the light). */
export interface Canvas extends Scenery {
  x: number;
  seed: number;
  shade: (level: number) => string;
}

export const [WIDTH, HEIGHT] = [720, 1440];
/** The line on which the landmark stands. */
export const GROUND = 600;

export function stars({ seed, light }: Canvas, bottom: number): string {
  const random = randomFrom(seed);
  const star = () =>
    circle(random() * WIDTH, random() * bottom, 0.6 + random() * 1.2, { fill: light, opacity: 0.2 + random() * 0.6 });
  return Array.from({ length: bottom / 5 }, star).join('');
}

/** The light behind the landmark. The moon is left out without one, so that text or an emblem can stand there. */
export function disc({ x, light, landmark }: Canvas, radius: number): string {
  const y = GROUND - 170;
  if (!landmark) return circle(x, GROUND - 40, radius * 2.6, { fill: 'url(#light)', opacity: 0.6 });
  return (
    circle(x, y, radius * 3.4, { fill: 'url(#light)' }) +
    placed(moon, 'moon', x - radius, y - radius, radius * 2, radius * 2) +
    circle(x, y, radius * 0.97, { fill: light, opacity: 0.6 })
  );
}

export function range({ seed, shade }: Canvas, index: number, y: number, height: number, level: number): string {
  const shape = ridge({
    width: 900,
    height,
    peaks: Math.max(2, 4 - index),
    steepness: 1.7 - index * 0.22,
    rough: 2 + index * 0.4,
    seed: seed + index * 3,
    top: shade(level),
    foot: shade(level + 0.17),
    shine: 0.18,
    groves: index > 1 ? index * 6 : 0,
  });
  return placed(shape, `ridge${index}`, -90, y, 900, height);
}

export const fog = ({ seed }: Canvas, y: number, opacity: number) =>
  placed(mist(900, 200, seed + y), `mist${y}`, -90, y, 900, 220, opacity);

/** The landmark, standing on `GROUND`. */
export const figure = ({ landmark, x, shade }: Canvas, level = 0.13) =>
  landmark ? icon(landmark, x, GROUND - 108, 240, shade(level)) : '';
