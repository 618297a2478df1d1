/** The buildings of the maps, seen from the south. Each is drawn with its site at the origin. */
import { type Building, BUILDING_FOOT, BUILDING_SIZES, BUILDINGS } from '../../world/maps/models';
import { linear, mix, radial } from '../draw/paints';
import { box, draw, element, ellipse, group } from '../draw/shapes';
import type { Drawing } from '../source';
import { line, shape, times } from './strokes';

/**
 * Write every colour of the drawings as # with six lowercase hex digits. The pattern in locked
 * matches no other form, so a colour such as #FFF would keep its full brightness while the
 * building is locked.
 */
const TILES = { green: '#2f6660', slate: '#44566a', gold: '#cf9a3e', thatch: '#b8975a' };
const [RED, WALL, WOOD, TRIM] = ['#a63d30', '#eadfc2', '#5c3e2c', '#ecce8a'];
const [STONE, STONE_LIGHT, STONE_DARK] = ['#98a09a', '#c6cabb', '#5f6a68'];
/** Whatever has one of these colours goes dark while the building is locked. */
const [LAMP, SPIRIT] = ['#ffd980', '#9ff5e2'];

const rect = (x: number, y: number, width: number, height: number, fill: string) =>
  box(x, y, width, height, 1, { fill });
const at = (x: number, y: number, ...inside: string[]) => group({ transform: `translate(${x} ${y})` }, ...inside);
const shadow = (radius: number) => ellipse(4, 6, radius, 26, '#0c1a18', 0.25);

/** A hipped roof with upturned eaves, which lie at y = 0. */
function roof(half: number, height: number, tiles: string): string {
  const ridge = half * 0.52;
  const eaves = `M${-half} -9Q${-half * 0.8} 3 ${-half * 0.55} 3H${half * 0.55}Q${half * 0.8} 3 ${half} -9`;
  // For half = 50 this gives 10 steps and so 11 rows, whose across runs from -1 to 1 by 0.2. A
  // half below 2.5 would round to 0 and divide by zero; the narrowest roof drawn here has 36.
  const count = Math.round(half / 5);
  const rows = times(count + 1, (index) => {
    const across = (2 * index) / count - 1;
    return `M${across * ridge} ${-height}Q${across * half * 0.6} ${-height * 0.4} ${across * half * 0.84} -1`;
  });
  return [
    shape(
      `${eaves}Q${half * 0.66} ${-height * 0.35} ${ridge} ${-height}H${-ridge}Q${-half * 0.66} ${-height * 0.35} ${-half} -9Z`,
      tiles,
    ),
    line(rows, mix(tiles, '#ffffff', 0.3), 1.6, 0.6),
    line(eaves, mix(tiles, '#000000', 0.5), 5),
    at(0, -2, line(eaves, TRIM, 1.6)),
    line(`M${-ridge - 5} ${-height - 7}q2 7 9 7H${ridge - 4}q7 0 9-7`, mix(tiles, '#000000', 0.35), 4.5),
  ].join('');
}

/** One storey with pillars, windows and a roof. */
function hall(half: number, height: number, tiles: string, pillars = RED, roofHeight = half * 0.55): string {
  // The number must stay odd, because the door takes the bay at index (bays - 1) / 2. With 5 bays
  // that is 2; with 4 it would be 1.5, which no index equals, and the hall would have no door.
  const bays = half > 44 ? 5 : 3;
  const bay = (2 * half) / bays;
  const openings = times(bays, (index) => {
    const x = -half + (index + 0.5) * bay;
    const [top, tall] = index === (bays - 1) / 2 ? [-height * 0.72, height * 0.72] : [-height * 0.68, height * 0.38];
    return (
      rect(x - bay * 0.28, top, bay * 0.56, tall, LAMP) +
      line(`M${x} ${top}v${tall}M${x - bay * 0.28} ${top + height * 0.18}h${bay * 0.56}`, WOOD, 1.3)
    );
  });
  // The shade under the eaves covers the top 26% of the front, so it ends just above the door,
  // which begins 28% down. The roof comes last and hangs over: a hall of half 50 gets a roof of
  // half 72.
  return [
    rect(-half, -height, 2 * half, height, WALL),
    openings,
    times(bays + 1, (index) => rect(-half + index * bay - 2.5, -height, 5, height, pillars)),
    box(-half, -height, 2 * half, height * 0.26, 0, { fill: '#000000', opacity: 0.3 }),
    at(0, -height, roof(half * 1.2 + 12, roofHeight, tiles)),
  ].join('');
}

/** A stone terrace with stairs. Its top is at y = 0. */
const terrace = (half: number) =>
  shape(`M${-half} 4l10-22H${half - 10}l10 22Z`, STONE_LIGHT) +
  rect(-half, 4, 2 * half, 14, STONE) +
  shape('M-22 4H22l6 22H-28Z', STONE_LIGHT) +
  line('M-23 10H23M-25 16H25M-26 22H26', STONE_DARK, 1.4);

const lantern = (x: number, y: number) =>
  ellipse(x, y, 17, 17, 'url(#lamp)') +
  line(`M${x} ${y - 14}v27`, WOOD, 1.4) +
  ellipse(x, y, 6.5, 8, '#e2583c') +
  ellipse(x, y, 2.8, 6, LAMP);

const banner = (x: number, y: number) =>
  line(`M${x} ${y}v-56`, WOOD, 2.4) + shape(`M${x} ${y - 56}q14 2 26 10q-14 2-26 12Z`, RED);

/**
 * Battlements stand 18 apart, so half / 9 of them fill the width: half = 63 gives 7, from -61 to
 * 59. Each of the three courses starts 7 further right, which keeps the gaps in their dashes from
 * lining up.
 */
const wall = (half: number, height: number) =>
  rect(-half, -height, 2 * half, height, STONE) +
  times(Math.round(half / 9), (index) => rect(-half + 2 + index * 18, -height - 8, 12, 9, STONE_LIGHT)) +
  line(
    times(3, (index) => `M${-half + 4 + index * 7} ${(-height * (index + 1)) / 4}H${half - 4}`),
    STONE_DARK,
    1.2,
    0.6,
    '18 6',
  );

/**
 * A half circle on straight sides that are height - half tall, so height must not be less than
 * half. One arch inside another leaves a frame: 25 by 54 around 20 by 49 shows 5 units at the
 * sides and the top.
 */
const arch = (half: number, height: number, fill: string) =>
  shape(`M${-half} 0V${half - height}a${half} ${half} 0 0 1 ${2 * half} 0V0Z`, fill);

/** A faceted rock. */
const crag = (x: number, y: number, half: number, height: number, colour = '#6f837e') =>
  group(
    { transform: `translate(${x} ${y}) scale(${half / 100} ${height / 100})` },
    shape('M-100 0L-84-44L-56-62L-38-92L6-100L44-84L62-54L86-38L100 0Q0 14-100 0Z', colour),
    shape('M6-100L44-84L62-54L86-38L100 0Q70 5 40 6L46-36L20-62Z', '#000000', 0.24),
    shape('M-56-62L-38-92L6-100L20-62L-18-70Z', '#ffffff', 0.2),
  );

const crystal = (x: number, y: number, size: number) =>
  ellipse(x, y - size * 0.5, size, size, 'url(#spirit)') +
  shape(`M${x} ${y}l${-size * 0.3} ${-size * 0.6}L${x} ${y - size * 1.2}l${size * 0.3} ${size * 0.6}Z`, SPIRIT);

const ring = (y: number, radius: number, stroke: string, width: number, dashes?: string) =>
  element('ellipse', {
    cy: y,
    rx: radius,
    ry: radius * 0.42,
    fill: 'none',
    stroke,
    'stroke-width': width,
    'stroke-dasharray': dashes,
  });

/**
 * Posts stand 14 apart from the left end. A half that is a multiple of 7 puts the last post on the
 * right end: 49 gives 8 posts, from -49 to 49.
 */
const fence = (half: number) =>
  line(
    `M${-half} -7H${half}M${-half} -14H${half}${times(Math.floor(half / 7) + 1, (index) => `M${-half + index * 14} 0v-20`)}`,
    '#86643e',
    2.6,
  );

// prettier-ignore
const drawings: Record<Building, () => string[]> = {
  // Parts are listed from the back to the front, because later ones cover earlier ones. The front
  // wall therefore comes before the corner towers and the gatehouse, which hide its ends and its
  // middle.
  city: () => [
    shadow(192), shape('M-172-20L-146-126H146L172-20Z', '#7e8878'), at(0, -118, wall(146, 22)),
    at(0, -136, hall(52, 36, TILES.gold), at(0, -54, hall(34, 28, TILES.gold, RED, 28))),
    at(-100, -92, hall(34, 28, TILES.slate, WOOD)), at(102, -96, hall(34, 28, TILES.slate, WOOD)),
    at(-78, -48, hall(30, 26, TILES.green, WOOD)), at(84, -48, hall(30, 26, TILES.green, WOOD)),
    at(0, 12, wall(162, 50)),
    ...[-156, 156].map((x) => at(x, 16, wall(27, 64), at(0, -68, hall(20, 24, TILES.green, RED, 22)))),
    at(0, 18, wall(63, 68), arch(25, 54, STONE_DARK), arch(20, 49, LAMP), at(0, -72, hall(48, 30, TILES.green))),
    lantern(-42, -18), lantern(42, -18), banner(-112, -40), banner(104, -40),
  ],
  // The arm of the post ends at (0, -52), exactly where the string of the lantern at -38 begins.
  village: () => [
    shadow(134), at(10, -66, hall(42, 36, TILES.slate, WOOD, 36)),
    at(-76, -12, hall(40, 36, TILES.thatch, WOOD, 36)), at(82, -6, hall(34, 32, TILES.thatch, WOOD, 32)),
    line('M-92-92q-10-14 2-24t0-26', '#ffffff', 6, 0.35),
    at(-82, 20, fence(49)), at(86, 22, fence(42)), line('M14 8v-60h-14', WOOD, 3), lantern(0, -38),
  ],
  shrine: () => [
    shadow(100), terrace(86), at(0, -8, hall(50, 56, TILES.green, RED, 30), at(0, -92, roof(52, 38, TILES.green))),
    ellipse(0, -146, 6, 8, TRIM), lantern(-68, -44), lantern(68, -44),
  ],
  temple: () => [
    shadow(142), terrace(134), ...[-96, 96].map((x) => at(x, -12, hall(28, 38, TILES.slate, RED, 24))),
    at(0, -6, hall(66, 58, TILES.gold, RED, 30), at(0, -84, hall(46, 40, TILES.gold, RED, 50))),
    ellipse(0, -188, 6, 9, TRIM), lantern(-40, -42), lantern(40, -42),
  ],
  gate: () => [
    shadow(130), terrace(124), ellipse(0, -60, 70, 70, 'url(#spirit)'),
    ...[-100, -46, 46, 100].map((x) => rect(x - 6, Math.abs(x) > 50 ? -96 : -144, 12, Math.abs(x) > 50 ? 92 : 140, RED) + rect(x - 10, -22, 20, 20, STONE)),
    rect(-108, -88, 62, 12, TILES.green), rect(46, -88, 62, 12, TILES.green), rect(-56, -134, 112, 22, TILES.green), rect(-22, -131, 44, 16, TRIM),
    at(-82, -98, roof(54, 26, TILES.slate)), at(82, -98, roof(54, 26, TILES.slate)), at(0, -144, roof(88, 42, TILES.slate)),
    lantern(-73, -60), lantern(73, -60),
  ],
  // Storeys rise by 43 while wall and roof take 32 + 14 = 46, so each floor hides the ridge below
  // it by 3 units. The top roof ends at -6 - 172 - 32 - 26 = -236, where the spire starts; a
  // change to any of these numbers must move the spire too.
  tower: () => [
    shadow(86), terrace(72),
    times(5, (storey) => at(0, -6 - storey * 43, hall(42 - storey * 5, 32, TILES.slate, RED, storey < 4 ? 14 : 26))),
    line('M0-236v-22', TRIM, 3), ellipse(0, -246, 6, 5, TRIM), lantern(-60, -26), lantern(60, -26),
  ],
  cave: () => [
    shadow(138), crag(-58, -8, 76, 140), crag(62, -6, 72, 120), crag(0, 8, 104, 190, '#7d928a'),
    at(0, 12, arch(42, 104, '#25302f'), arch(33, 94, '#3d7f7c'), ellipse(0, -42, 44, 50, 'url(#spirit)'), arch(18, 66, SPIRIT)),
    at(0, -96, roof(62, 22, TILES.green)), crystal(-76, 14, 26), crystal(-96, 12, 16), crystal(84, 14, 22),
    line('M-52-140q-8 22-2 40M-64-112q-8 18-4 32M58-120q8 20 2 38', '#3f7d5c', 4),
  ],
  mine: () => [
    shadow(118), crag(48, -4, 68, 104, '#84786c'), crag(-16, 4, 96, 146, '#968878'),
    rect(-48, -62, 58, 70, '#221c1a'), line('M-48 8v-72M10 8v-72M-58-64H20', '#86643e', 8), lantern(-19, -42),
    line('M-30 8l-8 20M-8 8l8 20M-34 15H-4M-37 23H-1', WOOD, 2.6),
    crystal(52, -4, 18), crystal(68, -4, 22), shape('M38-10H84l-6 24H44Z', WOOD), ellipse(49, 16, 7, 7, '#2c2420'), ellipse(73, 16, 7, 7, '#2c2420'),
    crystal(-84, 10, 24), crystal(22, -92, 18),
  ],
  field: () => [
    shape('M-122 24L-98-58H98L122 24Z', '#6b5238'), at(-36, -56, fence(63)), at(70, -48, hall(28, 28, TILES.thatch, WOOD, 28)),
    times(4, (row) => {
      const [y, half] = [-42 + row * 18, 90 + row * 6];
      const sprout = (x: number) => line(`M${x} ${y}l-6-9M${x} ${y}v-13M${x} ${y}l6-9`, '#86c47a', 3) + ellipse(x, y - 14, 2.8, 2.8, row % 2 ? LAMP : SPIRIT);
      return line(`M${-half} ${y + 2}H${half}`, '#4e3a28', 7) + times(9, (index) => sprout(-half + 8 + (index * (half - 8)) / 4));
    }),
  ],
  // The stones follow angles from -0.1 to 3.26 radians. As y grows downwards, that is the front
  // half of the rim from right to left. They are painted after the water so that they overlap its
  // edge.
  spring: () => [
    shadow(106), crag(-36, -36, 48, 70), crag(22, -38, 56, 92, '#7d928a'),
    ellipse(0, -12, 96, 40, STONE_DARK), ellipse(0, -15, 86, 33, '#3fa8a8'), ellipse(0, -16, 56, 20, SPIRIT, 0.7), ring(-15, 66, '#ffffff', 1.4, '30 16'),
    line('M16-100q-8 30-8 72M24-96q-4 30-2 66', SPIRIT, 6, 0.85), ellipse(10, -44, 66, 66, 'url(#spirit)'),
    times(9, (index) => crag(Math.cos(index * 0.42 - 0.1) * 90, Math.sin(index * 0.42 - 0.1) * 36 - 6, 15 + (index % 3) * 3, 16 + (index % 2) * 7, STONE)),
  ],
  // The back pair of pillars comes before the front pair, which may overlap it. The defaults of 0
  // satisfy the type checker and never apply, as each pair has both numbers.
  array: () => [
    ellipse(0, -8, 108, 42, STONE_DARK), ellipse(0, -17, 108, 42, STONE), ellipse(0, -18, 94, 36, '#48605f'),
    ring(-18, 80, SPIRIT, 2), ring(-18, 68, SPIRIT, 5, '12 5 3 5'), ring(-18, 54, SPIRIT, 1.6),
    line('M0-40L47-7H-47ZM0 4L47-29H-47Z', SPIRIT, 1.6), shape('M-54-18L-64-130H64L54-18Q0 20-54-18Z', 'url(#beam)'),
    ...[[-62, -46], [62, -46], [-98, 0], [98, 0]].map(([x = 0, y = 0]) => rect(x - 8, y - 46, 16, 46, STONE_LIGHT) + rect(x + 2, y - 46, 6, 46, STONE) + crystal(x, y - 50, 17)),
  ],
};

/**
 * Gradients that the drawings refer to by id. The ids also stand in the pattern of locked, so a
 * new light needs an entry in both places.
 */
const lights = [
  radial('lamp', [[0, LAMP, 0.7], [1, LAMP, 0]]),
  radial('spirit', [[0, SPIRIT, 0.6], [1, SPIRIT, 0]]),
  linear('beam', [[0, SPIRIT, 0], [1, SPIRIT, 0.45]]),
].join(''); // prettier-ignore

/** Puts out the lights and dulls all colours. */
const locked = (svg: string) =>
  svg
    .replace(/url\(#(lamp|spirit|beam)\)/g, 'none')
    .replace(/#[0-9a-f]{6}/g, (colour) =>
      colour === LAMP || colour === SPIRIT ? '#39474a' : mix(colour, '#4f5e5e', 0.4),
    );

/**
 * Builds each drawing once and makes two frames from the same markup, such as cave and
 * cave-locked, so both have the same outline and the same anchor.
 */
export function buildingFrames(): Record<string, Drawing> {
  const frames: Record<string, Drawing> = {};
  for (const name of BUILDINGS) {
    const [width, height] = BUILDING_SIZES[name];
    // Moves the origin to the middle of the frame and BUILDING_FOOT above its lower edge, which
    // leaves room below the site for shadows and steps.
    const svg = at(width / 2, height - BUILDING_FOOT, ...drawings[name]());
    frames[name] = draw(width, height, lights + svg);
    // The dark frame goes without the gradients, since locked has replaced each reference to them
    // by none.
    frames[`${name}-locked`] = draw(width, height, locked(svg));
  }
  return frames;
}
