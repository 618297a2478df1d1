/** Mountains, trees and the smaller things of a climate. Each is drawn with its foot at the origin. */
import type { Climate } from '../../world/maps/description';
import { FOG_SIZE, SCENERY_FOOT, SCENERY_SIZES } from '../../world/maps/mapFile';
import { type SceneryKind, VARIANTS } from '../../world/maps/scatter';
import { linear, mix, radial } from '../draw/paints';
import { box, draw, ellipse, group } from '../draw/shapes';
import { randomFrom } from '../random';
import type { Drawing } from '../source';
import { climates, type Colours, type Shades } from './climates';
import { line, shape, times } from './strokes';

/** Returns a number between two bounds. */
type Dice = (least: number, most: number) => number;
type Painter = (colours: Colours, dice: Dice, climate: Climate) => string;

const BARK = '#4a3630';
const shadow = (radius: number) => ellipse(4, 1, radius, Math.min(12, radius * 0.3), '#10201c', 0.22);

/** A limestone summit in blue and green that steps down in rounded shoulders. */
function pillar(x: number, half: number, height: number, _colours: Colours, dice: Dice): string {
  const top = x + dice(-10, 10);
  const point = (across: number, up: number) => `${x + (top - x) * up + across * half} ${-up * height}`;
  const [left, right] = [dice(0.42, 0.6), dice(0.55, 0.72)];
  const descent =
    `Q${point(0.12, 1)} ${point(0.19, 0.88)}L${point(0.29, right)}Q${point(0.42, right + 0.02)} ${point(0.48, right - 0.12)}` +
    `Q${point(0.62, 0.16)} ${point(1, -0.03)}`;
  const outline =
    `M${point(-1, -0.03)}Q${point(-0.68, 0.12)} ${point(-0.58, left - 0.1)}Q${point(-0.52, left + 0.04)} ${point(-0.38, left)}` +
    `L${point(-0.2, 0.86)}Q${point(-0.12, 1)} ${point(0, 1)}${descent}`;
  const folds =
    `M${point(-0.38, left)}Q${point(-0.3, left - 0.14)} ${point(-0.36, 0.16)}` +
    `M${point(-0.08, 0.84)}Q${point(-0.2, 0.62)} ${point(-0.14, 0.42)}`;
  return [
    shape(`${outline}Z`, 'url(#face)'),
    shape(
      `M${point(0, 1)}${descent}L${point(0.1, -0.03)}Q${point(0.26, 0.3)} ${point(0.08, 0.55)}T${point(0, 1)}Z`,
      'url(#shade)',
    ),
    line(folds, '#e3d9a0', 1.6, 0.5),
    line(outline, 'url(#edge)', 2),
  ].join('');
}

/** A flat-topped cliff of layered sandstone. */
function mesa(x: number, half: number, height: number, { rock, cap }: Colours, dice: Dice): string {
  const top = half * dice(0.36, 0.5);
  const ledge = -height * dice(0.4, 0.55);
  const right = `L${x + top + 7} ${ledge - 10}l11 6L${x + half * 0.74} ${-height * 0.18}L${x + half} 8`;
  const outline = `M${x - half} 8L${x - half * 0.72} ${-height * 0.2}L${x - top - 16} ${ledge}l10-5L${x - top} ${-height + 10}H${x + top}${right}`;
  const strata = times(
    5,
    (index) =>
      `M${x - top - index * 3} ${-height * (0.8 - index * 0.14)}q${top + index * 3} 12 ${2 * top + index * 6} 0`,
  );
  return [
    shape(`${outline}Z`, 'url(#face)'),
    line(strata, cap, height / 45, 0.4),
    shape(
      `M${x + top * 0.35} ${-height + 14}L${x + top} ${-height + 10}${right}H${x + half * 0.3}L${x + top * 0.2} ${ledge}l8-8Z`,
      'url(#shade)',
    ),
    line(
      times(3, () => `M${x + dice(-0.8, 0.1) * top} ${-height + 22}v${dice(0.15, 0.4) * height}`),
      rock[2],
      1.8,
      0.4,
    ),
    line(outline, 'url(#edge)', 2),
    ellipse(x, -height + 10, top + 1, 10, mix(cap, '#ffffff', 0.2)),
  ].join('');
}

/** A sharp summit under snow. */
function horn(x: number, half: number, height: number, { cap }: Colours, dice: Dice): string {
  const top = x + dice(-10, 10);
  const [leftX, leftY, rightX, rightY] = [x - half * 0.44, -height * 0.58, x + half * 0.4, -height * 0.62];
  const right = `L${rightX} ${rightY}l9 3L${x + half * 0.7} ${-height * 0.24}L${x + half} 8`;
  const outline = `M${x - half} 8L${x - half * 0.62} ${-height * 0.34}L${leftX} ${leftY}l10-3L${top} ${-height}${right}`;
  const hem = times(
    5,
    (index) =>
      `L${rightX + ((leftX - rightX) * (index + 1)) / 6} ${-height * (index % 2 ? dice(0.6, 0.68) : dice(0.38, 0.52))}`,
  );
  return [
    shape(`${outline}Z`, 'url(#face)'),
    shape(`M${leftX} ${leftY}l10-3L${top} ${-height}L${rightX} ${rightY}${hem}Z`, cap),
    shape(
      `M${top} ${-height}${right}H${x + half * 0.2}L${x - 6} ${-height * 0.3}L${x + 12} ${-height * 0.5}L${top - 5} ${-height * 0.72}Z`,
      'url(#shade)',
    ),
    line(outline, 'url(#edge)', 1.8),
  ].join('');
}

/** A main summit between two lower ones. Their feet dissolve into the ground. */
const mountain =
  (half: number, height: number): Painter =>
  (colours, dice, climate) => {
    const { rock, cap, ground } = colours;
    const summit = { meadow: pillar, desert: mesa, snow: horn }[climate];
    const tall = height * { meadow: 0.76, desert: 0.72, snow: 0.9 }[climate];
    const side = dice(0, 1) < 0.5 ? -1 : 1;
    const foot = mix(rock[0], ground[1], 0.5);
    return [
      linear('face', [[0, climate === 'meadow' ? cap : rock[0]], [0.4, rock[1]], [0.86, foot], [1, foot, 0]]),
      linear('shade', [[0, rock[2], 0.45], [0.7, rock[2], 0.4], [1, rock[2], 0]]),
      linear('edge', [[0, rock[2], 0.8], [0.7, rock[2], 0.4], [0.95, rock[2], 0]]),
      summit(side * half * 0.42, half * 0.55, tall * dice(0.62, 0.76), colours, dice),
      summit(-side * half * 0.08, half * 0.68, tall * dice(0.88, 1), colours, dice),
      summit(-side * half * 0.48, half * 0.5, tall * dice(0.36, 0.5), colours, dice),
    ].join(''); // prettier-ignore
  };

/** A crooked trunk that carries flat pads of needles. */
const pine: Painter = ({ leaves }, dice) => {
  const bend = dice(-16, 16);
  const pad = (x: number, y: number, width: number) =>
    ellipse(x, y + 4, width, width * 0.32, leaves[2]) +
    times(4, (index) =>
      ellipse(x + (index - 1.5) * width * 0.42, y - (index % 3 ? 5 : 0), width * 0.38, width * 0.26, leaves[1]),
    ) +
    times(3, (index) =>
      ellipse(x + (index - 1.3) * width * 0.42, y - (index === 1 ? 10 : 6), width * 0.24, width * 0.11, leaves[0], 0.8),
    );
  return [
    shadow(36),
    line(`M0 0Q${bend} -40 ${-bend * 0.4} -70T${bend * 0.3} -120`, BARK, 8),
    line(`M${bend * 0.3} -44l-22-12M0-64l24-12`, BARK, 4),
    pad(-24, dice(-62, -52), 30), pad(24, dice(-80, -70), 31), pad(-12, -98, 32), pad(bend * 0.3 + 4, -122, 25),
  ].join(''); // prettier-ignore
};

const fir: Painter = ({ leaves }, dice) =>
  shadow(34) +
  line('M0 0v-30', BARK, 8) +
  times(4, (index) => {
    const [half, y] = [44 - index * 9 + dice(-3, 3), -18 - index * 26];
    const tier = (width: number, hem: number) =>
      `M0 ${y - 46}Q${-width * 0.4} ${hem - 14} ${-width} ${hem}q${width * 0.4} 6 ${width * 0.66} 0q${width * 0.34} 9 ${width * 0.68} 0q${width * 0.26} 6 ${width * 0.66} 0Q${width * 0.4} ${hem - 14} 0 ${y - 46}Z`;
    return shape(tier(half, y), leaves[index % 2 ? 1 : 2]) + shape(tier(half * 0.72, y - 13), leaves[0]);
  });

/** A forked trunk under a crown of dabs. A sparse crown shows its branches. */
function broadleaf([light, middle, dark]: Shades, dice: Dice, isSparse = false): string {
  const dabs = (count: number, colour: string, shift: number, size: number) =>
    times(count, () => {
      const [angle, reach] = [dice(0, 6.28), Math.sqrt(dice(0, 1))];
      const radius = isSparse ? dice(3, 5.5) : size * dice(0.7, 1.1);
      return ellipse(
        Math.cos(angle) * reach * (44 - shift) - shift * 0.6,
        Math.sin(angle) * reach * (28 - shift * 0.5) - 78 - shift,
        radius,
        radius * 0.82,
        colour,
      );
    });
  return [
    shadow(40),
    line(`M0 0Q${dice(-10, 10)} -24 0 -44`, BARK, 9),
    line('M0-40Q-14-54-34-66l-8-16M0-42Q16-56 30-70l10-8M0-42Q-6-70 4-100M-18-56l-2-34M18-58l4-34', BARK, 4),
    dabs(22, dark, 0, 15), dabs(26, middle, 4, 12), dabs(20, light, 10, 6.5),
  ].join(''); // prettier-ignore
}

const stone: Painter = ({ rock, cap }, dice, climate) => {
  const grey = rock.map((shade) => mix(shade, '#8b8f8c', climate === 'meadow' ? 0.6 : 0.25));
  const boulder = (x: number, y: number, size: number) =>
    group(
      { transform: `translate(${x} ${y}) scale(${size / 20})` },
      shape('M-20 2L-17-14L-6-25L10-22L19-9L21 2Q0 8-20 2Z', grey[1]!),
      shape('M4-12L10-22L19-9L21 2Q12 5 3 5Z', grey[2]!, 0.7),
      shape('M-17-14L-6-25L10-22L4-12L-7-10Z', climate === 'snow' ? cap : grey[0]!),
    );
  return shadow(30) + boulder(dice(-8, 0), 0, dice(17, 26)) + boulder(dice(14, 22), 5, dice(8, 12));
};

const blades = (count: number, height: number, colour: string, dice: Dice) =>
  line(
    times(count, () => `M${dice(-9, 9)} 0q0 ${-height / 2} ${dice(-17, 17)} ${-height * dice(0.6, 1)}`),
    colour,
    2.4,
  );

const bush: Painter = ({ leaves, flowers, ground }, dice, climate) => {
  if (climate === 'desert') return shadow(18) + blades(9, 28, '#6f7442', dice) + blades(6, 22, '#a3a866', dice);
  const mound = (colour: string, rise: number, size: number) =>
    times(4, (index) =>
      ellipse((index - 1.5) * 11, -rise - (index % 3 ? 6 : 0), size * dice(0.85, 1.1), size * 0.8, colour),
    );
  const crown =
    climate === 'snow'
      ? mound(ground[0], 14, 9)
      : times(6, () => ellipse(dice(-20, 20), dice(-24, -8), 2.6, 2.4, flowers[1]!));
  return shadow(28) + mound(leaves[2], 5, 12) + mound(leaves[1], 10, 10) + crown;
};

/** Reeds at a shore, or crystals where it is frozen. */
const reed: Painter = ({ water }, dice, climate) => {
  if (climate !== 'snow')
    return (
      blades(8, 48, '#35624a', dice) +
      blades(5, 40, '#8fae68', dice) +
      times(3, () => ellipse(dice(-14, 14), dice(-46, -36), 2.6, 7, '#e2d2a0'))
    );
  return times(3, (index) =>
    group(
      { transform: `rotate(${[-24, 26, 0][index]! + dice(-6, 6)}) scale(${index < 2 ? 0.7 : dice(0.9, 1.1)})` },
      shape('M-6 4L-9-34L0-48L9-34L6 4Z', '#c4ecfa'),
      shape('M0-48L9-34L6 4H0Z', water[0]),
    ),
  );
};

/** Lotus leaves, or an ice floe. */
const float: Painter = ({ ground, water }, dice, climate) => {
  if (climate === 'snow') {
    const floe = `M${dice(-40, -28)} -12L-16 ${dice(-30, -22)}L${dice(10, 24)} -26L${dice(28, 40)} -10L12 0L-18 ${dice(-4, 2)}Z`;
    return group({ transform: 'translate(0 7)' }, shape(floe, water[0])) + shape(floe, ground[0]);
  }
  const leaf = (x: number, y: number, size: number) =>
    ellipse(x, y + 2, size, size * 0.5, '#1f5a54', 0.6) +
    ellipse(x, y, size, size * 0.5, '#6fb27a') +
    line(`M${x} ${y}l${size * 0.8} -2M${x} ${y}l-6 4`, '#3f7d5c', 1.4);
  const flower = shape('M0-12Q-14-14-13-26Q-6-24-4-20Q-4-28 0-33Q4-28 4-20Q6-24 13-26Q14-14 0-12Z', '#f9c6d0');
  return (
    leaf(-22, dice(-16, -8), dice(12, 17)) +
    leaf(20, dice(-18, -8), dice(10, 16)) +
    leaf(0, -2, 13) +
    (dice(0, 1) < 0.7 ? flower : '')
  );
};

const lantern: Painter = (_colours, _dice, climate) =>
  [
    radial('light', [[0, '#ffd98a', 0.7], [1, '#ffd98a', 0]]),
    shadow(16), ellipse(0, -38, 34, 34, 'url(#light)'),
    box(-10, -6, 20, 7, 2, { fill: '#6d7672' }), box(-4, -28, 8, 24, 1, { fill: '#8b948e' }),
    box(-11, -31, 22, 5, 1, { fill: '#6d7672' }), box(-8, -45, 16, 14, 1, { fill: '#ffe6a4' }),
    line('M-8-45v14M8-45v14', '#565e5c', 2.4),
    shape('M-18-45Q-6-49 0-59Q6-49 18-45Q0-41-18-45Z', climate === 'snow' ? '#f4f9fd' : '#4c5856'),
  ].join(''); // prettier-ignore

const painters: Record<SceneryKind, Painter> = {
  peak: mountain(134, 272),
  hill: mountain(104, 112),
  tree: (colours, dice, climate) =>
    climate === 'desert' ? broadleaf(colours.leaves, dice) : (climate === 'snow' ? fir : pine)(colours, dice, climate),
  blossom: ({ blossom }, dice, climate) => broadleaf(blossom, dice, climate === 'snow'),
  stone, bush, reed, float, lantern,
}; // prettier-ignore

/** A bank of cloud with soft edges and a few curls. */
function cloud([light, middle, dark]: Shades, dice: Dice): Drawing {
  const [width, height] = FOG_SIZE;
  const puff = (id: string, colour: string) => radial(id, [[0, colour, 0.95], [0.55, colour, 0.75], [1, colour, 0]]); // prettier-ignore
  const curl = (x: number, y: number) =>
    `M${x - 70} ${y + 16}q30 8 62 2a17 15 0 1 0-16-22a9 8 0 1 0 14 4m14 12q22 10 54 0`;
  return draw(width, height, [
    puff('dark', dark) + puff('middle', middle) + puff('light', light),
    ellipse(230, 175, 225, 122, 'url(#dark)'),
    times(5, (index) => ellipse(100 + index * 65, dice(135, 165), dice(80, 98), dice(70, 90), 'url(#middle)')),
    times(4, (index) => ellipse(125 + index * 68, dice(90, 125), dice(55, 80), dice(40, 56), 'url(#light)')),
    line(curl(dice(170, 290), dice(110, 130)), dark, 2.4, 0.4),
  ]);
}

export function sceneryFrames(climate: Climate): Record<string, Drawing> {
  const colours = climates[climate];
  const random = randomFrom(climate.length);
  const dice: Dice = (least, most) => Math.round((least + random() * (most - least)) * 100) / 100;
  const frames: Record<string, Drawing> = { fog0: cloud(colours.fog, dice), fog1: cloud(colours.fog, dice) };
  for (const kind of Object.keys(painters) as SceneryKind[]) {
    const [width, height] = SCENERY_SIZES[kind];
    const transform = `translate(${width / 2} ${height - SCENERY_FOOT})`;
    for (let variant = 0; variant < VARIANTS; variant++)
      frames[kind + variant] = draw(width, height, group({ transform }, painters[kind](colours, dice, climate)));
  }
  return frames;
}
