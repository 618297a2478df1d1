/** A backdrop and an emblem of its own for a screen, in one line each. See "A screen's own face" in the kit's README. */
import { heroPicture, parseEmblem } from '../draw/emblems';
import { linear, mix, radial } from '../draw/paints';
import { box, circle, draw, ellipse, group, path } from '../draw/shapes';
import { randomFrom } from '../random';
import { picture, type PictureSource } from '../source';
import { type Canvas, disc, figure, fog, GROUND, HEIGHT, range, type Scenery, stars, WIDTH } from './canvas';
import { places } from './places';

/** A flat-topped rock under the landmark; it fades into the mist below. */
const crag = ({ x, landmark }: Canvas) =>
  landmark
    ? path(`M${x - 128} ${GROUND}l40 -7h172l46 9l18 44l30 22l10 80l44 60l30 150h-520l34 -140l38 -52l12 -84l30 -30Z`, {
        fill: 'url(#rock)',
      })
    : '';

function cloudBank({ seed, shade }: Canvas, y: number, level: number): string {
  const random = randomFrom(seed + y);
  const puffs = Array.from({ length: 12 }, (_, at) => {
    const radius = 50 + random() * 50;
    return ellipse(at * 66 + random() * 30, y + random() * 50, radius * 1.35, radius * 0.7, `url(#cloud${y})`);
  });
  const paint = linear(`cloud${y}`, [
    [0, shade(level + 0.14)],
    [0.55, shade(level)],
  ]);
  // The puffs lie over the body of the bank; the other way round its straight upper edge shows. The body begins high
  // enough that no gap stays open below a small puff.
  return `<defs>${paint}</defs>${box(0, y + 30, WIDTH, HEIGHT - y - 30, 0, { fill: shade(level) })}${puffs.join('')}`;
}

/** Each setting paints what lies before the sky, from back to front. */
const settings = {
  ...places,
  peaks: (c: Canvas) => [
    stars(c, 380),
    disc(c, 120),
    range(c, 0, 470, 380, 0.56),
    fog(c, 600, 0.45),
    crag(c),
    figure(c),
    range(c, 1, 660, 420, 0.34),
    fog(c, 850, 0.4),
    range(c, 2, 850, 400, 0.2),
    range(c, 3, 1040, 360, 0.08),
  ],
  lake: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const ripple = (_: unknown, at: number) =>
      ellipse(
        c.x + (random() - 0.5) * (90 + at * 7),
        GROUND + 26 + at * 11,
        24 + random() * 70,
        1.5,
        c.light,
        0.5 - at / 100,
      );
    return [
      stars(c, 400),
      disc(c, 110),
      range(c, 0, 400, 260, 0.46),
      box(0, GROUND, WIDTH, HEIGHT - GROUND, 0, { fill: 'url(#floor)' }),
      ...Array.from({ length: 48 }, ripple),
      fog(c, 490, 0.3),
      group({ transform: `translate(0 ${GROUND * 1.7 + 12}) scale(1 -.7)`, opacity: 0.3 }, figure(c) || ' '),
      // Without a landmark to carry, the island is only a shadow on the water.
      ellipse(c.x, GROUND + 6, 160, 15, c.shade(0.13), c.landmark ? 1 : 0.25),
      figure(c),
      range(c, 3, 1080, 330, 0.08),
    ];
  },
  clouds: (c: Canvas) => [
    stars(c, 520),
    disc(c, 140),
    cloudBank(c, 620, 0.66),
    c.landmark
      ? path(`M${c.x - 140} ${GROUND - 4}h280l-28 38l-34 12l-24 52l-30 10l-26 58l-30 -66l-34 -14l-20 -44l-32 -12Z`, {
          fill: c.shade(0.13),
        })
      : '',
    figure(c),
    cloudBank(c, 800, 0.48),
    cloudBank(c, 950, 0.33),
    cloudBank(c, 1120, 0.18),
  ],
  /** A room with a round window between pillars and lanterns. */
  hall: (c: Canvas) => {
    const { x, shade, light, lanterns = true } = c;
    const y = GROUND - 140;
    const pillar = (at: number) =>
      box(at - 24, 0, 48, 800, 0, { fill: shade(0.1) }) +
      box(at - 12, 0, 5, 800, 0, { fill: light, opacity: 0.1 }) +
      box(at - 34, 780, 68, 30, 6, { fill: shade(0.14) });
    const lantern = (at: number) =>
      circle(at, 330, 110, { fill: 'url(#light)' }) +
      box(at - 1, 200, 2, 190, 0, { fill: shade(0.5) }) +
      ellipse(at, 330, 24, 30, light) +
      box(at - 12, 297, 24, 7, 2, { fill: shade(0.1) }) +
      box(at - 12, 356, 24, 7, 2, { fill: shade(0.1) });
    const board = (_: unknown, at: number) =>
      path(`M${at * 60} 760L${360 + (at - 6) * 190} ${HEIGHT}`, { fill: 'none', stroke: light, opacity: 0.1 });
    return [
      disc(c, 120),
      range(c, 0, 480, 300, 0.5),
      figure(c),
      box(x - 200, GROUND, 400, 160, 0, { fill: shade(0.13) }),
      path(`M0 0H720V760H0ZM${x - 195} ${y}a195 195 0 1 0 390 0a195 195 0 1 0 -390 0`, {
        fill: shade(0.22),
        'fill-rule': 'evenodd',
      }),
      circle(x, y, 200, { fill: 'none', stroke: shade(0.1), 'stroke-width': 16 }),
      circle(x, y, 213, { fill: 'none', stroke: light, 'stroke-width': 2, opacity: 0.5 }),
      box(0, 760, WIDTH, HEIGHT - 760, 0, { fill: 'url(#floor)' }),
      ...Array.from({ length: 13 }, board),
      ellipse(x, 880, 300, 90, 'url(#light)'),
      box(0, 176, WIDTH, 34, 0, { fill: shade(0.1) }),
      ...[84, 636].map(pillar),
      ...(lanterns ? [150, 570].map(lantern) : []),
    ];
  },
  cave: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const wall = (radius: number, level: number) => {
      const phase = random() * 6;
      const edge = Array.from({ length: 90 }, (_, at) => {
        const angle = (at / 90) * Math.PI * 2;
        const reach =
          radius * (1 + Math.sin(angle * 3 + phase) * 0.06 + Math.sin(angle * 8 + phase) * 0.03) + random() * 7;
        return [c.x + Math.cos(angle) * reach, GROUND - 130 + Math.sin(angle) * reach * 1.05] as const;
      });
      // Stalactites hang from the roof, and shorter stalagmites rise from the floor.
      const spikes = edge.map(([x, y], at) => {
        const length = -Math.sin((at / 90) * Math.PI * 2) * radius * random() * (at > 45 ? 0.36 : 0.2);
        const root = y - Math.sign(length) * 20;
        return Math.abs(length) < 22
          ? ''
          : `M${x - 14} ${root}Q${x - 3} ${y} ${x} ${y + length}Q${x + 3} ${y} ${x + 14} ${root}Z`;
      });
      const fill = c.shade(level);
      return (
        path(`M0 0H720V1440H0ZM${edge.join('L')}Z`, { fill, 'fill-rule': 'evenodd' }) + path(spikes.join(''), { fill })
      );
    };
    return [
      box(0, 0, WIDTH, HEIGHT, 0, { fill: c.shade(0.44) }),
      circle(c.x, GROUND - 120, 300, { fill: 'url(#light)', opacity: c.landmark ? 1 : 0.4 }),
      wall(215, 0.33),
      crag(c),
      figure(c),
      wall(275, 0.23),
      wall(345, 0.14),
      fog(c, 720, 0.25),
      wall(470, 0.07),
    ];
  },
};

export interface BackdropPlan extends Scenery {
  setting?: keyof typeof settings;
}

/** A full-screen picture for `<Backdrop scene={name} />`. The name also seeds the shapes, so no two look alike. */
export function backdrop(name: string, plan: BackdropPlan): PictureSource {
  const { color, light, setting = 'peaks', side = 0 } = plan;
  const far = (level: number) =>
    level < 0.5 ? mix('#07090b', color, level * 2) : mix(color, light, Math.min(1, level * 2 - 1));
  const shade = (level: number) =>
    plan.ground && level < 0.45 ? mix(far(level), mix('#07090b', plan.ground, level * 2 + 0.12), 0.85) : far(level);
  const seed = [...name].reduce((sum, char) => (sum * 31 + char.charCodeAt(0)) % 9973, 7);
  const paints = [
    linear('sky', [
      [0.05, far(0.1)],
      [0.25, far(0.34)],
      [0.45, far(0.7)],
      [0.7, far(0.4)],
      [1, far(0.1)],
    ]),
    radial('light', [
      [0, light, 0.7],
      [0.4, light, 0.25],
      [1, light, 0],
    ]),
    linear('rock', [
      [0, shade(0.13)],
      [0.4, shade(0.24)],
      [1, shade(0.45), 0],
    ]),
    linear('floor', [
      [0, shade(0.42)],
      [0.7, shade(0.1)],
    ]),
    linear('dusk', [
      [0.55, shade(0.05), 0],
      [0.95, shade(0.05), 0.9],
    ]),
  ];
  const drawing = draw(WIDTH, HEIGHT, [
    `<defs>${paints.join('')}</defs>`,
    box(0, 0, WIDTH, HEIGHT, 0, { fill: 'url(#sky)' }),
    ...settings[setting]({ ...plan, x: WIDTH / 2 + side * 150, seed, shade }),
    box(0, 0, WIDTH, HEIGHT, 0, { fill: 'url(#dusk)' }),
  ]);
  return picture(`sprite/landscape/${name}`, drawing, 1);
}

/** A large, lit silhouette for `<Emblem art={name} />`. `silhouette` is written as in tables: "cauldron.ember". */
export function emblem(name: string, silhouette: string): PictureSource {
  const parsed = parseEmblem(silhouette);
  if (!parsed) throw new Error(`The emblem "${name}" names no known silhouette: "${silhouette}"`);
  return picture(`sprite/emblem/${name}`, heroPicture(parsed), 1.5);
}
