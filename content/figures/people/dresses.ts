/** Robes, hair and hats over the bodies' own parts: people who share a body are told apart by them at a glance. */
import { mix } from '../../art/draw/paints';
import { gold } from '../../art/draw/palette';
import { circle, icon, path } from '../../art/draw/shapes';
import { type Cloth, hair, metal, part, type Part, seam, shape } from './ink';
import { lady } from './lady';
import { bent, elder } from './old';
import { warrior } from './warrior';

interface Dress {
  /** The robe's colour where the moon reaches it. */
  robe: string;
  hair?: string;
  /** The colour of the band above the hem. */
  hem?: string;
  /** What a part has behind and in front of its own shapes. The head's part is in front of all others. */
  behind?: Record<string, string[]>;
  front?: Record<string, string[]>;
  /** What only this person holds. */
  prop?: string[];
}

const COAT = '#0c1412';
const SNOW = '#dfe6e6';

/** Where a skirt's band runs, by body. */
const hems = new Map<Record<string, Part>, string>([
  [warrior, 'M186 742C214 738 232 748 256 750C280 740 298 742 318 752C346 742 370 740 392 748C418 750 434 741 456 742'],
  [lady, 'M150 734C176 732 198 744 229 746C259 734 288 739 316 750C350 739 384 736 413 746C444 746 466 735 494 735'],
]);

const bandOf = (body: Record<string, Part>, colour: string) =>
  path(hems.get(body)!, { fill: 'none', stroke: colour, 'stroke-width': 13, 'stroke-opacity': 0.85 });

const clothOf = (robe: string): Cloth => [robe, mix(robe, '#0d1513', 0.42), mix(robe, '#0d1513', 0.74)];

function dressed(body: Record<string, Part>, dress: Dress): Record<string, Part> {
  const robe = clothOf(dress.robe);
  const recoloured = (shapes: string) =>
    shapes.replaceAll(hair, dress.hair ?? hair).replaceAll(COAT, mix(dress.robe, '#0d1513', 0.66));
  const parts = Object.entries(body).map(([name, { shapes, from }]) => {
    const band = dress.hem && name === 'skirt' ? [bandOf(body, dress.hem)] : [];
    const own = [...shapes.map(recoloured), ...band];
    return [name, part([...(dress.behind?.[name] ?? []), ...own, ...(dress.front?.[name] ?? [])], from, robe)] as const;
  });
  return { ...Object.fromEntries(parts), ...(dress.prop && { prop: part(dress.prop, undefined, robe) }) };
}

// Hats and collars. Men and women have their heads at the same place.

/** A wide hat whose veil falls to the shoulders. */
const veilHat = [
  path('M236 126C226 180 226 236 240 292C270 306 300 310 326 310C352 310 384 306 412 292C426 236 426 180 416 126Z', {
    fill: SNOW,
    'fill-opacity': 0.3,
  }),
  seam('M262 134C254 190 256 250 268 302M390 134C398 190 396 250 384 302M326 138L326 309', 0.9, 0.35),
  shape(
    'M216 124C250 104 284 92 300 74C314 62 338 62 352 74C368 92 402 104 436 124C398 144 254 144 216 124Z',
    '#b9c4c6',
  ),
  seam('M216 124C254 143 398 143 436 124M300 74C316 84 336 84 352 74', 1.4, 0.7),
];

/** A crown of petals around the knot of hair. */
const lotusCrown = [
  icon('lotus', 322, 66, 78, '#d6b2f4'),
  shape('M284 104C304 94 336 92 358 100L358 108C336 101 306 103 286 113Z', gold.main),
];

/** Maple leaves sewn over each other, from the neck down over the shoulders. */
const leafCape = (() => {
  const leaf = (x: number, y: number, turn: number, colour: string) =>
    path('M0 -14C16 0 18 26 0 56C-18 26 -16 0 0 -14Z', {
      fill: colour,
      transform: `translate(${x} ${y}) rotate(${turn})`,
    });
  const row = (y: number, half: number, count: number, colour: string) =>
    Array.from({ length: count }, (_, at) => {
      const side = (2 * at) / (count - 1) - 1;
      return leaf(322 + side * half, y + side * side * 22, -side * 24, colour);
    });
  return [
    ...row(282, 98, 9, '#8a3a20'),
    ...row(254, 78, 8, '#b4552a'),
    ...row(230, 52, 6, '#d98342'),
    seam('M284 222C304 234 340 234 360 222', 3, 0.9),
  ];
})();

/** A helmet with a plume that sweeps back. */
const plumedHelmet = [
  shape('M330 84C318 34 262 16 206 40C184 50 168 72 164 104C190 74 226 66 262 78C288 88 312 100 330 92Z', '#5fae8a'),
  seam('M322 82C300 46 250 36 196 62', 1.2, 0.5),
  shape('M282 160C270 116 292 82 328 82C362 82 374 112 365 142L350 136C336 126 312 130 300 166L290 186Z', gold.dark),
  shape('M324 70L334 70L338 92L320 92Z', gold.light),
  seam('M286 150C290 118 326 104 364 128', 1.8, 1),
];

/** A plate over each shoulder, and scales on the breast. */
const armour: Record<string, string[]> = {
  sleeve: [
    shape('M214 292C208 246 230 218 272 226C286 240 286 264 278 288C258 274 234 276 214 292Z', metal),
    seam('M214 291C234 275 258 273 278 287M221 264C240 250 262 250 283 262', 2.2, 0.95),
  ],
  arm: [
    shape('M364 226C404 216 430 242 430 286C412 274 390 274 370 288C360 264 358 240 364 226Z', metal),
    seam('M430 285C412 273 390 273 370 287M361 260C382 248 404 248 424 258', 2.2, 0.95),
  ],
  body: [280, 300, 320, 340].flatMap((y, row) =>
    Array.from({ length: 5 }, (_, at) =>
      path(`M${284 + at * 16 - (row % 2) * 8 - 8} ${y - 8}q8 22 16 0`, {
        fill: 'none',
        stroke: gold.main,
        'stroke-width': 1.6,
      }),
    ),
  ),
};

/** Long tail feathers rise from the knot. */
const phoenixCrown = [
  ...[
    ['M316 92C300 40 246 10 190 22C238 32 278 62 296 104Z', '#e0705a', 204, 27],
    ['M312 98C276 60 222 50 174 76C222 76 264 92 292 114Z', '#c9483c', 190, 74],
    ['M322 88C322 44 288 4 246 -4C282 24 300 56 304 96Z', '#f0a060', 260, 10],
  ].flatMap(([d, colour, x, y]) => [
    shape(String(d), String(colour)),
    circle(Number(x), Number(y), 6, { fill: gold.light }),
  ]),
  shape('M282 112C300 96 338 92 360 104L356 86L344 94L334 74L322 90L306 78L302 96L286 92Z', gold.main),
];

/** Fur around the neck, like the breast of a crane. */
const furCollar = [0, 1].flatMap((row) =>
  Array.from({ length: 11 - row }, (_, at) => {
    const side = (2 * at) / (10 - row) - 1;
    return circle(322 + side * (78 - row * 12), 250 - row * 16 - side * side * 20, 19 - row * 2, {
      fill: row ? '#f2f5f3' : '#b4c0c2',
    });
  }),
);

const craneCap = [
  shape('M286 118C300 92 344 90 362 116C340 106 308 108 286 118Z', '#c9483c'),
  seam('M284 120C306 108 342 106 364 118', 2.2, 0.9),
];

/** The clothes of the wardrobe, by their tone. */
const wardrobe: Record<string, Dress> = {
  pale: { robe: '#7f9298', front: { head: veilHat }, hem: '#dfe8ea' },
  violet: { robe: '#5b3f86', front: { head: lotusCrown }, hem: '#b48ce8' },
  ember: { robe: '#6e3a22', behind: { head: leafCape }, hem: '#d98342' },
  gold: { robe: '#5c4a24', front: { head: plumedHelmet, ...armour }, hem: gold.main },
  cinnabar: { robe: '#8a2c2c', front: { head: phoenixCrown }, hem: '#f0a060' },
  iron: { robe: '#52656e', hair: '#c3cccb', behind: { head: furCollar }, front: { head: craneCap }, hem: SNOW },
};

const strawHat = [
  shape('M214 130L314 56Q326 48 338 56L438 130Q326 156 214 130Z', '#9c7a42'),
  seam(
    'M214 130Q326 156 438 130M326 52L258 138M326 52L300 143M326 52L352 143M326 52L394 138M264 93Q326 108 388 93',
    1.2,
    0.6,
  ),
];

const turban = [
  shape('M292 130C262 152 248 196 254 244C274 222 290 190 304 150Z', '#b9653a'),
  shape('M282 150C262 112 284 66 326 62C370 60 388 102 368 140C342 122 312 126 282 150Z', '#d98a4a'),
  seam('M283 146C300 108 340 96 373 122M276 126C296 90 338 78 374 104M288 92C310 72 340 68 362 80', 1.5, 0.7),
  circle(356, 108, 9, { fill: gold.main }),
  circle(356, 108, 5, { fill: '#6fd0c0' }),
];

/** A carrying pole over the shoulder, with a basket at each end. */
const yoke = (() => {
  const basket = (x: number) => [
    seam(`M${x} 246L${x - 44} 420M${x} 246L${x + 44} 420`, 1.6, 0.8),
    shape(`M${x - 54} 418H${x + 54}L${x + 42} 520H${x - 42}Z`, '#7c5c30'),
    shape(`M${x - 58} 410H${x + 58}V424H${x - 58}Z`, '#b48a4c'),
    seam(
      `M${x - 50} 450H${x + 50}M${x - 46} 484H${x + 46}M${x - 20} 424L${x - 16} 520M${x + 20} 424L${x + 16} 520`,
      1.4,
      0.5,
    ),
  ];
  return [
    circle(112, 398, 20, { fill: '#cf6a4c' }),
    circle(146, 396, 22, { fill: '#dfae5c' }),
    icon('three-leaves', 520, 380, 70, '#7fb48a'),
    circle(556, 400, 17, { fill: '#b48ce8' }),
    ...basket(130),
    ...basket(534),
    shape('M96 250C200 214 440 214 568 250L567 258C440 226 200 226 97 258Z', '#b48a4c'),
  ];
})();

/** An official's cap with its two long wings. */
const officialCap = [
  bent(
    shape(
      'M196 118C230 108 262 108 292 116L292 126C262 120 230 120 197 128ZM358 112C392 100 424 98 456 104L456 114C424 110 392 112 360 122Z',
      '#17241f',
    ),
    shape(
      'M284 136C280 104 290 92 306 90C306 70 350 66 352 90C364 96 368 110 366 126C340 116 312 120 284 136Z',
      '#17241f',
    ),
    seam(
      'M284 135C312 119 340 115 366 125M306 91C322 86 338 86 352 90M198 123C230 114 262 114 290 121M360 117C392 106 424 104 455 109',
      1.5,
      0.9,
    ),
    shape('M330 98l7 8l-7 8l-7-8z', '#6fd0a0'),
  ),
];

/** Every key of the house, on one ring. */
const keyRing = [
  circle(486, 462, 34, { fill: 'none', stroke: gold.main, 'stroke-width': 6 }),
  ...[-34, -8, 18].map((turn) =>
    path('M-6 34H6V96H22V108H6V116H18V128H-6Z', {
      fill: turn ? gold.main : gold.light,
      transform: `translate(486 462) rotate(${turn})`,
    }),
  ),
];

const lensAndPins = [
  circle(350, 160, 13, { fill: '#cfe6ff', 'fill-opacity': 0.45, stroke: gold.light, 'stroke-width': 2.4 }),
  seam('M350 173C346 200 330 214 318 226', 1.2, 0.9),
];

const jewel = [
  shape('M466 326C478 344 500 344 512 326L508 342C498 354 480 354 470 342Z', gold.main),
  circle(489, 286, 52, { fill: '#cfe0ff', 'fill-opacity': 0.22 }),
  shape('M460 276L474 256H504L518 276L489 320Z', '#9fc4f0'),
  shape('M474 256L480 276L489 320L498 276L504 256Z', '#e4f0ff'),
  seam('M460 276H518M474 256L480 276L489 320L498 276L504 256', 1.2, 0.8),
];

const blossom = (x: number, y: number, size: number) => [
  ...[0, 1, 2, 3, 4].map((at) => {
    const angle = at * 1.2566;
    return circle(x + Math.cos(angle) * size * 0.7, y + Math.sin(angle) * size * 0.7, size * 0.55, { fill: '#f2c3cf' });
  }),
  circle(x, y, size * 0.36, { fill: gold.main }),
];

const blossomCrown = [
  shape(
    'M274 118C262 92 236 84 214 92C232 96 244 112 272 128ZM282 88C270 60 244 48 218 52C242 62 254 82 278 100Z',
    '#8fc79a',
  ),
  shape(
    'M362 104C372 84 394 74 414 78C396 86 386 104 366 114ZM350 84C352 62 368 46 388 42C376 58 374 78 356 92Z',
    '#8fc79a',
  ),
  ...blossom(284, 112, 16),
  ...blossom(316, 100, 19),
  ...blossom(348, 108, 15),
];

/** A branch that flowers in the hand. */
const branch = [
  seam(
    'M472 420C486 370 478 330 488 280C494 240 502 216 500 166M486 290C466 262 460 236 462 206M496 246C514 244 514 232 518 212',
    5,
    1,
  ),
  shape(
    'M484 336C506 330 524 338 534 354C514 358 496 352 484 336ZM484 250C462 252 446 242 438 226C458 224 476 232 484 250Z',
    '#8fc79a',
  ),
  ...blossom(500, 160, 19),
  ...blossom(460, 200, 17),
  ...blossom(518, 206, 15),
  ...blossom(496, 246, 14),
];

/** By body, then by dress. Each is an atlas of its own, which loads with whoever wears it. */
export const dresses: Record<string, Record<string, Record<string, Part>>> = {
  warrior: {
    ...inAll(warrior),
    hawker: dressed(warrior, { robe: '#4f6a4a', front: { head: strawHat }, hem: '#8fb47a', prop: yoke }),
    trader: dressed(warrior, { robe: '#7a4428', front: { head: turban }, hem: '#e0a050' }),
  },
  lady: {
    ...inAll(lady),
    dryad: dressed(lady, {
      robe: '#a8587a',
      hair: '#2f5f4c',
      front: { head: blossomCrown },
      hem: '#8fc79a',
      prop: branch,
    }),
    curator: dressed(lady, {
      robe: '#3f3470',
      hair: '#b9b4cc',
      front: { head: lensAndPins },
      hem: '#8f7ad0',
      prop: jewel,
    }),
  },
  elder: {
    treasurer: dressed(elder, { robe: '#7a3426', front: { head: officialCap }, prop: keyRing }),
  },
};

function inAll(body: Record<string, Part>) {
  return Object.fromEntries(Object.entries(wardrobe).map(([tone, dress]) => [tone, dressed(body, dress)]));
}
