/** Small pale-gold icons for buttons and rows. The client tints them when it needs another colour. */
import { cinnabar, gold, jade, night } from '../draw/palette';
import { box, circle, diamond, draw, group, icon, path } from '../draw/shapes';
import { atlas, type Drawing } from '../source';

const size = 48;
const stroke = {
  fill: 'none',
  stroke: 'url(#gold-line)',
  'stroke-width': 4.5,
  'stroke-linecap': 'round',
  'stroke-linejoin': 'round',
};
const line = (d: string) => draw(size, size, path(d, stroke));
const sign = (name: string) => draw(size, size, icon(name, 24, 24, 42, 'url(#gold-line)'));

/** A round medal with a silhouette: camps and careers. */
function medal(name: string, colour: string): Drawing {
  return draw(size, size, [
    `<defs><radialGradient id="m" cx=".5" cy=".3" r=".8"><stop stop-color="${colour}"/><stop offset="1" stop-color="#101a17"/></radialGradient></defs>`,
    circle(24, 24, 23, { fill: '#0c1412' }),
    circle(24, 24, 21.5, { fill: 'url(#m)' }),
    circle(24, 24, 21.5, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 1.8 }),
    icon(name, 24, 24, 30, '#fbf4de'),
  ]);
}

const star = (fill: string, edge: string) =>
  draw(
    28,
    28,
    path('M14 1.5L17.7 9.6L26.5 10.6L20 16.6L21.8 25.3L14 20.9L6.2 25.3L8 16.6L1.5 10.6L10.3 9.6Z', {
      fill,
      stroke: edge,
      'stroke-width': 1.6,
      'stroke-linejoin': 'round',
    }),
  );

const rankMetals = [
  ['#fbe9b5', '#d9a441', '#7a4f12'],
  ['#f3f6f5', '#a9b6b3', '#4d5a58'],
  ['#f2cfae', '#b87b4b', '#5d3417'],
];
const ranks = Object.fromEntries(
  rankMetals.map(([light, main, dark], index) => [
    `rank-${index + 1}`,
    draw(64, 64, [
      `<defs><linearGradient id="r" x2="0" y2="1"><stop stop-color="${light}"/><stop offset=".55" stop-color="${main}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>`,
      icon('laurels', 32, 33, 62, 'url(#r)'),
      circle(32, 31, 16, { fill: dark }),
      circle(32, 31, 14.5, { fill: 'url(#r)' }),
      circle(32, 31, 11.5, { fill: 'none', stroke: dark, 'stroke-width': 1, opacity: 0.6 }),
    ]),
  ]),
);

export default atlas('ui', {
  'sign-close': line('M13 13L35 35M35 13L13 35'),
  'sign-back': draw(size, size, path('M21 8L5 24L21 40M6 24H44', { ...stroke, 'stroke-width': 5.5 })),
  'sign-plus': line('M24 11V37M11 24H37'),
  'sign-minus': draw(size, size, box(9, 21.7, 30, 4.6, 2.3, { fill: 'url(#gold-line)' })),
  'sign-tick': line('M10 25L20 35L38 13'),
  'sign-left': line('M30 9L15 24L30 39'),
  'sign-right': line('M18 9L33 24L18 39'),
  'sign-up': line('M9 30L24 15L39 30'),
  'sign-down': line('M9 18L24 33L39 18'),
  'sign-rise': draw(32, 32, [
    path('M16 3L28 17H21V29H11V17H4Z', {
      fill: '#63e172',
      stroke: '#0f4a24',
      'stroke-width': 1.5,
      'stroke-linejoin': 'round',
    }),
  ]),
  'sign-fall': draw(32, 32, [
    path('M16 29L28 15H21V3H11V15H4Z', {
      fill: '#ff7358',
      stroke: '#5a1c12',
      'stroke-width': 1.5,
      'stroke-linejoin': 'round',
    }),
  ]),
  'sign-next': line('M10 10L24 24L10 38M25 10L39 24L25 38'),
  'sign-help': draw(size, size, [
    circle(24, 24, 20, { fill: night.ink, opacity: 0.7 }),
    circle(24, 24, 20, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 2 }),
    path('M17.5 19.5C17.5 11.5 30.5 11.5 30.5 19.5C30.5 24.5 24 24 24 29.5', { ...stroke, 'stroke-width': 3.6 }),
    circle(24, 35.5, 2.4, { fill: gold.dark }),
  ]),
  'sign-menu': line('M10 14H38M10 24H38M10 34H38'),
  'sign-lock': sign('padlock'),
  'sign-unlock': sign('padlock-open'),
  'sign-search': sign('magnifying-glass'),
  'sign-edit': sign('quill-ink'),
  'sign-settings': sign('gears'),
  'sign-sound': sign('speaker'),
  'sign-mute': sign('speaker-off'),
  'sign-refresh': sign('cycle'),
  'sign-time': sign('hourglass'),
  'sign-gift': sign('present'),
  'sign-battle': sign('crossed-swords'),
  'sign-power': sign('punch'),
  'sign-chat': sign('conversation'),
  'sign-mail': sign('envelope'),
  'sign-friend': sign('shaking-hands'),
  'sign-book': sign('book-cover'),
  'sign-map': sign('treasure-map'),
  'sign-share': sign('share'),
  'sign-play': draw(
    size,
    size,
    path('M15 10L37 24L15 38Z', {
      fill: 'url(#gold-line)',
      stroke: gold.main,
      'stroke-width': 3,
      'stroke-linejoin': 'round',
    }),
  ),
  'sign-pause': draw(size, size, [
    box(12, 10, 8, 28, 2.5, { fill: 'url(#gold-line)' }),
    box(28, 10, 8, 28, 2.5, { fill: 'url(#gold-line)' }),
  ]),
  'sign-skip': draw(size, size, [
    path('M10 12L26 24L10 36Z', { fill: 'url(#gold-line)' }),
    path('M24 12L40 24L24 36Z', { fill: 'url(#gold-line)' }),
  ]),

  'camp-sheng': medal('aura', '#c9973d'),
  'camp-di': medal('stone-block', '#8a6d43'),
  'camp-shui': medal('water-drop', '#3f7fb4'),
  'camp-feng': medal('tornado', '#4c9a7c'),
  'camp-huo': medal('flame', '#c14f38'),
  'camp-yin': medal('moon', '#6c57a6'),
  'camp-yang': medal('sun', '#d0802f'),
  'camp-all': medal('yin-yang', '#5d7069'),

  'career-fangyu': medal('shield', '#53769a'),
  'career-fuzhu': medal('lotus-flower', '#4f9470'),
  'career-kongzhi': medal('chained-heart', '#7d5cab'),
  'career-shuchu': medal('sword-brandish', '#b0503c'),

  'attr-hp': sign('hearts'),
  'attr-attack': sign('broadsword'),
  'attr-def': sign('shield'),
  'attr-mDef': sign('magic-shield'),
  'attr-speed': sign('wingfoot'),
  'attr-crit': sign('sword-clash'),
  'attr-other': sign('upgrade'),

  /** Stars by tier, as cards and items count them. */
  'star-0': star('#22312c', '#5b7268'),
  'star-1': star('url(#gold)', '#5d4212'),
  'star-2': star('#b98be6', '#43256b'),
  'star-3': star('#f08a55', '#6a2a10'),
  'star-4': star('#e85b4b', '#5d140c'),
  'star-5': star('#f7f2ff', '#5b57b0'),
  ...ranks,
  'mark-new': draw(40, 40, [
    diamond(20, 20, 19, { fill: cinnabar.main }),
    diamond(20, 20, 15, { fill: 'none', stroke: '#ffd9c9', 'stroke-width': 1.2 }),
    icon('sparkles', 20, 20, 20, '#fff3e6'),
  ]),
  'mark-team': draw(40, 40, [
    circle(20, 20, 19, { fill: jade.dark }),
    circle(20, 20, 18, { fill: 'none', stroke: jade.light, 'stroke-width': 1.6 }),
    icon('swords-emblem', 20, 20, 27, '#f4efdf'),
  ]),
  'mark-picked': draw(44, 44, [
    circle(22, 22, 21, { fill: 'url(#jade)' }),
    circle(22, 22, 20, { fill: 'none', stroke: '#d5ecdf', 'stroke-width': 2 }),
    path('M12 23L19.5 30.5L33 14.5', {
      fill: 'none',
      stroke: '#fff',
      'stroke-width': 4.5,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    }),
  ]),
  'mark-done': draw(
    96,
    96,
    group(
      { transform: 'rotate(-14 48 48)', opacity: 0.92 },
      circle(48, 48, 40, { fill: 'none', stroke: cinnabar.main, 'stroke-width': 3.5 }),
      circle(48, 48, 34, { fill: 'none', stroke: cinnabar.main, 'stroke-width': 1.4 }),
      path('M30 49L43 62L67 35', {
        fill: 'none',
        stroke: cinnabar.main,
        'stroke-width': 7,
        'stroke-linecap': 'round',
        'stroke-linejoin': 'round',
      }),
    ),
  ),
});
