import { linear, mix, radial } from '../../art/draw/paints';
import { draw, element, icon, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';

const [SKY, ROCK, LIGHT, DARK, ROPE] = ['#1f7a86', '#3a3560', '#b8fff0', '#0d1524', '#cbb58a'];

export const SHAFT = { width: 720, height: 660, floors: 6, first: 96, step: 100 };

/** A floor's ledge. The light of the abyss falls on its lower side, and more of it the deeper it lies. */
function ledge(floor: number): string {
  const y = SHAFT.first + floor * SHAFT.step;
  const depth = floor / (SHAFT.floors - 1);
  const out = 178 - 10 * Math.sin(floor * 2.3);
  const side = (way: number) => {
    const x = (distance: number) => (way > 0 ? distance : SHAFT.width - distance);
    const reach = out + (way > 0 ? 18 : 0) * Math.cos(floor * 1.7);
    const rim = `M${x(0)} ${y + 44}L${x(reach * 0.42)} ${y + 34}L${x(reach * 0.78)} ${y + 20}L${x(reach)} ${y}`;
    return (
      path(
        `M${x(0)} ${y - 8}L${x(reach * 0.5)} ${y - 4}L${x(reach)} ${y}L${x(reach * 0.78)} ${y + 20}L${x(reach * 0.42)} ${y + 34}L${x(0)} ${y + 44}Z`,
        {
          fill: mix(mix(ROCK, SKY, 0.25 + 0.4 * depth), DARK, 0.5 - 0.3 * depth),
        },
      ) + path(rim, { fill: 'none', stroke: LIGHT, 'stroke-width': 1.6 + 1.6 * depth, opacity: 0.25 + 0.5 * depth })
    );
  };
  const across = path(`M${out} ${y}H${SHAFT.width - out}`, {
    fill: 'none',
    stroke: LIGHT,
    'stroke-width': 1.2,
    'stroke-dasharray': '3 11',
    opacity: 0.34,
  });
  return side(1) + side(-1) + across;
}

/** The six floors below a beam, from which the team's lanterns hang. */
const shaft = draw(SHAFT.width, SHAFT.height, [
  `<defs>${radial('deep', [[0, LIGHT, 0.85], [0.4, LIGHT, 0.28], [1, SKY, 0]])}${linear('beam', [[0, '#7a5c38'], [1, '#34261c']])}</defs>`,
  element('ellipse', { cx: 360, cy: 490, rx: 230, ry: 168, fill: 'url(#deep)' }),
  ...Array.from({ length: SHAFT.floors }, (_, floor) => ledge(floor)),
  path('M52 14H668L660 34H60Z', { fill: 'url(#beam)' }),
  path('M52 14H668', { fill: 'none', stroke: '#d8b47a', 'stroke-width': 2, opacity: 0.8 }),
  ...[0, 1, 2, 3].map((place) => {
    const x = 186 + 116 * place;
    return path(`M${x - 9} 12V36M${x} 12V36M${x + 9} 12V36`, { fill: 'none', stroke: ROPE, 'stroke-width': 5 });
  }),
]); // prettier-ignore

/** The season's phase: resting, gathering, open, over. */
const phase = (name: string, color: string) =>
  draw(120, 120, [
    `<defs>${radial('halo', [[0, color, 0.75], [0.6, color, 0.2], [1, color, 0]])}</defs>`,
    element('circle', { cx: 60, cy: 60, r: 60, fill: 'url(#halo)' }),
    element('circle', { cx: 60, cy: 60, r: 45, fill: DARK, opacity: 0.75, stroke: '#e3c98c', 'stroke-width': 2.5 }),
    icon(name, 60, 60, 62, color),
  ]); // prettier-ignore

export default [
  backdrop('abyss', { setting: 'chasm', color: SKY, ground: ROCK, light: LIGHT }),
  picture('sprite/abyss/shaft', shaft, 1.5),
  atlas('abyss', {
    'state-0': phase('night-sleep', '#8fa8d8'),
    'state-1': phase('three-friends', '#ffd9a0'),
    'state-2': phase('dungeon-gate', LIGHT),
    'state-3': phase('candle-holder', '#8b93a0'),
  }),
];
