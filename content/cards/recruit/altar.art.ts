/*
 * Builds the altar as one SVG picture, 560 by 260, from three drums stacked with `step`. Each
 * helper returns markup as a string, and the strings are painted in list order: first the shadow,
 * then the drums from the widest and lowest to the narrowest, so that each one covers the middle
 * of the face below it. The glowing bowl comes last, on the top face. The fills refer to the
 * gradients by id, so `drum`, `face` and `bowl` must keep the names given in the defs.
 */
import { linear, radial } from '../../art/draw/paints';
import { draw, element, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

/**
 * MIDDLE is half of the 560 units of width, so the two must change together.
 */
const [MIDDLE, RIM] = [280, '#ecd9a4'];

const ellipse = (cy: number, rx: number, ry: number, attributes: Record<string, string | number>) =>
  element('ellipse', { cx: MIDDLE, cy, rx, ry, ...attributes });

/** A round step of stone; `y` is the middle of its upper face. */
function step(y: number, rx: number, height: number, panels: number): string {
  const ry = rx * 0.2;
  // Sweep flag 0 makes the lower edge bulge downwards. The closing line runs straight across the
  // upper face, and the ellipse painted last hides it.
  const side = `M${MIDDLE - rx} ${y}v${height}A${rx} ${ry} 0 0 0 ${MIDDLE + rx} ${y + height}v${-height}Z`;
  // Carved panels, narrower towards the sides of the drum.
  const edge = (at: number) => {
    // Equal steps of angle, from 0.08 to 0.92 of a half turn, give shorter steps in x near the
    // sides.
    const angle = Math.PI * (0.08 + (0.84 * at) / panels);
    return [MIDDLE - Math.cos(angle) * rx, y + Math.sin(angle) * ry] as const;
  };
  const carvings = Array.from({ length: panels }, (_, at) => {
    const [[x1, y1], [x2, y2]] = [edge(at + 0.12), edge(at + 0.88)];
    const [top, foot] = [height * 0.26, height * 0.78];
    // A four-sided panel, then a separate upright line down its middle.
    return `M${x1} ${y1 + top}L${x2} ${y2 + top}V${y2 + foot}L${x1} ${y1 + foot}ZM${(x1 + x2) / 2} ${(y1 + y2) / 2 + top}v${foot - top}`;
  });
  return (
    path(side, { fill: 'url(#drum)' }) +
    path(carvings.join(''), { fill: 'none', stroke: RIM, 'stroke-width': 1.6, opacity: 0.4 }) +
    ellipse(y, rx, ry, { fill: 'url(#face)', stroke: RIM, 'stroke-width': 2.5 })
  );
}

/** The stone altar that the four elements share. What it calls burns above its upper step. */
export default picture(
  'sprite/summon/altar',
  draw(560, 260, [
    `<defs>${linear(
      'drum',
      [
        [0, '#10161a'],
        [0.3, '#4a5357'],
        [0.55, '#32393d'],
        [1, '#0c1114'],
      ],
      [0, 0, 1, 0],
    )}${radial('face', [
      [0, '#8b9492'],
      [0.6, '#4b5456'],
      [1, '#2b3236'],
    ])}${radial('bowl', [
      [0, '#fffbe6'],
      [0.5, '#ffe2a0', 0.8],
      [1, '#ffe2a0', 0],
    ])}</defs>`,
    ellipse(206, 276, 52, { fill: '#04080a', opacity: 0.55 }),
    step(150, 258, 46, 13),
    step(104, 200, 40, 9),
    step(58, 142, 40, 7),
    ellipse(58, 108, 21, { fill: 'none', stroke: RIM, 'stroke-width': 2, opacity: 0.7 }),
    ellipse(58, 92, 18, { fill: 'url(#bowl)' }),
  ]),
  1.5,
);
