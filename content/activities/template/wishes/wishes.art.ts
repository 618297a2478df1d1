import { heroPicture } from '../../../art/draw/emblems';
import { linear, radial } from '../../../art/draw/paints';
import { box, circle, draw, element, group, path } from '../../../art/draw/shapes';
import { backdrop } from '../../../art/scenes/screenArt';
import { picture } from '../../../art/source';
import { repeat } from '../../../numbers';

// --- The godcard's event: the dragon opens his eye, and it is day.

const LID = 'M10 150Q170 16 330 12T650 130Q520 268 330 276T10 150Z';
const eye = draw(660, 290, [
  `<defs>${radial('iris', [[0, '#fff6c8'], [0.18, '#ffd064'], [0.55, '#f0803a'], [0.85, '#8a2a1a'], [1, '#3a0f0c']])}${radial('white', [[0, '#ffb45a'], [0.6, '#a8402a'], [1, '#2a0c0c']])}<clipPath id="lid"><path d="${LID}"/></clipPath></defs>`,
  group(
    { 'clip-path': 'url(#lid)' },
    box(0, 0, 660, 290, 0, { fill: 'url(#white)' }),
    circle(330, 142, 138, { fill: 'url(#iris)' }),
    ...repeat(48, (at) => {
      const [x, y] = [Math.sin((at * Math.PI) / 24), Math.cos((at * Math.PI) / 24)];
      const reach = 104 + (at % 3) * 12;
      return path(`M${330 + x * 44} ${142 + y * 44}L${330 + x * reach} ${142 + y * reach}`, { fill: 'none', stroke: at % 2 ? '#fff0b0' : '#b8401e', 'stroke-width': 2, opacity: 0.45 });
    }),
    path('M330 6Q362 142 330 280Q298 142 330 6Z', { fill: '#160606' }),
    element('ellipse', { cx: 296, cy: 84, rx: 20, ry: 12, fill: '#fffdf0', opacity: 0.85 }),
  ),
  path(LID, { fill: 'none', stroke: '#ffd890', 'stroke-width': 5 }),
]); // prettier-ignore

/** A bronze lamp on its stem. */
const lamp = (isLit: boolean) =>
  draw(64, 96, [
    `<defs>${radial('fire', [[0, '#ffffff'], [0.35, '#ffe08a'], [1, '#f0803a', 0]])}${linear('bronze', [[0, isLit ? '#d8a85a' : '#6a6458'], [1, isLit ? '#6a3f1e' : '#2e2c28']])}</defs>`,
    ...(isLit ? [circle(32, 30, 30, { fill: 'url(#fire)' }), path('M32 6C38 20 44 26 42 38C41 46 36 50 32 50C28 50 22 46 22 38C22 30 27 26 32 6Z', { fill: '#fff2b8' })] : []),
    path('M10 50H54Q52 66 36 68V82L48 92H16L28 82V68Q12 66 10 50Z', { fill: 'url(#bronze)' }),
    box(8, 47, 48, 5, 2, { fill: isLit ? '#ffd890' : '#7a7468' }),
  ]); // prettier-ignore

// --- The furnace in which artifacts are made.

/** A three-legged cauldron with a mouth of fire and a beast's face. */
const furnace = draw(560, 330, [
  `<defs>${linear('metal', [[0, '#8a6a3a'], [0.4, '#4f3a26'], [1, '#1e1612']])}${linear('edge', [[0, '#f0c878'], [1, '#7a5426']])}${radial('mouth', [[0, '#fff0b8'], [0.5, '#ff9a3a'], [1, '#a8301a']])}</defs>`,
  path('M96 220L70 322H122L150 240ZM464 220L490 322H438L410 240ZM262 250L254 324H306L298 250Z', { fill: '#2a1e16' }),
  path('M34 60Q8 60 10 98T52 128L62 110Q34 110 34 92T62 82ZM526 60Q552 60 550 98T508 128L498 110Q526 110 526 92T498 82Z', { fill: 'url(#edge)' }),
  path('M50 56H510Q520 190 400 252H160Q40 190 50 56Z', { fill: 'url(#metal)' }),
  element('ellipse', { cx: 280, cy: 56, rx: 238, ry: 40, fill: 'url(#edge)' }),
  element('ellipse', { cx: 280, cy: 58, rx: 214, ry: 30, fill: 'url(#mouth)' }),
  path('M66 122H494L490 138H70ZM98 190H462L454 202H106Z', { fill: 'url(#edge)', opacity: 0.55 }),
]); // prettier-ignore

/** A hole in the furnace's wall, dark or glowing. */
const coal = (isLit: boolean) =>
  draw(44, 44, [
    `<defs>${radial('ember', isLit ? [[0, '#fffbe0'], [0.45, '#ffb43a'], [1, '#b8341a']] : [[0, '#2e221c'], [1, '#120c0a']])}</defs>`,
    circle(22, 22, 19, { fill: 'url(#ember)', stroke: isLit ? '#ffd890' : '#6a5030', 'stroke-width': 3 }),
  ]); // prettier-ignore

// --- The gate through which guests come.

const door = draw(300, 720, [
  `<defs>${linear('wood', [[0, '#2f6a6a'], [1, '#16302f']])}</defs>`,
  box(0, 0, 300, 720, 6, { fill: 'url(#wood)', stroke: '#a8d8c8', 'stroke-width': 4 }),
  ...repeat(7, (row) => repeat(4, (column) => circle(50 + column * 66, 70 + row * 96, 12, { fill: '#e3c98c', stroke: '#6a4a1e', 'stroke-width': 2 })).join('')),
  circle(262, 372, 20, { fill: 'none', stroke: '#e3c98c', 'stroke-width': 7 }),
]); // prettier-ignore

/** A lantern on the way to the gate. */
const lantern = (isLit: boolean) =>
  draw(52, 72, [
    `<defs>${radial('paper', isLit ? [[0, '#ffffff'], [0.6, '#c8fff0'], [1, '#5ab8a8']] : [[0, '#4a625e'], [1, '#24332f']])}</defs>`,
    box(25, 0, 2, 14, 0, { fill: '#a8d8c8' }),
    element('ellipse', { cx: 26, cy: 36, rx: 21, ry: 23, fill: 'url(#paper)' }),
    box(14, 11, 24, 6, 2, { fill: '#6a4a2e' }),
    box(14, 55, 24, 6, 2, { fill: '#6a4a2e' }),
  ]); // prettier-ignore

export default [
  backdrop('calledGods', { color: '#8a4a34', ground: '#2f3a5f', light: '#ffe0a8', setting: 'hall' }),
  backdrop('arrivedGuests', { color: '#4f9aa4', ground: '#7a3f64', light: '#fff0d8', setting: 'clouds' }),
  backdrop('forge', { color: '#5f6a94', ground: '#5a3428', light: '#ffcf9c', setting: 'peaks' }),
  backdrop('armoury', { color: '#8a5a3a', ground: '#34405a', light: '#ffdca8', setting: 'hall' }),
  picture('sprite/wishes/eye', eye, 1),
  picture('sprite/wishes/hammer', heroPicture({ icon: 'thor-hammer', tone: '#e6ae4a' }), 1),
  picture('sprite/wishes/furnace', furnace, 1),
  picture('sprite/wishes/door', door, 1),
  ...([['lamp', lamp], ['coal', coal], ['lantern', lantern]] as const).flatMap(([name, make]) => [
    picture(`sprite/wishes/${name}-off`, make(false), 1),
    picture(`sprite/wishes/${name}-on`, make(true), 1),
  ]),
]; // prettier-ignore
