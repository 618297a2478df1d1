import { mix, radial } from '../art/draw/paints';
import { circle, draw, path } from '../art/draw/shapes';
import { randomFrom } from '../art/random';
import { picture } from '../art/source';

const [MIDDLE, REACH] = [320, 312];
const ARMS = 5;

/** A point of a spiral; `along` runs from 0 in the eye to 1 at the rim. */
function spiral(turn: number, along: number): [x: number, y: number] {
  const [angle, radius] = [turn + 4.6 * Math.sqrt(along), 34 + (REACH - 34) * along];
  return [MIDDLE + Math.cos(angle) * radius, MIDDLE + Math.sin(angle) * radius];
}

/** A streak between two turns of the spiral, pointed at both ends. */
function streak(turn: number, from: number, to: number, width: number, tone: number, opacity: number): string {
  const steps = Array.from({ length: 25 }, (_, step) => step / 24);
  const side = (way: number) =>
    steps.map((part) => {
      const bulge = Math.sin(Math.PI * part) * width * way;
      return spiral(turn + bulge, from + (to - from) * part).map((value) => value.toFixed(1));
    });
  return path(`M${[...side(1), ...side(-1).reverse()].join('L')}Z`, {
    fill: mix('#c9546a', '#fff0d8', tone),
    opacity,
  });
}

const random = randomFrom(5);
const streaks = Array.from({ length: ARMS }, (_, arm) => {
  const turn = (arm / ARMS) * Math.PI * 2;
  return [
    streak(turn, 0, 1, 0.42, 0.12, 0.3),
    streak(turn + 0.1, 0.02, 0.86, 0.2, 0.45, 0.4),
    ...Array.from({ length: 6 }, () => {
      const from = random() * 0.5;
      return streak(turn + random() * 1.2, from, from + 0.2 + random() * 0.3, 0.03 + random() * 0.04, 0.5 + random() * 0.5, 0.7);
    }),
  ].join('');
}); // prettier-ignore
const sparks = Array.from({ length: 70 }, () => {
  const [x, y] = spiral(random() * 7, 0.1 + random() * 0.88);
  return circle(x, y, 1 + random() * 2.4, { fill: '#fff4dc', opacity: 0.3 + random() * 0.6 });
});

/** The vortex of rebirth, into which cards are drawn. It turns anticlockwise. */
export default picture(
  'sprite/card/vortex',
  draw(640, 640, [
    `<defs>${radial('deep', [
      [0, '#1c0a18', 0.9],
      [0.55, '#3a1430', 0.6],
      [1, '#3a1430', 0],
    ])}${radial('eye', [
      [0, '#fffaf0'],
      [0.3, '#ffd9a8', 0.8],
      [1, '#ff9a7a', 0],
    ])}</defs>`,
    circle(MIDDLE, MIDDLE, 318, { fill: 'url(#deep)' }),
    ...streaks,
    ...sparks,
    circle(MIDDLE, MIDDLE, 92, { fill: 'url(#eye)' }),
  ]),
);
