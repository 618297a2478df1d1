/** The buildings of a sect: cedar halls under dusk-blue roofs, on both sides of a long stair. */
import { linear } from '../art/draw/paints';
import { gold } from '../art/draw/palette';
import { box, circle, draw, element, icon, path } from '../art/draw/shapes';
import { backdrop } from '../art/scenes/screenArt';
import { atlas, type Drawing } from '../art/source';
import { crag, lantern, paints, pole, roof, shine, storey, terrace, trace } from '../shell/home/hall';

const WIDTH = 240;
const HEIGHT = 250;
const X = WIDTH / 2;
/** Where the ground is. */
const Y = 188;

// Of two gradients with one name the last one counts.
const dusk =
  `<defs>${linear('tiles', [[0, '#56708c'], [0.55, '#31455b'], [1, '#161f2a']])}` +
  `${linear('stone', [[0, '#8d6b52'], [0.3, '#553c2f'], [1, '#271b17']])}` +
  `${linear('cliff', [[0, '#4a3529'], [0.35, '#2b1f1b'], [1, '#14100e', 0]])}</defs>`; // prettier-ignore

const building = (...parts: string[]): Drawing =>
  draw(WIDTH, HEIGHT, [paints, dusk, crag(X, Y + 12, 88, 50), ...parts]);

const glowOf = (colour: string, x: number, y: number, rx: number, ry = rx) =>
  `<defs><radialGradient id="own"><stop stop-color="${colour}" stop-opacity=".8"/><stop offset=".4" stop-color="${colour}" stop-opacity=".28"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs>` +
  element('ellipse', { cx: x, cy: y, rx, ry, fill: 'url(#own)' });

const cloth = (x: number, y: number, width: number, height: number, colour: string) =>
  path(`M${x} ${y}q${width * 0.5} 5 ${width} 0v${height}q${-width * 0.25} -7 ${-width * 0.5} 3t${-width * 0.5} -2Z`, { fill: colour }) +
  trace(`M${x + width / 2} ${y + 12}v${height - 24}`, 2, 0.7); // prettier-ignore

const banner = (x: number, way: 1 | -1, colour: string, height = 104) =>
  pole(x, Y, height) + cloth(way > 0 ? x : x - 28, Y - height + 4, 28, height * 0.6, colour);

/** A red packet on its thread. */
const packet = (x: number, y: number) =>
  trace(`M${x} ${y - 12}v8`, 1, 0.7) +
  box(x - 7, y - 4, 14, 20, 2, { fill: '#c8412f' }) +
  circle(x, y + 4, 3.4, { fill: gold.light });

const crown = (x: number, y: number, rx: number, ry: number, fill: string) =>
  element('ellipse', { cx: x, cy: y, rx, ry, fill });

const buildings = atlas(
  'sectHub',
  {
    /** A censer under an open roof. */
    lyZMJisi: building(
      glowOf('#ff9a5c', X, Y - 48, 104, 78),
      terrace(X, Y - 4, 74, 3),
      [-58, 58].map((at) => pole(X + at, Y - 4, 74)).join(''),
      roof(X, Y - 74, 92, 42, 32),
      path(`M${X - 30} ${Y - 46}C${X - 30} ${Y - 18} ${X + 30} ${Y - 18} ${X + 30} ${Y - 46}L${X + 36} ${Y - 50}H${X - 36}Z`, { fill: '#2a1d18' }), trace(`M${X - 36} ${Y - 50}H${X + 36}`, 2.4),
      [-18, 18].map((at) => box(X + at - 3, Y - 26, 6, 22, 1, { fill: '#2a1d18' })).join(''),
      [-12, 0, 12].map((at) => trace(`M${X + at} ${Y - 50}v-16`, 2, 0.9, '#c96a3c') + circle(X + at, Y - 67, 2.4, { fill: '#ffdf9e' })).join(''),
      lantern(X - 84, Y - 76), lantern(X + 84, Y - 76),
    ),
    /** A slim tower that glows with signs. */
    lyZMMagic: building(
      glowOf('#9ab4ff', X, Y - 92, 86, 96),
      terrace(X, Y - 4, 56, 3),
      storey(X, Y - 4, 44, 34, 3), roof(X, Y - 38, 74, 20, 40),
      storey(X, Y - 56, 34, 34, 3), roof(X, Y - 90, 60, 46, 6),
      circle(X, Y - 152, 15, { fill: '#d9e3ff' }), circle(X, Y - 152, 22, { fill: 'none', stroke: '#b9caff', 'stroke-width': 1.6, opacity: 0.8 }), icon('yin-yang', X, Y - 152, 22, '#3a4a86'),
    ),
    /** A treasure hangs on a rope between two market stalls. */
    lyZMBargainirg: building(
      shine(X, Y - 40, 116, 78),
      terrace(X, Y - 4, 88),
      [-86, 86].map((at) => pole(X + at, Y - 4, 118)).join(''), trace(`M${X - 86} ${Y - 118}Q${X} ${Y - 88} ${X + 86} ${Y - 118}`, 2.2, 0.9),
      trace(`M${X} ${Y - 103}v18`, 1.6, 0.9), shine(X, Y - 66, 48, 42), icon('open-treasure-chest', X, Y - 64, 46, gold.light),
      [-56, 56].map((at) => storey(X + at, Y - 4, 30, 22, 2) + cloth(X + at - 34, Y - 36, 68, 17, at < 0 ? '#8c3d31' : '#3d5f8c')).join(''),
      lantern(X - 44, Y - 107, 0.9), lantern(X + 44, Y - 107, 0.9),
    ),
    /** Packets hang in a tree. */
    lyJMHongBao: building(
      glowOf('#ff8a6a', X, Y - 76, 98, 82),
      terrace(X, Y - 4, 50, 2),
      path(`M${X - 11} ${Y - 4}C${X - 4} ${Y - 34} ${X - 20} ${Y - 52} ${X - 34} ${Y - 72}L${X - 26} ${Y - 76}C${X - 12} ${Y - 62} ${X - 4} ${Y - 62} ${X} ${Y - 90}L${X + 9} ${Y - 90}C${X + 6} ${Y - 62} ${X + 14} ${Y - 60} ${X + 30} ${Y - 78}L${X + 36} ${Y - 72}C${X + 16} ${Y - 48} ${X + 8} ${Y - 30} ${X + 14} ${Y - 4}Z`, { fill: '#2a1d18' }),
      crown(X - 40, Y - 84, 44, 26, '#31455b'), crown(X + 42, Y - 84, 44, 26, '#2c3e52'), crown(X, Y - 110, 58, 30, '#415a75'), crown(X - 8, Y - 118, 40, 18, '#56708c'),
      packet(X - 62, Y - 56), packet(X - 34, Y - 50), packet(X, Y - 68), packet(X + 32, Y - 50), packet(X + 60, Y - 58),
    ),
    /** The drum that calls the members together. */
    lyZMDC: building(
      glowOf('#ffb070', X, Y - 56, 108, 78),
      banner(X - 88, -1, '#34604a'), banner(X + 88, 1, '#34604a'),
      terrace(X, Y - 4, 66, 3),
      path(`M${X - 48} ${Y - 4}L${X - 36} ${Y - 60}H${X - 28}L${X - 36} ${Y - 4}ZM${X + 48} ${Y - 4}L${X + 36} ${Y - 60}H${X + 28}L${X + 36} ${Y - 4}Z`, { fill: '#2a1d18' }),
      circle(X, Y - 62, 47, { fill: '#7c2f26' }), circle(X, Y - 62, 38, { fill: '#f0d7a4' }), circle(X, Y - 62, 38, { fill: 'none', stroke: gold.dark, 'stroke-width': 3 }),
      icon('dragon-head', X, Y - 62, 52, '#8a3a2c'),
      roof(X, Y - 116, 70, 26, 30),
    ),
    /** A house whose door is always open. */
    lyZMAssist: building(
      shine(X, Y - 40, 116, 74),
      terrace(X, Y - 4, 84),
      storey(X, Y - 4, 76, 46, 5), roof(X, Y - 48, 106, 52, 50),
      box(X - 21, Y - 48, 42, 44, 1, { fill: '#ffe7ad' }), icon('shaking-hands', X, Y - 26, 34, '#7a4526'),
      lantern(X - 92, Y - 50), lantern(X + 92, Y - 50),
    ),
    /** A gate with crossed axes. */
    lyGuildFight: building(
      glowOf('#ff7a5c', X, Y - 62, 98, 76),
      banner(X - 84, -1, '#8c3329', 116), banner(X + 84, 1, '#8c3329', 116),
      terrace(X, Y - 4, 74),
      [-56, 56].map((at) => box(X + at - 8, Y - 78, 16, 74, 1, { fill: '#2a1d18' })).join(''),
      roof(X, Y - 78, 84, 34, 44), box(X - 48, Y - 78, 96, 9, 1, { fill: '#402c22' }),
      shine(X, Y - 36, 50, 44), icon('crossed-axes', X, Y - 36, 56, gold.light),
    ),
    /** A watchtower over the land that the sects fight for. */
    lyZMWarMain: building(
      glowOf('#e6eef0', X, Y - 110, 80, 78),
      terrace(X, Y - 4, 56, 3),
      path(`M${X - 40} ${Y - 4}L${X - 24} ${Y - 98}H${X - 17}L${X - 31} ${Y - 4}ZM${X + 40} ${Y - 4}L${X + 24} ${Y - 98}H${X + 17}L${X + 31} ${Y - 4}Z`, { fill: '#2a1d18' }), trace(`M${X - 36} ${Y - 24}L${X + 28} ${Y - 62}M${X + 36} ${Y - 24}L${X - 28} ${Y - 62}M${X - 30} ${Y - 62}H${X + 30}`, 3.4, 0.9, '#4a3529'),
      storey(X, Y - 98, 36, 26, 3), roof(X, Y - 126, 62, 36, 10),
    ),
    /** A hall that is still being built. */
    lyZMBuild: building(
      shine(X, Y - 34, 100, 60),
      terrace(X, Y - 4, 86),
      storey(X - 24, Y - 4, 50, 40, 3), roof(X - 24, Y - 44, 70, 34, 26),
      [46, 70, 92].map((at) => pole(X + at, Y - 4, 96)).join(''), trace(`M${X + 40} ${Y - 44}H${X + 98}M${X + 40} ${Y - 74}H${X + 98}M${X + 46} ${Y - 14}L${X + 92} ${Y - 44}M${X + 46} ${Y - 74}L${X + 92} ${Y - 44}`, 3, 0.9, '#6a4a38'),
      trace(`M${X + 70} ${Y - 100}L${X + 10} ${Y - 122}M${X + 10} ${Y - 122}v22`, 2.6, 0.95, '#a57c58'), box(X, Y - 100, 20, 12, 1, { fill: 'url(#stone)' }),
      lantern(X - 92, Y - 46), lantern(X + 92, Y - 98),
    ),
    /** The sect's shop. */
    shop: building(
      shine(X, Y - 44, 112, 72),
      terrace(X, Y - 4, 80),
      storey(X, Y - 4, 70, 38, 5), cloth(X - 80, Y - 50, 160, 20, '#8c5a2e'), storey(X, Y - 50, 44, 26, 4), roof(X, Y - 76, 74, 36, 34),
      [-70, -24, 24, 70].map((at) => lantern(X + at, Y - 32, 1)).join(''),
    ),
  },
  1.5,
); // prettier-ignore

export default [
  buildings,
  /** The way up to the sects, for a player without one. */
  backdrop('sectRoad', {
    color: '#4a5f94',
    ground: '#3c3340',
    light: '#ffe2a8',
    setting: 'peaks',
    landmark: 'temple-gate',
  }),
];
