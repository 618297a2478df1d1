import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, element, group, icon, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const IRON = linear('iron', [[0, '#6a5f68'], [0.5, '#3a333e'], [1, '#1b171f']]); // prettier-ignore
const rim = { stroke: '#c9a56a', 'stroke-width': 1.4 };

/** A beacon on the mountain's ridge, which burns for each tier that the player has reached. */
const beacon = (lit: boolean) =>
  draw(90, 150, [
    `<defs>${IRON}${radial('blaze', [[0, '#fff6c8'], [0.35, '#ffb347'], [0.75, '#e2502a'], [1, '#a82a1e']])}</defs>`,
    lit ? path('M45 4Q50 26 64 40Q78 58 68 78Q60 92 45 92Q30 92 22 78Q12 56 30 38Q32 50 40 52Q36 26 45 4Z', { fill: 'url(#blaze)' }) : '',
    lit ? path('M46 44Q50 58 57 66Q60 84 45 88Q32 84 36 70Q42 62 46 44Z', { fill: '#fff2b0' }) : '',
    path('M14 82H76L66 106H24Z', { fill: 'url(#iron)', ...(lit ? rim : {}) }),
    path('M26 106L16 148H24L34 106ZM64 106L74 148H66L56 106ZM42 106H48V148H42Z', { fill: 'url(#iron)' }),
    lit ? '' : path('M22 82Q45 70 68 82Z', { fill: '#2a2530' }),
  ]); // prettier-ignore

/** A bamboo slip that hangs from a red cord. The shade of its tip tells the kind. */
const slip = (body: string, edge: string, tip: string, sign: string) =>
  draw(112, 318, [
    `<defs>${linear('bamboo', [[0, body], [0.5, edge], [1, body]])}</defs>`,
    path('M55 0h2v34h-2Z', { fill: '#c0402e' }),
    circle(56, 36, 7, { fill: 'none', stroke: '#c0402e', 'stroke-width': 3 }),
    path('M10 58Q10 30 56 28Q102 30 102 58V300Q102 314 88 314H24Q10 314 10 300Z', { fill: 'url(#bamboo)', stroke: '#2a1a0e', 'stroke-width': 1.6 }),
    path('M10 62Q10 30 56 28Q102 30 102 62V84Q56 98 10 84Z', { fill: tip }),
    circle(56, 40, 6, { fill: '#1a100a' }),
    path('M16 100V296M96 100V296', { fill: 'none', stroke: '#3a2512', 'stroke-width': 1, opacity: 0.5 }),
    icon(sign, 56, 68, 24, '#ffe9b8'),
  ]); // prettier-ignore

/** One of the sticks in the jar, leaning to a side. */
const stickIn = (angle: number, head: string) =>
  group(
    { transform: `rotate(${angle} 110 210)` },
    box(104, 14, 12, 130, 3, { fill: '#d8bc86', stroke: '#4a3018', 'stroke-width': 1 }),
    path('M104 40V20Q104 12 110 12T116 20V40Z', { fill: head, stroke: '#2a1a10', 'stroke-width': 1 }),
  );

/** The turned wooden jar from which the sticks are shaken. */
const jar = draw(220, 240, [
  `<defs>${linear('wood', [[0, '#24130d'], [0.3, '#8a5230'], [0.55, '#5c321d'], [1, '#1c0e0a']], [0, 0, 1, 0])}${linear('band', [[0, '#6b4a1c'], [0.3, '#f3dba0'], [1, '#6b4a1c']], [0, 0, 1, 0])}</defs>`,
  element('ellipse', { cx: 110, cy: 98, rx: 60, ry: 17, fill: '#120907' }),
  ...[[-17, '#3f6a5c'], [15, '#3f5f9a'], [-9, '#a8322a'], [8, '#3f6a5c'], [-1, '#3f5f9a']].map(([angle, head]) => stickIn(Number(angle), String(head))),
  path('M50 98A60 17 0 0 0 170 98L164 216A54 15 0 0 1 56 216Z', { fill: 'url(#wood)', stroke: '#140a07', 'stroke-width': 1.6 }),
  path('M50 98A60 17 0 0 0 170 98', { fill: 'none', stroke: 'url(#band)', 'stroke-width': 7 }),
  path('M56 204A54 15 0 0 0 164 204', { fill: 'none', stroke: 'url(#band)', 'stroke-width': 5 }),
  icon('battle-axe', 110, 166, 52, '#e3c98c'),
]); // prettier-ignore

/** The badge of five damage tiers: a shield before two axes. */
const badge = (metal: [light: string, main: string, dark: string]) =>
  draw(150, 168, [
    `<defs>${linear('plate', [[0, metal[0]], [0.5, metal[1]], [1, metal[2]]])}</defs>`,
    icon('crossed-axes', 75, 74, 146, metal[2]),
    path('M75 20Q104 34 132 34Q136 108 75 152Q14 108 18 34Q46 34 75 20Z', { fill: 'url(#plate)', stroke: '#1c120a', 'stroke-width': 2 }),
    path('M75 32Q100 44 122 45Q124 100 75 138Q26 100 28 45Q50 44 75 32Z', { fill: 'none', stroke: metal[0], 'stroke-width': 1.6 }),
    icon('muscular-torso', 75, 80, 62, metal[2]),
  ]); // prettier-ignore

export default [
  picture('sprite/bossEvent/tier1', badge(['#e8b48c', '#a8643c', '#4a2414']), 1.5),
  picture('sprite/bossEvent/tier2', badge(['#fff0b8', '#d8a848', '#5a3a10']), 1.5),
  backdrop('changyang', { setting: 'peaks', color: '#a04a3c', ground: '#3a3358', light: '#ffc890' }),
  backdrop('changyangCave', { setting: 'cave', color: '#7a4a2c', light: '#ffd79a' }),
  picture('sprite/bossEvent/beacon-on', beacon(true), 1.5),
  picture('sprite/bossEvent/beacon-off', beacon(false), 1.5),
  picture('sprite/bossEvent/stick1', slip('#a98a5a', '#d8bc86', '#3f6a5c', 'clover'), 1.5),
  picture('sprite/bossEvent/stick2', slip('#b08c52', '#e6c88a', '#3f5f9a', 'moon'), 1.5),
  picture('sprite/bossEvent/stick3', slip('#c08c3a', '#ffdf94', '#a8322a', 'sun'), 1.5),
  picture('sprite/bossEvent/jar', jar, 1.5),
];
