/** The buildings of the home screen. */
import { gold, jade } from '../../art/draw/palette';
import { box, circle, draw, element, icon, path } from '../../art/draw/shapes';
import { atlas, type Drawing } from '../../art/source';
import { crag, lantern, paints, pole, roof, shine, storey, terrace, trace } from './hall';

const WIDTH = 240;
const HEIGHT = 250;
const X = WIDTH / 2;
/** Where the ground is. */
const Y = 188;

const building = (...parts: string[]): Drawing => draw(WIDTH, HEIGHT, [paints, crag(X, Y + 12, 88, 50), ...parts]);

/** Light of another colour than that of lamps. */
const glowOf = (colour: string, x: number, y: number, rx: number, ry = rx) =>
  `<defs><radialGradient id="own"><stop stop-color="${colour}" stop-opacity=".85"/><stop offset=".4" stop-color="${colour}" stop-opacity=".3"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs>` +
  element('ellipse', { cx: x, cy: y, rx, ry, fill: 'url(#own)' });

const flame = (x: number, y: number, size: number, colour: string) =>
  path(
    `M${x} ${y}C${x - 11 * size} ${y} ${x - 13 * size} ${y - 13 * size} ${x - 5 * size} ${y - 21 * size}C${x - 6 * size} ${y - 13 * size} ${x - 1 * size} ${y - 14 * size} ${x} ${y - 33 * size}C${x + 9 * size} ${y - 23 * size} ${x + 14 * size} ${y - 12 * size} ${x + 8 * size} ${y - 4 * size}C${x + 6 * size} ${y - 1 * size} ${x + 4 * size} ${y} ${x} ${y}Z`,
    { fill: colour },
  );

/** A banner on a pole, bent by the wind. */
const banner = (x: number, way: 1 | -1) =>
  pole(x, Y, 104) +
  path(
    `M${x} ${Y - 100}C${x + way * 12} ${Y - 104} ${x + way * 18} ${Y - 94} ${x + way * 27} ${Y - 97}C${x + way * 23} ${Y - 72} ${x + way * 29} ${Y - 58} ${x + way * 22} ${Y - 34}C${x + way * 14} ${Y - 40} ${x + way * 8} ${Y - 30} ${x} ${Y - 36}Z`,
    { fill: '#7c332a' },
  ) +
  trace(`M${x + way * 13} ${Y - 88}V${Y - 48}`, 2, 0.7);

const stone = (x: number, y: number, height: number, lean: number) =>
  path(`M${x - 7} ${y}L${x - 5 + lean} ${y - height}L${x + 3 + lean} ${y - height - 4}L${x + 8} ${y}Z`, {
    fill: 'url(#stone)',
  }) +
  trace(`M${x + 3 + lean} ${y - height - 4}L${x + 8} ${y}`, 1.2, 0.6) +
  trace(
    [0, 1, 2]
      .map(
        (row) =>
          `M${x + lean / 2 - 3.4} ${y - height * 0.74 + row * 7}h${row === 1 ? 2.6 : 6.8}${row === 1 ? 'm1.8 0h2.4' : ''}`,
      )
      .join(''),
    1.9,
    0.95,
    '#9fe0ee',
  );

export default atlas(
  'home',
  {
    /** A fire on a high altar. */
    lyDFRecruit: building(
      glowOf('#7fe0bd', X, 82, 84, 80),
      banner(X - 82, -1), banner(X + 82, 1),
      terrace(X, Y - 24, 58, 4),
      path(`M${X - 26} ${Y - 24}L${X - 19} ${Y - 62}H${X + 19}L${X + 26} ${Y - 24}Z`, { fill: 'url(#stone)' }), trace(`M${X - 14} ${Y - 33}H${X + 14}M${X - 12} ${Y - 52}H${X + 12}`, 1.4, 0.7),
      path(`M${X - 34} ${Y - 80}C${X - 28} ${Y - 62} ${X + 28} ${Y - 62} ${X + 34} ${Y - 80}L${X + 39} ${Y - 82}H${X - 39}Z`, { fill: '#30433c' }), trace(`M${X - 39} ${Y - 82}H${X + 39}`, 2),
      flame(X, Y - 80, 1.9, '#69d3ae'), flame(X + 1, Y - 80, 1.2, '#c9f7e2'),
    ),
    /** Smoke rises from the furnace behind. */
    lyMakeMain: building(
      shine(X, Y - 44, 116, 70),
      path(`M${X + 46} ${Y - 92}V${Y - 140}H${X + 62}V${Y - 84}Z`, { fill: '#22372f' }), trace(`M${X + 44} ${Y - 140}H${X + 64}`, 2.2),
      terrace(X, Y - 4, 84),
      storey(X, Y - 4, 72, 42, 5), roof(X, Y - 44, 104, 52, 44),
      circle(X, Y - 20, 17, { fill: '#14201d' }), icon('cauldron', X, Y - 21, 28, '#ffd58a'),
      lantern(X - 86, Y - 44), lantern(X + 86, Y - 44),
    ),
    /** The gate of a sect, and its hall above. */
    lyZMMain: building(
      shine(X, Y - 62, 104, 74),
      storey(X, Y - 70, 44, 26, 3), roof(X, Y - 94, 72, 38, 30),
      terrace(X, Y - 4, 92),
      [-78, -30, 30, 78].map((at) => pole(X + at, Y - 4, Math.abs(at) > 50 ? 52 : 66) + box(X + at - 5, Y - 12, 10, 8, 1, { fill: 'url(#stone)' })).join(''),
      roof(X - 54, Y - 52, 40, 20, 20), roof(X + 54, Y - 52, 40, 20, 20), roof(X, Y - 66, 52, 26, 26),
      box(X - 22, Y - 62, 44, 16, 2, { fill: '#27463e' }), trace(`M${X - 15} ${Y - 54}H${X + 15}`, 3, 0.9),
      lantern(X - 54, Y - 48), lantern(X + 54, Y - 48),
    ),
    /** A two-storey shop with lanterns. */
    lyShangHuiMain: building(
      shine(X, Y - 60, 116, 84),
      terrace(X, Y - 4, 84),
      storey(X, Y - 4, 74, 38, 5), roof(X, Y - 40, 102, 30, 62),
      storey(X, Y - 70, 50, 28, 4), roof(X, Y - 96, 76, 40, 34),
      [-92, -46, 46, 92].map((at) => lantern(X + at, Y - 42, 1.1)).join(''), lantern(X - 66, Y - 98, 0.9), lantern(X + 66, Y - 98, 0.9),
    ),
    /** A building with a round door. */
    lyZSD: building(
      shine(X, Y - 44, 110, 66),
      terrace(X, Y - 4, 84),
      storey(X, Y - 4, 74, 48, 5), roof(X, Y - 50, 104, 50, 40),
      circle(X, Y - 27, 24, { fill: '#14201d' }), circle(X, Y - 27, 20, { fill: '#8fd8c0' }), circle(X, Y - 27, 20, { fill: 'none', stroke: gold.main, 'stroke-width': 2.4 }), icon('yin-yang', X, Y - 27, 30, '#1e3a33'),
    ),
    /** A group of resonance stones. */
    lyDFGongMing: building(
      glowOf('#6fc4dd', X, Y - 26, 112, 64),
      element('ellipse', { cx: X, cy: Y - 2, rx: 92, ry: 21, fill: 'url(#stone)' }), element('ellipse', { cx: X, cy: Y - 4, rx: 84, ry: 17, fill: 'none', stroke: '#9fe0ee', 'stroke-width': 1.6, opacity: 0.8 }), element('ellipse', { cx: X, cy: Y - 4, rx: 52, ry: 10, fill: 'none', stroke: '#9fe0ee', 'stroke-width': 1.2, opacity: 0.7 }),
      stone(X - 46, Y - 14, 54, 3), stone(X + 46, Y - 14, 54, -3), stone(X, Y - 18, 68, 0), stone(X - 82, Y - 2, 46, 5), stone(X + 82, Y - 2, 46, -5),
      circle(X, Y - 108, 8, { fill: '#d6f6fb' }), circle(X, Y - 108, 15, { fill: 'none', stroke: '#9fe0ee', 'stroke-width': 1.4, opacity: 0.7 }),
    ),
    /** An observation tower. */
    lyDFGuanShenTai: building(
      shine(X, Y - 78, 84, 96),
      terrace(X, Y - 4, 58, 2),
      [0, 1, 2, 3].map((tier) => {
        const [half, base] = [44 - tier * 7, Y - 4 - tier * 37];
        return storey(X, base, half, 24, 3) + roof(X, base - 23, half + 25, tier === 3 ? 30 : 18, tier === 3 ? 5 : half - 4);
      }).join(''),
      pole(X, Y - 166, 18), circle(X, Y - 184, 4.5, { fill: gold.light }),
    ),
    /** A stele with carved names. */
    lySJRankingMain: building(
      shine(X, Y - 54, 76, 78),
      terrace(X, Y - 6, 62, 3),
      path(`M${X - 36} ${Y - 6}V${Y - 98}C${X - 22} ${Y - 114} ${X + 22} ${Y - 114} ${X + 36} ${Y - 98}V${Y - 6}Z`, { fill: 'url(#stone)' }), trace(`M${X - 36} ${Y - 6}V${Y - 98}C${X - 22} ${Y - 114} ${X + 22} ${Y - 114} ${X + 36} ${Y - 98}V${Y - 6}`, 2),
      [0, 1, 2, 3, 4, 5].map((row) => trace(`M${X - 20} ${Y - 76 + row * 12}H${X + 20 - row * 3}`, 2.6, 0.95 - row * 0.1)).join(''),
      icon('laurels', X, Y - 92, 19, gold.light),
      pole(X - 60, Y - 6, 50), pole(X + 60, Y - 6, 50), lantern(X - 60, Y - 56, 1.2), lantern(X + 60, Y - 56, 1.2),
    ),
    /** A cave that gleams from within. */
    lyXBMain: building(
      path(`M${X - 98} ${Y + 6}C${X - 92} ${Y - 44} ${X - 62} ${Y - 62} ${X - 44} ${Y - 96}C${X - 20} ${Y - 116} ${X + 12} ${Y - 122} ${X + 34} ${Y - 92}C${X + 60} ${Y - 66} ${X + 92} ${Y - 44} ${X + 98} ${Y + 6}Z`, { fill: 'url(#stone)' }),
      trace(`M${X - 44} ${Y - 96}C${X - 20} ${Y - 116} ${X + 12} ${Y - 122} ${X + 34} ${Y - 92}C${X + 60} ${Y - 66} ${X + 92} ${Y - 44} ${X + 98} ${Y + 6}`, 1.8, 0.8),
      path(`M${X - 44} ${Y + 2}C${X - 48} ${Y - 46} ${X - 20} ${Y - 66} ${X} ${Y - 66}C${X + 26} ${Y - 66} ${X + 48} ${Y - 44} ${X + 44} ${Y + 2}Z`, { fill: 'url(#lamp)' }),
      shine(X, Y - 20, 96, 70), icon('open-treasure-chest', X, Y - 20, 46, '#4a2c12'),
    ),
    /** An open pavilion around a single jewel. */
    lyQZGMain: building(
      shine(X, Y - 46, 96, 70),
      terrace(X, Y - 4, 64, 3),
      [-52, -22, 22, 52].map((at) => pole(X + at, Y - 4, 56)).join(''), trace(`M${X - 52} ${Y - 18}H${X - 22}M${X + 22} ${Y - 18}H${X + 52}M${X - 52} ${Y - 26}H${X - 22}M${X + 22} ${Y - 26}H${X + 52}`, 1.6, 0.6),
      roof(X, Y - 56, 84, 54, 8), circle(X, Y - 114, 5, { fill: gold.light }),
      box(X - 10, Y - 18, 20, 14, 1, { fill: 'url(#stone)' }), icon('cut-diamond', X, Y - 31, 27, jade.light),
    ),
    /** A plate for a building's name. */
    plate: draw(64, 40, [
      box(0, 0, 64, 40, 9, { fill: '#0d1513', opacity: 0.82 }), box(1, 1, 62, 38, 8, { fill: 'none', stroke: gold.dark, 'stroke-width': 1.3 }), box(4, 4, 56, 32, 5, { fill: 'none', stroke: gold.main, 'stroke-width': 0.7, opacity: 0.45 }),
    ], [14, 16, 14, 16]),
  },
  1.5,
); // prettier-ignore
