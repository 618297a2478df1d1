/** The plaques on which a player's title is written, by its quality: "bg_1" to "bg_7". */
import { mix } from '../draw/paints';
import { night, qualities } from '../draw/palette';
import { box, diamond, draw, path, rim } from '../draw/shapes';
import { atlas, type Drawing } from '../source';

function plaque(quality: number): Drawing {
  const colour = qualities[quality]!;
  const wing = (x: number, way: number) =>
    path(`M${x} 12 L${x + 22 * way} 24 L${x} 36 Z`, { fill: mix(colour, night.ink, 0.3) });
  return draw(200, 48, [
    wing(24, -1),
    wing(176, 1),
    box(20, 4, 160, 40, 8, { fill: mix(colour, night.ink, 0.62) }),
    rim(20, 4, 160, 40, 8, 1.8, { stroke: colour }),
    diamond(20, 24, 4, { fill: colour }),
    diamond(180, 24, 4, { fill: colour }),
  ]);
}

export default atlas(
  'chengHao',
  Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((quality) => [`bg_${quality}`, plaque(quality)])),
  3,
);
