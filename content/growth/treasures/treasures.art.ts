import { linear } from '../../art/draw/paints';
import { box, draw, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { atlas, type Source, type World } from '../../art/source';

/** A lacquered board on two brackets. Treasures stand on its upper edge. */
const board = draw(680, 64, [
  `<defs>${linear('lacquer', [
    [0, '#8a5a38'],
    [0.3, '#5a3424'],
    [1, '#2a1714'],
  ])}${linear('under', [
    [0, '#000000', 0.5],
    [1, '#000000', 0],
  ])}</defs>`,
  path('M20 30H660L640 62H40Z', { fill: 'url(#under)' }),
  path('M62 30H98Q96 50 70 58ZM582 30H618L610 58Q584 50 582 30Z', { fill: '#3a211a', stroke: '#b78f4c', 'stroke-width': 1.5 }),
  box(4, 4, 672, 28, 5, { fill: 'url(#lacquer)' }),
  path('M8 5.5H672', { fill: 'none', stroke: '#ffe2a8', 'stroke-width': 2.5 }),
  path('M8 30.5H672', { fill: 'none', stroke: '#b78f4c', 'stroke-width': 1.5, opacity: 0.7 }),
  path('M30 18H650', { fill: 'none', stroke: '#000000', 'stroke-width': 2, opacity: 0.25, 'stroke-dasharray': '90 14 40 22' }),
]); // prettier-ignore

export default function treasureArt({ tables }: World): Source[] {
  const fragments = [tables.shenQi, tables.lingBao].flatMap((rows) => Object.values(rows ?? {}));
  return [
    atlas('treasures', { board }),
    backdrop('artifacts', { color: '#7a4a2c', light: '#ffd9a0', setting: 'cave' }),
    backdrop('treasures', { color: '#1f6670', light: '#c4f5ec', setting: 'clouds' }),
    backdrop('spells', { color: '#343a7c', light: '#b9c4ff', setting: 'peaks' }),
    emblem('firstArtifact', 'rune-sword.gold'),
    emblem('firstTreasure', 'gem-pendant.gold'),
    emblem('spells', 'scroll-unfurled.gold'),
    ...fragments.map(({ fragmentId }) =>
      emblem(`item-${fragmentId}`, String(tables.globalItem?.[String(fragmentId)]?.icon)),
    ),
  ];
}
