/** Paints a world's ground image: land, roads, water and bridges. Everything that stands upright is a sprite. */
import { BOARD_SIZE } from '@/world/map/worldConstants';
import { type Cell, WORLD_CELLS, type WorldDescription } from '../../world/maps/description';
import { noise, union } from '../../world/maps/geometry';
import { lattice } from '../../world/maps/scatter';
import type { Terrain } from '../../world/maps/terrain';
import { mix } from '../draw/paints';
import { box, draw, ellipse, group } from '../draw/shapes';
import { randomFrom } from '../random';
import type { Drawing } from '../source';
import { climates, type Colours } from './climates';
import { contoursOf, imageX, imageY } from './contours';
import { line, shape, times } from './strokes';

const SIDE = WORLD_CELLS * BOARD_SIZE;

const through = (points: readonly Cell[]) => `M${points.map(([x, y]) => `${imageX(x)} ${imageY(y)}`).join('L')}`;
const lowered = (pixels: number, ...inside: string[]) => group({ transform: `translate(0 ${pixels})` }, ...inside);

/** Washes of lighter and darker colour, like terraces. Dunes and snowdrifts are stretched sideways. */
function land({ id, climate }: WorldDescription, terrain: Terrain, { ground }: Colours): string {
  const [broad, narrow] = [noise(id + 20, 7), noise(id + 21, 2.2)];
  // A larger factor makes the noise change faster from north to south, so its shapes come out
  // flatter and wider.
  const stretch = climate === 'meadow' ? 1.4 : 2.3;
  const relief = contoursOf((x, y) => broad(x, y * stretch) + 0.3 * narrow(x, y * stretch), 0.4);
  const terraces = [-0.5, -0.15, 0.2, 0.55].map((level, index) => {
    const outline = relief(level);
    const colour = mix(ground[1], ground[0], 0.02 + 0.22 * index);
    return lowered(6, shape(outline, ground[2], 0.13)) + shape(outline, colour);
  });
  // These four outlines nest, and their opacity builds up towards rocks and woods. Where all of
  // them overlap, the dark shade covers 1 - 0.78^4, about 63%, of the ground.
  const shade = contoursOf(union([terrain.rock, terrain.wood]), 0.6);
  return [
    box(0, 0, SIDE, SIDE, 0, { fill: mix(ground[1], ground[2], 0.18) }),
    ...terraces,
    ...[-1.1, -0.7, -0.3, 0.1].map((level) => shape(shade(level), ground[2], 0.22)),
  ].join('');
}

/** Grass, ripples in the sand or tracks of the wind, and a few flowers. */
function texture({ id, climate }: WorldDescription, { ground, flowers }: Colours): string {
  // Marks and flowers draw from this one sequence, so an extra call in the loop shifts everything
  // after it. The layer's own seed keeps such a change from moving the flagstones or waves.
  const random = randomFrom(id + 30);
  const beds = noise(id + 31, 3);
  const strokes = ['', ''];
  let dots = '';
  for (const [x, y] of lattice(0.9, 0.7, random)) {
    const [left, top] = [imageX(x), imageY(y)];
    const mark = climate === 'meadow' ? 'l-4-8m9 8v-12m5 12l5-9' : 'q12-7 24-2t24-2';
    if (random() < (climate === 'meadow' ? 0.55 : 0.25)) strokes[random() < 0.6 ? 0 : 1] += `M${left} ${top}${mark}`;
    if (beds(x, y) < 0.5) continue;
    const colour = flowers[Math.floor(random() * flowers.length)]!;
    dots += times(3, () =>
      ellipse(left + Math.round(random() * 50), top + Math.round(random() * 36), 3.4, 2.6, colour, 0.85),
    );
  }
  return line(strokes[0]!, ground[2], 2.4, 0.36) + line(strokes[1]!, mix(ground[0], '#ffffff', 0.3), 2.4, 0.5) + dots;
}

function roads({ id, areas }: WorldDescription, terrain: Terrain, { road }: Colours): string {
  const random = randomFrom(id + 40);
  // All roads form one path, so a half-transparent stroke does not get darker where they cross.
  const data = terrain.roads.map(through).join('');
  const sites = areas.flatMap((area) => Object.values(area.sites));
  const yards = (grow: number, colour: string, opacity?: number) =>
    sites.map(([x, y]) => ellipse(imageX(x), imageY(y) - 8, 112 + grow, 54 + grow, colour, opacity)).join('');
  const spots = areas
    .flatMap((area) => area.spots)
    .map(([x, y]) => ellipse(imageX(x), imageY(y), 62, 28, road[1], 0.3));
  // Every point draws its five random numbers whether or not it gets a stone, so the share of 0.55
  // can change without moving the other stones.
  const flagstones = terrain.roads.flat().map(([x, y]) => {
    const [left, top] = [imageX(x + (random() - 0.5) * 0.42), imageY(y + (random() - 0.5) * 0.42)];
    const [width, height] = [7 + Math.round(random() * 7), 5 + Math.round(random() * 3)];
    return random() < 0.55
      ? ellipse(left, top + 2, width, height, road[2], 0.45) + ellipse(left, top, width, height, road[0], 0.9)
      : '';
  });
  // Each stroke is paired with yards grown by a similar margin: 84 is 15 wider on each side than
  // 54, and those yards grow by 16. Roads and yards thus merge layer by layer, where drawing all
  // roads first would leave the yards' borders across them.
  return [
    ...spots,
    line(data, road[1], 84, 0.22), yards(16, road[1], 0.22),
    line(data, road[2], 60, 0.4), yards(3, road[2], 0.4),
    line(data, road[1], 54), yards(0, road[1]),
    line(data, road[0], 30, 0.3), yards(-16, road[0], 0.3),
    ...flagstones,
  ].join(''); // prettier-ignore
}

/** The water lies lower than the land, so the northern bank shows its face. */
function water({ id }: WorldDescription, terrain: Terrain, colours: Colours): string {
  const [light, middle, deep] = colours.water;
  const depth = contoursOf(terrain.water, 1 / 3);
  const edge = depth(0);
  // Six levels give two ramps in thirds. The first three go from light to middle, the last three
  // from middle to deep, so index 2 is exactly middle and index 5 exactly deep.
  const levels = [0.22, 0.5, 0.85, 1.3, 1.9, 2.8].map((level, index) =>
    shape(depth(level), index < 3 ? mix(light, middle, (index + 1) / 3) : mix(middle, deep, (index - 2) / 3)),
  );
  const waves = lattice(1.7, 1.1, randomFrom(id + 50))
    .filter(([x, y], index) => index % 3 && terrain.water(x + 0.3, y) > 0.7)
    .map(([x, y]) => `M${imageX(x)} ${imageY(y)}q8 6 16 0q8 6 16 0q8 6 16 0`);
  // The bank fills the whole outline, then the water is painted 15 pixels lower, which bares the
  // bank along northern edges. The clip path sits on the outer, unshifted group; inside the
  // lowered one it would move along and let the water spill over the southern shore.
  return [
    shape(depth(-0.55), colours.shore, 0.35),
    shape(depth(-0.28), colours.shore),
    shape(edge, colours.bank),
    `<clipPath id="water"><path d="${edge}" clip-rule="evenodd"/></clipPath>`,
    group(
      { 'clip-path': 'url(#water)' },
      lowered(
        15,
        shape(edge, light),
        ...levels,
        line(edge, '#ffffff', 4, 0.6),
        line(depth(0.3), '#ffffff', 2.4, 0.35, '60 26 14 30'),
      ),
    ),
    line(edge, colours.bank, 3, 0.7),
    line(waves.join(''), '#ffffff', 2.4, 0.3),
  ].join('');
}

/** A deck of planks with red railings, wherever a road crosses water. */
function bridges({ roads, water }: Terrain): string {
  // The list holds the same array as span, so later points of a road extend the entry in place. A
  // point below -0.55, beyond the outermost shore band, ends the run.
  const spans: Cell[][] = [];
  for (const road of roads) {
    let span: Cell[] | undefined;
    for (const point of road) {
      if (water(...point) < -0.55) span = undefined;
      else if (span) span.push(point);
      else spans.push((span = [point]));
    }
  }
  const bridge = (span: Cell[]) => {
    const side = (offset: number) =>
      span.map(([x, y], index): Cell => {
        const [from, to] = [span[index - 1] ?? [x, y], span[index + 1] ?? [x, y]];
        // Turns the direction between the two neighbours by 90 degrees. From (3, 5) to (5, 5) the
        // length is 2, so an offset of 0.52 gives 0.26 and moves the point to y + 0.52, the left
        // side. A span of one point would divide by zero, but the filter below drops it.
        const aside = offset / Math.hypot(to[0] - from[0], to[1] - from[1]);
        return [x + (from[1] - to[1]) * aside, y + (to[0] - from[0]) * aside];
      });
    const [left, right] = [side(0.52), side(-0.52)];
    const deck = `${through([...left, ...right.toReversed()])}Z`;
    const planks = left.map((point, index) => through([point, right[index]!])).join('');
    const posts = [left, right].flatMap((rail) => rail.filter((_, index) => index % 2 === 0));
    const rails = through(left) + through(right);
    return [
      lowered(26, shape(deck, '#0c2028', 0.3)),
      lowered(9, shape(deck, '#523622')),
      shape(deck, '#b98f5e'),
      line(planks, '#7a5636', 2.5),
      line(posts.map((post) => `${through([post])}v-22`).join(''), '#7e2c22', 7),
      lowered(-17, line(rails, '#c2503c', 6)),
      ...posts.map(([x, y]) => ellipse(imageX(x), imageY(y) - 25, 4.5, 4.5, '#f0d490')),
    ].join('');
  };
  // Roads that only skirt the shore get no bridge: a span needs a point in the water itself and at
  // least three points.
  return spans
    .filter((span) => span.some((point) => water(...point) > 0) && span.length > 2)
    .map(bridge)
    .join('');
}

/**
 * The order matters: shores and water cover the roads that run into them, and the bridges then
 * carry those roads across.
 */
export function groundImage(world: WorldDescription, terrain: Terrain): Drawing {
  const colours = climates[world.climate];
  return draw(SIDE, SIDE, [
    land(world, terrain, colours),
    texture(world, colours),
    roads(world, terrain, colours),
    water(world, terrain, colours),
    bridges(terrain),
  ]);
}
