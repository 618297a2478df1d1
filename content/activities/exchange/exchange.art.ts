import { linear } from '../../art/draw/paints';
import { box, circle, draw, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const METAL = linear('metal', [
  [0, '#f6e2ac'],
  [0.5, '#c79a52'],
  [1, '#7c5526'],
]);
const dark = { stroke: '#3a2712', 'stroke-width': 1.5 };
const withMetal = (width: number, height: number, ...shapes: string[]) =>
  draw(width, height, [`<defs>${METAL}</defs>`, ...shapes]);

/** The beam turns around its middle; the pans hang 10 units from its ends. */
const beam = withMetal(
  460,
  60,
  path('M10 34Q60 4 230 16Q400 4 450 34Q400 24 230 42Q60 24 10 34Z', { fill: 'url(#metal)', ...dark }),
  circle(230, 29, 20, { fill: 'url(#metal)', ...dark }),
  circle(230, 29, 8, { fill: '#2f6f5e', ...dark }),
  ...[12, 448].map((x) => circle(x, 34, 8, { fill: 'url(#metal)', ...dark })),
);
const post = withMetal(
  180,
  330,
  path('M84 10h12l6 250h-24Z', { fill: 'url(#metal)', ...dark }),
  path('M40 318Q46 268 78 258h24Q134 268 140 318Z', { fill: 'url(#metal)', ...dark }),
  box(22, 310, 136, 14, 5, { fill: 'url(#metal)', ...dark }),
);
const pan = withMetal(
  190,
  200,
  ...[12, 95, 178].map((x) => path(`M95 4L${x} 158`, { fill: 'none', stroke: '#d9b876', 'stroke-width': 2 })),
  path('M8 158Q95 172 182 158Q172 196 95 196Q18 196 8 158Z', { fill: 'url(#metal)', ...dark }),
);
/** A corner of the awning over the shop. */
const awning = withMetal(
  360,
  130,
  ...[0, 1, 2, 3, 4, 5].map((at) =>
    path(`M${at * 60} 0h60v96q-30 44 -60 0Z`, { fill: at % 2 ? '#8f3a30' : '#d8c08a', ...dark }),
  ),
  box(0, 0, 360, 14, 0, { fill: 'url(#metal)' }),
);

/** Each theme's market stands in a place of its own. */
export default [
  backdrop('exchange1', { color: '#4f86a8', ground: '#7a5a52', light: '#ffedc8', setting: 'clouds' }),
  backdrop('exchange2', { color: '#4f9a74', ground: '#2a4f5a', light: '#e6ffd0', setting: 'grove' }),
  backdrop('exchange3', { color: '#a8683a', ground: '#3f3f66', light: '#ffdca0', setting: 'street' }),
  backdrop('exchange4', { color: '#6f54a0', light: '#ead4ff', setting: 'cave' }),
  picture('sprite/exchange/beam', beam, 1.5),
  picture('sprite/exchange/post', post, 1.5),
  picture('sprite/exchange/pan', pan, 1.5),
  picture('sprite/exchange/awning', awning, 1),
];
