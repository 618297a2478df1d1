/*
 * Draws every silhouette listed in `things` as a gold object over a dark, slightly lower outline,
 * and packs the pictures into one atlas.
 */
import { mix } from '../../art/draw/paints';
import { gold } from '../../art/draw/palette';
import { draw, icon } from '../../art/draw/shapes';
import { atlas } from '../../art/source';
import { things } from './things';

/** Cast in gold, lit from above, with a dark edge. */
const cast = (name: string) =>
  draw(220, 220, [
    `<defs><linearGradient id="cast" gradientUnits="userSpaceOnUse" x1="0" y1="30" x2="0" y2="490"><stop stop-color="${mix(gold.light, '#ffffff', 0.5)}"/><stop offset=".45" stop-color="${gold.main}"/><stop offset="1" stop-color="${gold.deep}"/></linearGradient></defs>`,
    icon(name, 110, 115, 190, '#0a1210', {
      stroke: '#0a1210',
      'stroke-width': 16,
      'stroke-linejoin': 'round',
      opacity: 0.75,
    }),
    icon(name, 110, 110, 190, 'url(#cast)'),
  ]);

/**
 * The keys stay the effect names, not the silhouette names, because slots ask for frames such as
 * `chestOpen`.
 */
export default atlas(
  'things',
  Object.fromEntries(Object.entries(things).map(([name, silhouette]) => [name, cast(silhouette)])),
  1.25,
);
