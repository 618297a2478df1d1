/** Settings of backdrops that are built or grown: what lies before the sky, from back to front. */
import { box, circle, ellipse, icon, path } from '../draw/shapes';
import { randomFrom } from '../random';
import { type Canvas, disc, figure, fog, GROUND, HEIGHT, range, stars, WIDTH } from './canvas';
import { repeat } from '../../numbers';

/** A hall with upturned eaves and lit windows; (x, y) is the middle of its ridge. */
function hallAt({ shade, light }: Canvas, x: number, y: number, half: number, level: number): string {
  const eaves = y + half * 0.3;
  const side = (way: number) =>
    `${x + way * half * 0.66} ${eaves - half * 0.05} ${x + way * half * 1.04} ${eaves - half * 0.07}`;
  return (
    box(x - half * 0.76, eaves, half * 1.52, half * 0.72, 0, { fill: shade(level * 0.75) }) +
    repeat(4, (at) =>
      box(x + half * (at * 0.36 - 0.63), eaves + half * 0.24, half * 0.2, half * 0.3, 2, { fill: light, opacity: 0.7 }),
    ).join('') +
    path(
      `M${x - half * 0.5} ${y}H${x + half * 0.5}Q${side(1)}L${x + half * 0.92} ${eaves + half * 0.07}H${x - half * 0.92}L${x - half * 1.04} ${eaves - half * 0.07}Q${x - half * 0.66} ${eaves - half * 0.05} ${x - half * 0.5} ${y}Z`,
      { fill: shade(level) },
    ) +
    path(`M${x - half * 0.5} ${y}H${x + half * 0.5}`, { fill: 'none', stroke: light, 'stroke-width': 2, opacity: 0.45 })
  );
}

/** A lantern with its halo. */
const lampAt = ({ light, shade }: Canvas, x: number, y: number, size: number) =>
  circle(x, y, size * 4, { fill: 'url(#light)', opacity: 0.55 }) +
  ellipse(x, y, size * 0.8, size, light) +
  box(x - size * 0.4, y - size * 1.15, size * 0.8, size * 0.24, 1, { fill: shade(0.12) }) +
  box(x - size * 0.4, y + size * 0.9, size * 0.8, size * 0.24, 1, { fill: shade(0.12) });

/** A hanging string with lanterns, between two heights at the left and right edge. */
function stringOf(c: Canvas, y: number, sag: number, lamps: number, size: number): string {
  const line = path(`M0 ${y}Q${WIDTH / 2} ${y + sag * 2} ${WIDTH} ${y}`, {
    fill: 'none',
    stroke: c.shade(0.1),
    'stroke-width': size / 9,
  });
  const lamp = (at: number) => {
    const part = (at + 0.5) / lamps;
    return lampAt(c, part * WIDTH, y + 4 * sag * part * (1 - part) + size * 1.3, size);
  };
  return line + repeat(lamps, lamp).join('');
}

export const places = {
  /** A flight of steps between the halls of a sect or a palace. */
  court: (c: Canvas) => [
    stars(c, 380),
    disc(c, 130),
    range(c, 0, 420, 360, 0.5),
    hallAt(c, c.x, 440, 140, 0.42),
    fog(c, 540, 0.4),
    path(`M0 690L${c.x} 560L${WIDTH} 690V${HEIGHT}H0Z`, { fill: 'url(#floor)' }),
    hallAt(c, c.x - 250, 545, 140, 0.32),
    hallAt(c, c.x + 250, 545, 140, 0.32),
    path(`M${c.x - 64} 582H${c.x + 64}L${c.x + 330} ${HEIGHT}H${c.x - 330}Z`, { fill: c.shade(0.36) }),
    ...repeat(19, (at) =>
      box(c.x - 64 - at * at * 0.72, 588 + at * at * 2.4, 128 + at * at * 1.44, 1 + at * 0.2, 0, {
        fill: c.light,
        opacity: 0.22,
      }),
    ),
    fog(c, 720, 0.35),
    hallAt(c, c.x - 340, 770, 180, 0.17),
    hallAt(c, c.x + 340, 770, 180, 0.17),
  ],
  /** Rising tiers of spectators, each with a lamp, around a lit floor. */
  arena: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const tier = (at: number) => {
      const [rx, ry, y] = [250 + at * 60, 62 + at * 17, 590 - at * 44];
      const lamps = repeat(26 + at * 9, (index) => {
        const angle = Math.PI * (1 + (index + random()) / (26 + at * 9));
        return circle(c.x + Math.cos(angle) * (rx - 10), y + 14 + Math.sin(angle) * (ry - 4), 1.4 + random() * 2.2, {
          fill: c.light,
          opacity: 0.2 + random() * 0.7,
        });
      });
      return (
        ellipse(c.x, y, rx, ry, c.shade(0.3 + at * 0.03)) +
        ellipse(c.x, y + 7, rx - 3, ry, c.shade(0.14)) +
        lamps.join('')
      );
    };
    return [
      stars(c, 300),
      disc(c, 130),
      box(0, 440, WIDTH, HEIGHT, 0, { fill: c.shade(0.14) }),
      ...repeat(6, (at) => tier(5 - at)),
      box(0, 590, WIDTH, HEIGHT - 590, 0, { fill: c.shade(0.14) }),
      ellipse(c.x, 612, 268, 74, c.shade(0.22)),
      ellipse(c.x, 600, 256, 64, c.shade(0.42)),
      ellipse(c.x, 600, 240, 58, 'url(#light)'),
      ellipse(c.x, 600, 240, 58, 'url(#light)'),
      figure(c),
      fog(c, 640, 0.25),
    ];
  },
  /** A rift between rocks, crossed by chains; the light comes from its depth. */
  chasm: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const wall = (at: number, way: number) => {
      const edge = repeat(25, (step) => {
        const y = step * 60;
        const mouth = 70 + at * 62 + Math.abs(y - 560) * (0.1 + at * 0.03) + random() * (26 + at * 10);
        return `L${c.x + way * mouth} ${y}`;
      });
      return path(`M${c.x + way * 900} 0${edge.join('')}L${c.x + way * 900} ${HEIGHT}Z`, {
        fill: c.shade(0.46 - at * 0.1),
      });
    };
    const chain = (y: number, sag: number, width: number) =>
      path(`M0 ${y}Q${c.x} ${y + sag} ${WIDTH} ${y - 60}`, {
        fill: 'none',
        stroke: c.shade(0.1),
        'stroke-width': width,
        'stroke-dasharray': `${width * 2.6} ${width * 0.8}`,
      });
    return [
      circle(c.x, 660, 330, { fill: 'url(#light)' }),
      ...[0, 1].flatMap((at) => [wall(at, -1), wall(at, 1)]),
      chain(330, 190, 7),
      figure(c, 0.2),
      fog(c, 600, 0.45),
      ...[2, 3].flatMap((at) => [wall(at, -1), wall(at, 1)]),
      chain(470, 260, 12),
    ];
  },
  /** Old trees with shafts of light between them. */
  grove: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const tree = (x: number, width: number, level: number) => {
      const foot = GROUND + 60 + width * 1.5;
      const crown = repeat(9, () =>
        ellipse(
          x + (random() - 0.5) * width * 7,
          190 + random() * 130 - width,
          width * 2.2,
          width * 1.1,
          c.shade(level + 0.05),
        ),
      );
      return (
        path(
          `M${x - width * 0.34} 200Q${x - width * 0.3} ${foot - width * 2} ${x - width * 1.3} ${foot}H${x + width * 1.3}Q${x + width * 0.3} ${foot - width * 2} ${x + width * 0.34} 200Z`,
          { fill: c.shade(level) },
        ) + crown.join('')
      );
    };
    const ray = (at: number) =>
      path(
        `M${c.x - 60 + at * 34} 120L${c.x - 340 + at * 130} 780H${c.x - 270 + at * 140}L${c.x - 40 + at * 36} 120Z`,
        {
          fill: c.light,
          opacity: 0.09,
        },
      );
    return [
      disc(c, 150),
      box(0, 0, WIDTH, 120, 0, { fill: c.shade(0.16) }),
      ...repeat(7, (at) => tree(at * 120 + random() * 40 - 20, 24, 0.46)),
      figure(c, 0.3),
      fog(c, 520, 0.5),
      ...repeat(4, ray),
      ...[50, 210, 520, 690].map((x) => tree(x, 46, 0.28)),
      box(0, GROUND + 110, WIDTH, HEIGHT, 0, { fill: 'url(#floor)' }),
      fog(c, 640, 0.4),
      tree(-30, 96, 0.12),
      tree(750, 96, 0.12),
    ];
  },
  /** A tunnel on timber frames, with rails and glowing veins. */
  shaft: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const frames = repeat(7, (at) => {
      const size = 62 * 1.48 ** at;
      const [left, right, top, foot] = [c.x - size, c.x + size, 470 - size * 1.06, 470 + size * 0.8];
      const bay = `M${left} ${foot}L${left + size * 0.14} ${top}H${right - size * 0.14}L${right} ${foot}`;
      const level = 0.44 - at * 0.055;
      const vein = (way: number) =>
        at > 1 && at < 6
          ? icon(
              'crystal-growth',
              c.x + way * size * 1.16,
              foot - size * (0.1 + random() * 0.5),
              size * 0.34,
              c.light,
              {
                opacity: 0.7 - at * 0.08,
              },
            )
          : '';
      return (
        path(`M0 0H${WIDTH}V${HEIGHT}H0Z${bay}Z`, { fill: c.shade(level), 'fill-rule': 'evenodd' }) +
        vein(-1) +
        vein(1) +
        path(bay, { fill: 'none', stroke: c.shade(level * 0.4), 'stroke-width': size * 0.13 }) +
        path(bay, { fill: 'none', stroke: c.light, 'stroke-width': size * 0.012, opacity: 0.4 })
      );
    });
    const rail = (way: number) =>
      path(`M${c.x + way * 10} 530L${c.x + way * 250} ${HEIGHT}`, {
        fill: 'none',
        stroke: c.light,
        'stroke-width': 4,
        opacity: 0.35,
      });
    return [
      box(0, 0, WIDTH, HEIGHT, 0, { fill: c.shade(0.6) }),
      circle(c.x, 470, 120, { fill: 'url(#light)' }),
      ...frames,
      // The feet of all frames stand on these two lines.
      path(`M${c.x - 60} 518H${c.x + 60}L${c.x + 1212} ${HEIGHT}H${c.x - 1212}Z`, { fill: 'url(#floor)' }),
      ellipse(c.x, 560, 190, 30, 'url(#light)'),
      rail(-1),
      rail(1),
      fog(c, 520, 0.3),
    ];
  },
  /** A street at a festival: lanterns hang across it between the houses. */
  street: (c: Canvas) => [
    stars(c, 360),
    disc(c, 120),
    range(c, 0, 420, 300, 0.5),
    box(0, 598, WIDTH, HEIGHT, 0, { fill: 'url(#floor)' }),
    ...repeat(4, (at) => {
      const half = 62 * 1.62 ** at;
      const [off, y] = [70 + half * 1.5, 560 - half * 0.42];
      const level = 0.44 - at * 0.1;
      return (
        hallAt(c, c.x - off, y, half, level) +
        hallAt(c, c.x + off, y, half, level) +
        stringOf(c, 430 - at * 62, 20 + at * 14, 9 - at, 8 + at * 5)
      );
    }),
    path(`M${c.x - 40} 600H${c.x + 40}L${c.x + 420} ${HEIGHT}H${c.x - 420}Z`, { fill: c.shade(0.3) }),
    ellipse(c.x, 690, 260, 60, 'url(#light)'),
    fog(c, 640, 0.2),
  ],
  /** A country road under a low sun. The landmark stands beside it, high enough to be seen above a counter. */
  road: (c: Canvas) => {
    const verge = (y: number, level: number, swell: number) =>
      path(`M0 ${y + swell}Q180 ${y - swell} 380 ${y}T${WIDTH} ${y - swell}V${HEIGHT}H0Z`, { fill: c.shade(level) });
    const post = (x: number, y: number, size: number) =>
      box(x - size * 0.1, y - size * 4, size * 0.2, size * 4, 0, { fill: c.shade(0.1) }) +
      box(x - size * 0.1, y - size * 4, size * 1.6, size * 0.2, 0, { fill: c.shade(0.1) }) +
      lampAt(c, x + size * 1.3, y - size * 2.5, size * 0.8);
    return [
      stars(c, 320),
      circle(500, 380, 330, { fill: 'url(#light)' }),
      circle(500, 380, 66, { fill: c.light, opacity: 0.85 }),
      range(c, 0, 300, 260, 0.6),
      range(c, 1, 390, 180, 0.48),
      fog(c, 400, 0.5),
      verge(470, 0.4, 16),
      c.landmark ? icon(c.landmark, 560, 402, 150, c.shade(0.14)) : '',
      path(
        `M404 470C360 500 470 520 430 560C370 620 190 700 250 860C300 990 150 1180 40 ${HEIGHT}H600C640 1200 560 1000 530 880C490 740 600 650 540 570C500 520 400 500 416 470Z`,
        {
          fill: c.light,
          opacity: 0.26,
        },
      ),
      post(392, 520, 22),
      post(596, 560, 34),
      fog(c, 560, 0.3),
      verge(690, 0.3, 30),
      range(c, 2, 800, 420, 0.2),
      range(c, 3, 1040, 360, 0.08),
    ];
  },
  /** A long room hung with paintings, under a lattice and small lamps. */
  gallery: (c: Canvas) => {
    const scroll = (x: number, at: number) => {
      const land = repeat(3, (row) =>
        path(
          `M${x - 44} ${404 + row * 18}q22 ${-58 + row * 14 + at * 5} 40 ${-26 + row * 6}t48 ${10 + row * 4}V470H${x - 44}Z`,
          { fill: c.shade(0.56 - row * 0.12) },
        ),
      );
      return (
        path(`M${x - 30} 266L${x} 240L${x + 30} 266`, {
          fill: 'none',
          stroke: c.light,
          'stroke-width': 2,
          opacity: 0.6,
        }) +
        box(x - 52, 264, 104, 226, 2, { fill: c.shade(0.4) }) +
        box(x - 44, 286, 88, 184, 0, { fill: c.shade(0.7) }) +
        circle(x + 20 - at * 9, 322, 13, { fill: c.shade(0.62) }) +
        land.join('') +
        box(x - 58, 262, 116, 9, 4, { fill: c.shade(0.12) }) +
        box(x - 58, 484, 116, 9, 4, { fill: c.shade(0.12) })
      );
    };
    return [
      box(0, 0, WIDTH, HEIGHT, 0, { fill: c.shade(0.26) }),
      ...repeat(5, (at) => circle(72 + at * 144, 380, 130, { fill: 'url(#light)', opacity: 0.5 })),
      ...repeat(19, (at) => box(at * 40, 130, 3, 90, 0, { fill: c.shade(0.12) })),
      ...repeat(4, (at) => box(0, 130 + at * 29, WIDTH, 3, 0, { fill: c.shade(0.12) })),
      box(0, 218, WIDTH, 14, 0, { fill: c.shade(0.12) }),
      ...repeat(5, (at) => scroll(72 + at * 144, at)),
      ...repeat(4, (at) => lampAt(c, 144 + at * 144, 268, 13)),
      box(0, 620, WIDTH, 200, 0, { fill: c.shade(0.18) }),
      box(0, 800, WIDTH, HEIGHT - 800, 0, { fill: 'url(#floor)' }),
      ellipse(c.x, 900, 300, 70, 'url(#light)'),
    ];
  },
  /** A store room: each niche of its wall holds a treasure. */
  vault: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const treasures = [
      'porcelain-vase',
      'locked-chest',
      'gems',
      'amphora',
      'jewel-crown',
      'tied-scroll',
      'coins-pile',
      'ring-box',
    ];
    const niche = (x: number, y: number, at: number) => {
      const lit = 0.35 + random() * 0.5;
      return (
        path(`M${x - 44} ${y + 50}V${y - 12}a44 44 0 0 1 88 0V${y + 50}Z`, { fill: c.shade(0.1) }) +
        circle(x, y + 14, 62, { fill: 'url(#light)', opacity: lit }) +
        icon(treasures[at % treasures.length]!, x, y + 14, 62, c.shade(0.62 + lit * 0.3)) +
        path(`M${x - 44} ${y + 50}V${y - 12}a44 44 0 0 1 88 0V${y + 50}Z`, {
          fill: 'none',
          stroke: c.light,
          'stroke-width': 2,
          opacity: 0.45,
        }) +
        box(x - 52, y + 50, 104, 9, 2, { fill: c.shade(0.44) })
      );
    };
    return [
      box(0, 0, WIDTH, HEIGHT, 0, { fill: c.shade(0.24) }),
      ...repeat(6, (row) => repeat(6, (at) => niche(60 + at * 120, 170 + row * 124, at + row * 5)).join('')),
      box(0, 900, WIDTH, HEIGHT, 0, { fill: 'url(#floor)' }),
      ellipse(c.x, 960, 320, 60, 'url(#light)'),
    ];
  },
  /** A wide plain under the banners of an army. */
  field: (c: Canvas) => {
    const random = randomFrom(c.seed);
    const banner = (x: number, y: number, height: number, level: number) =>
      box(x - height * 0.012, y - height, height * 0.024, height, 0, { fill: c.shade(level * 0.8) }) +
      path(
        `M${x} ${y - height * 0.96}q${height * 0.16} ${height * 0.05} ${height * 0.3} 0v${height * 0.42}q${-height * 0.08} ${-height * 0.07} ${-height * 0.15} ${height * 0.03}t${-height * 0.15} ${-height * 0.01}Z`,
        { fill: c.shade(level) },
      );
    const rank = (y: number, height: number, gap: number, level: number) =>
      repeat(Math.ceil(WIDTH / gap) + 1, (at) =>
        banner(
          at * gap + (random() - 0.5) * gap * 0.5,
          y + random() * height * 0.12,
          height * (0.85 + random() * 0.3),
          level,
        ),
      );
    return [
      stars(c, 300),
      disc(c, 150),
      range(c, 0, 470, 200, 0.56),
      fog(c, 520, 0.5),
      ...rank(GROUND + 4, 64, 30, 0.44),
      box(0, GROUND, WIDTH, HEIGHT, 0, { fill: 'url(#floor)' }),
      ...rank(GROUND + 50, 150, 84, 0.4),
      figure(c),
      fog(c, 600, 0.5),
      ...rank(GROUND + 170, 330, 190, 0.26),
    ];
  },
};
