import { backdrop, emblem } from '../../art/scenes/screenArt';
import type { Source, World } from '../../art/source';

export default function treasureArt({ tables }: World): Source[] {
  const fragments = [tables.shenQi, tables.lingBao].flatMap((rows) => Object.values(rows ?? {}));
  return [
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
