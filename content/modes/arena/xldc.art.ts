import { linear, mix, radial } from '../../art/draw/paints';
import { box, circle, draw, element, path } from '../../art/draw/shapes';
import { atlas, picture } from '../../art/source';

const [ROCK, ROPE, LIGHT, DARK] = ['#2f4f5f', '#c7a7e8', '#e8d0ff', '#120d1f'];

/** A point of a bridge: its middle and half its width. */
type End = [x: number, y: number, half: number];

/** A rope bridge seen along its planks. A torn one ends in the middle, where its ropes hang down. */
function bridge([x1, y1, w1]: End, [x2, y2, w2]: End, { sag = 0, torn = false } = {}): string {
  const at = (share: number) => {
    const y = y1 + (y2 - y1) * share + sag * 4 * share * (1 - share);
    return { x: x1 + (x2 - x1) * share, y, half: w1 + (w2 - w1) * share };
  };
  const count = Math.max(8, Math.round(Math.hypot(x2 - x1, y2 - y1) / 13));
  const last = torn ? 0.42 : 1;
  const shares = Array.from({ length: count + 1 }, (_, index) => index / count).filter(
    (share) => share <= last || (torn && share > 0.72),
  );
  const planks = shares.map((share, index) => {
    const { x, y, half } = at(share);
    const tilt = torn && share > last - 0.12 && share <= last ? 5 : Math.sin(index * 2.4) * 0.8;
    const thick = 4 + half / 12;
    const fill = mix(index % 3 ? '#5d4668' : '#6d5276', DARK, 0.1 + 0.3 * share);
    return (
      path(`M${x - half} ${y + tilt}L${x + half} ${y - tilt}l0 ${thick}L${x - half} ${y + tilt + thick}Z`, { fill }) +
      path(`M${x - half} ${y + tilt}L${x + half} ${y - tilt}`, {
        fill: 'none',
        stroke: LIGHT,
        'stroke-width': 1,
        opacity: 0.4,
      })
    );
  });
  const rail = (side: number) => {
    const points = Array.from({ length: 17 }, (_, index) => index / 16).filter((share) => share <= last);
    const line = points.map((share) => {
      const { x, y, half } = at(share);
      return `${x + side * (half + 3)} ${y - half * 0.62}`;
    });
    const posts = points
      .filter((_, index) => index % 2 === 0)
      .map((share) => {
        const { x, y, half } = at(share);
        return `M${x + side * (half + 3)} ${y - half * 0.62}L${x + side * half} ${y}`;
      });
    const end = at(last);
    const loose = torn ? `q${side * 8} 26 ${-side * 2} ${end.half * 1.5}` : '';
    const rope = { fill: 'none', stroke: ROPE, 'stroke-linecap': 'round' };
    return (
      path(`M${line.join('L')}${loose}`, { ...rope, stroke: DARK, 'stroke-width': 5, opacity: 0.55 }) +
      path(`M${line.join('L')}${loose}`, { ...rope, 'stroke-width': 2.6 }) +
      path(posts.join(''), { ...rope, 'stroke-width': 1.4, opacity: 0.7 })
    );
  };
  return planks.join('') + rail(-1) + rail(1);
}

const rock = (d: string) => path(d, { fill: 'url(#rock)' });
const rockPaint = linear('rock', [[0, mix(ROCK, LIGHT, 0.28)], [0.16, ROCK], [0.5, mix(ROCK, DARK, 0.7)], [1, mix(ROCK, DARK, 0.9), 0]]); // prettier-ignore

/** The near edge, from which the three bridges lead to the opponents. */
const crossing = draw(720, 620, [
  `<defs>${rockPaint}</defs>`,
  bridge([262, 330, 30], [118, 150, 20], { sag: 16 }),
  bridge([458, 330, 30], [602, 150, 20], { sag: 16 }),
  bridge([360, 330, 36], [360, 20, 19], { sag: 10 }),
  rock('M-20 620L40 500L96 420L176 352L236 334L300 326H420L486 334L546 352L624 420L680 500L740 620Z'),
]);

/** The ledge of an opponent, with room for his lines. */
const ledge = draw(214, 168, [
  `<defs>${linear('ledge', [[0, mix(ROCK, LIGHT, 0.4)], [0.09, mix(ROCK, LIGHT, 0.1)], [0.2, mix(ROCK, DARK, 0.55)], [1, DARK]])}</defs>`,
  path('M6 12L40 3H176L208 12L212 120L188 152L150 160L106 167L60 160L24 150L2 118Z', { fill: 'url(#ledge)', opacity: 0.93 }),
  path('M6 12L40 3H176L208 12L212 120L188 152L150 160L106 167L60 160L24 150L2 118Z', { fill: 'none', stroke: LIGHT, 'stroke-width': 1.5, opacity: 0.4 }),
]); // prettier-ignore

/** A lamp for each free match of the day. */
const lamp = (isLit: boolean) =>
  draw(44, 60, [
    ...(isLit
      ? [`<defs>${radial('shine', [[0, LIGHT, 0.9], [0.45, '#c79cff', 0.35], [1, '#c79cff', 0]])}</defs>`, circle(22, 34, 22, { fill: 'url(#shine)' })]
      : []),
    path('M22 2V18', { fill: 'none', stroke: ROPE, 'stroke-width': 1.6 }),
    element('ellipse', { cx: 22, cy: 33, rx: 10, ry: 13, fill: isLit ? '#fff3d8' : '#39304a' }),
    path('M15 21h14v3h-14ZM15 42h14v3h-14Z', { fill: '#b78f4c' }),
    path('M22 21V45M16 26Q22 33 16 41M28 26Q22 33 28 41', { fill: 'none', stroke: '#7a5a9a', 'stroke-width': 1, opacity: 0.7 }),
  ]); // prettier-ignore

/** The bridge between two teams that face each other, whole or torn. */
const between = (torn: boolean) => draw(130, 150, bridge([65, 136, 42], [65, 14, 30], { sag: 6, torn }));

/** The outcome of one battle: the bridge has held, or it is torn. */
const outcome = (torn: boolean) =>
  draw(84, 84, [
    circle(42, 42, 40, { fill: torn ? '#2b2230' : '#4c3670' }),
    circle(42, 42, 39, { fill: 'none', stroke: torn ? '#8a7f92' : '#e3c98c', 'stroke-width': 2.5 }),
    bridge([42, 74, 19], [42, 14, 13], { torn }),
  ]);

/** Which of the three battles is being fought: its bridge is lit. */
const bout = (lit: number) =>
  draw(190, 84, [
    `<defs>${radial('shine', [[0, LIGHT, 0.75], [1, '#a56cf0', 0]])}</defs>`,
    ...[0, 1, 2].map((index) => {
      const x = 35 + 60 * index;
      return (
        (index === lit ? element('ellipse', { cx: x, cy: 42, rx: 32, ry: 42, fill: 'url(#shine)' }) : '') +
        `<g opacity="${index === lit ? 1 : 0.38}">${bridge([x, 76, 19], [x, 12, 13])}</g>`
      );
    }),
  ]); // prettier-ignore

/** The mist in which a hidden team's bridge ends. */
const mist = draw(232, 250, [
  `<defs>${radial('haze', [[0, LIGHT, 0.6], [0.6, '#a98fd0', 0.34], [1, '#a98fd0', 0]])}</defs>`,
  ...[[84, 84, 80, 50], [150, 92, 80, 52], [92, 160, 88, 54], [150, 186, 76, 46], [80, 206, 66, 34]].map(
    ([cx, cy, rx, ry]) => element('ellipse', { cx, cy, rx, ry, fill: 'url(#haze)' }),
  ),
]); // prettier-ignore

/** A team's plate; the own ones are warm, the opponent's cold. */
const plate = (color: string) =>
  draw(
    60,
    60,
    [
      box(1, 1, 58, 58, 10, { fill: mix(color, DARK, 0.55), opacity: 0.9 }),
      box(1.5, 1.5, 57, 57, 9.5, { fill: 'none', stroke: mix(color, LIGHT, 0.45), 'stroke-width': 2 }),
      box(5, 5, 50, 50, 7, { fill: 'none', stroke: LIGHT, 'stroke-width': 1, opacity: 0.18 }),
    ],
    16,
  );

export default [
  picture('sprite/ladder/crossing', crossing, 1.5),
  atlas('ladder', {
    ledge,
    mist,
    lamp: lamp(true),
    'lamp-out': lamp(false),
    bridge: between(false),
    held: outcome(false),
    torn: outcome(true),
    'bout-1': bout(0),
    'bout-2': bout(1),
    'bout-3': bout(2),
    own: plate('#8a6a3a'),
    enemy: plate('#5a4a9a'),
  }),
];
