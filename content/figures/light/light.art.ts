/** Light, mist, ink and particle images. They are pale, so that each effect can tint them. */
import { blur, linear, radial } from '../../art/draw/paints';
import { circle, draw, element, group, path, rim } from '../../art/draw/shapes';
import { atlas } from '../../art/source';

/**
 * Besides being the base for tinting, this exact text is what `cloud`, `stroke` and `feather`
 * search for when they recolour the output of `line` with `replaceAll`. White written in another
 * way inside `line`, such as `#fff`, would leave those details white, and they would vanish
 * against the pale shapes beneath them.
 */
const white = '#ffffff';
/**
 * The ids of gradients, masks and filters only have to be unique within one picture. `glow` and
 * `disc` both define `g` with different stops, and `m` is a mask in `beam` but a blur in `mist`.
 * The pictures must therefore stay separate SVG documents; put into one, a reference such as
 * `url(#g)` would find the wrong definition.
 */
const defs = (...parts: string[]) => `<defs>${parts.join('')}</defs>`;
/**
 * Repeats a part around a centre. `make` draws each copy in its place for index 0, which in these
 * pictures is mostly straight above the centre, and the group around it does the turning. With a
 * count of 8, index 1 is turned by 45 degrees and index 7 by 315, so the circle closes without a
 * doubled copy. The index lets copies differ: in `halo`, 24 marks stand 15 degrees apart, and
 * every third one is a diamond, which gives 8 diamonds and 16 dots.
 */
const turned = (count: number, cx: number, cy: number, make: (index: number) => string) =>
  Array.from({ length: count }, (_, index) =>
    group({ transform: `rotate(${(360 / count) * index} ${cx} ${cy})` }, make(index)),
  ).join('');

/**
 * The fill is switched off because SVG would otherwise fill even an open path with black. `stroke`
 * relies on the opacity appearing as the literal text `stroke-opacity="0.5"`, which it replaces
 * with 0.12 after drawing its dry streaks. A change to this attribute, or to the 0.5 passed there,
 * has to be made in both places, or the streaks turn out too dark.
 */
const line = (d: string, width: number, opacity = 1) =>
  path(d, {
    fill: 'none',
    stroke: white,
    'stroke-width': width,
    'stroke-opacity': opacity,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
  });

/** One of the eight signs of three bars: whole ones for the bits of `bits`, broken ones for the others. */
const trigram = (bits: number, cx: number, y: number) =>
  [0, 1, 2]
    .map((row) =>
      line(
        bits & (1 << row)
          ? `M${cx - 13} ${y + row * 8}H${cx + 13}`
          : `M${cx - 13} ${y + row * 8}H${cx - 4}M${cx + 4} ${y + row * 8}H${cx + 13}`,
        4,
      ),
    )
    .join('');

/**
 * The keys are the frame names that slots ask for, so renaming one breaks the effects that use it.
 * In `beam` and `rays` a mask shapes the light: where its gradient is black nothing shows, and
 * where it is white everything does. `wave` is empty up to 0.72 of its radius and strongest at
 * 0.9, which is 144 of 160, so it reads as a ring. In `signs`, the numbers 7 to 0 give each
 * combination of three bars once: 5 has bits 0 and 2 set, so its first and third bars are whole
 * and the middle one is broken.
 */
export default atlas(
  'light',
  {
    glow: draw(256, 256, [
      defs(
        radial('g', [
          [0, white],
          [0.25, white, 0.62],
          [0.55, white, 0.2],
          [1, white, 0],
        ]),
      ),
      circle(128, 128, 128, { fill: 'url(#g)' }),
    ]),
    disc: draw(256, 256, [
      defs(
        radial('g', [
          [0, white, 0.95],
          [0.93, white, 0.85],
          [0.97, white, 0.25],
          [1, white, 0],
        ]),
      ),
      circle(128, 128, 128, { fill: 'url(#g)' }),
    ]),
    flare: draw(256, 256, [
      defs(
        radial('f', [
          [0, white],
          [0.12, white, 0.9],
          [0.4, white, 0.18],
          [1, white, 0],
        ]),
        radial('l', [
          [0, white, 0.95],
          [1, white, 0],
        ]),
      ),
      circle(128, 128, 80, { fill: 'url(#f)' }),
      element('ellipse', { cx: 128, cy: 128, rx: 126, ry: 5, fill: 'url(#l)' }),
      element('ellipse', { cx: 128, cy: 128, rx: 5, ry: 126, fill: 'url(#l)' }),
    ]),
    spark: draw(32, 32, [
      defs(
        radial('s', [
          [0, white],
          [0.28, white, 0.9],
          [0.5, white, 0.25],
          [1, white, 0],
        ]),
      ),
      circle(16, 16, 16, { fill: 'url(#s)' }),
    ]),
    /** Stands on its lower end. */
    beam: draw(160, 400, [
      defs(
        linear(
          'side',
          [
            [0, white, 0],
            [0.32, white, 0.28],
            [0.5, white, 0.95],
            [0.68, white, 0.28],
            [1, white, 0],
          ],
          [0, 0, 1, 0],
        ),
        linear('up', [
          [0, '#000'],
          [0.5, '#777'],
          [0.92, '#fff'],
          [1, '#aaa'],
        ]),
      ),
      '<mask id="m"><rect width="160" height="400" fill="url(#up)"/></mask>',
      element('rect', { width: 160, height: 400, fill: 'url(#side)', mask: 'url(#m)' }),
    ]),
    rays: draw(400, 400, [
      defs(
        radial('r', [
          [0, '#fff'],
          [0.35, '#888'],
          [0.75, '#222'],
          [1, '#000'],
        ]),
        blur('soft', 1.6),
      ),
      '<mask id="m"><rect width="400" height="400" fill="url(#r)"/></mask>',
      group(
        { mask: 'url(#m)' },
        group(
          { filter: 'url(#soft)', fill: white },
          turned(22, 200, 200, (index) => {
            // Half the width at the outer end, and the length, taken in turn from five shapes so
            // that the rays look uneven yet come out the same each time. Index 7 uses the third
            // pair: 22 wide and 176 long. The longest is 196, which keeps every ray within the 200
            // between the centre and the border, whatever its angle. The remainder is always 0 to
            // 4, so the cast never hides an undefined value as long as the list keeps five
            // entries.
            const [wide, long] = [
              [7, 196],
              [3, 150],
              [11, 176],
              [2, 190],
              [5, 130],
            ][index % 5] as [number, number];
            // A thin triangle with its point in the centre and its base above: index 0 runs from
            // 200 200 to 193 4 and 207 4. The opacity alternates, and since 22 is even, the
            // alternation also holds where the last ray meets the first. Because there are five
            // shapes and two opacities, a shape returns with the other opacity after five rays:
            // index 0 has 0.9 and index 5 has 0.55. The pattern therefore repeats only after ten.
            return path(`M200 200L${200 - wide} ${200 - long}L${200 + wide} ${200 - long}Z`, {
              opacity: index % 2 ? 0.55 : 0.9,
            });
          }),
        ),
      ),
    ]),
    /** A thin halo with marks on its rim. */
    halo: draw(440, 440, [
      circle(220, 220, 214, { fill: 'none', stroke: white, 'stroke-width': 2.4 }),
      circle(220, 220, 200, { fill: 'none', stroke: white, 'stroke-width': 1, 'stroke-opacity': 0.6 }),
      turned(24, 220, 220, (index) =>
        index % 3 ? circle(220, 13, 1.8, { fill: white }) : path('M220 2l6 11l-6 11l-6-11z', { fill: white }),
      ),
      turned(8, 220, 220, () => line('M196 34C204 44 236 44 244 34', 1.4, 0.75)),
    ]),
    /** The eight signs around two rings: what opens on the ground. */
    signs: draw(480, 480, [
      circle(240, 240, 236, { fill: 'none', stroke: white, 'stroke-width': 3 }),
      circle(240, 240, 226, { fill: 'none', stroke: white, 'stroke-width': 1, 'stroke-opacity': 0.6 }),
      circle(240, 240, 166, { fill: 'none', stroke: white, 'stroke-width': 2 }),
      turned(
        8,
        240,
        240,
        (index) => trigram([7, 6, 5, 4, 3, 2, 1, 0][index]!, 240, 34) + line('M262 76L288 66', 1.2, 0.5),
      ),
      turned(4, 240, 240, () => line('M240 78L354 354', 0.9, 0.35)),
      turned(16, 240, 240, () => path('M240 160l4 7l-4 7l-4-7z', { fill: white, opacity: 0.8 })),
    ]),
    taiji: draw(160, 160, [
      path('M80 6A74 74 0 0 1 80 154A37 37 0 0 1 80 80A37 37 0 0 0 80 6Z', { fill: white, opacity: 0.92 }),
      circle(80, 80, 74, { fill: 'none', stroke: white, 'stroke-width': 3 }),
      circle(80, 43, 10, { fill: white }),
      circle(80, 117, 10, { fill: '#1c2d28' }),
    ]),
    wave: draw(320, 320, [
      defs(
        radial('w', [
          [0, white, 0],
          [0.72, white, 0],
          [0.9, white, 0.85],
          [0.95, white, 0.5],
          [1, white, 0],
        ]),
      ),
      circle(160, 160, 160, { fill: 'url(#w)' }),
    ]),
    /** Long and soft, for drifting across. */
    mist: draw(520, 150, [
      defs(blur('m', 16)),
      group(
        { filter: 'url(#m)', fill: white },
        path('M60 86C120 56 190 72 240 62C300 50 380 58 460 84C400 98 340 92 290 102C220 112 130 106 60 86Z', {
          opacity: 0.75,
        }),
        path('M140 66C190 44 270 50 330 46C360 52 380 62 390 72C320 72 220 84 140 66Z', { opacity: 0.5 }),
      ),
    ]),
    /** The curled cloud of old paintings. */
    cloud: draw(300, 130, [
      defs(
        linear('c', [
          [0, white, 0.95],
          [1, white, 0.4],
        ]),
      ),
      path(
        'M20 100C6 88 14 66 36 68C36 44 66 34 84 50C92 20 136 10 158 34C172 16 206 20 212 46C236 38 258 54 254 76C276 74 292 90 280 104C220 114 80 114 20 100Z',
        { fill: 'url(#c)' },
      ),
      line(
        'M58 92C44 86 50 70 64 74C72 78 68 88 60 84M120 84C98 76 106 46 130 54C146 62 138 82 122 76C116 70 124 64 130 68M206 90C188 84 192 62 210 66C222 72 216 86 206 82',
        2.6,
        0.55,
      ).replaceAll(white, '#54756a'),
    ]),
    /** A stroke with a dry brush, from the left. */
    stroke: draw(420, 90, [
      defs(
        linear(
          'b',
          [
            [0, white, 0.96],
            [0.7, white, 0.9],
            [1, white, 0.25],
          ],
          [0, 0, 1, 0],
        ),
      ),
      path(
        'M6 48C20 24 70 16 130 20C220 14 330 22 412 34C370 38 396 42 414 46C360 48 390 54 402 60C300 68 200 76 120 72C60 76 10 68 6 48Z',
        { fill: 'url(#b)' },
      ),
      line('M240 34L400 40M260 52L392 53M200 62L340 60', 2.4, 0.5)
        .replaceAll(white, '#000000')
        .replaceAll('stroke-opacity="0.5"', 'stroke-opacity="0.12"'),
    ]),
    slash: draw(360, 360, [
      defs(
        linear(
          's',
          [
            [0, white, 0],
            [0.4, white, 0.9],
            [0.62, white],
            [1, white, 0],
          ],
          [0, 0, 1, 1],
        ),
      ),
      path('M40 30C170 60 290 170 330 330C250 210 150 110 40 30Z', { fill: 'url(#s)' }),
      path('M70 20C200 70 300 170 340 290C270 190 180 100 70 20Z', { fill: 'url(#s)', opacity: 0.45 }),
    ]),
    /** Ink thrown on paper. */
    splash: draw(320, 320, [
      defs(
        '<filter id="torn" x="-20%" y="-20%" width="140%" height="140%"><feTurbulence type="fractalNoise" baseFrequency="0.035" numOctaves="3" seed="8"/><feDisplacementMap in="SourceGraphic" scale="46" xChannelSelector="R" yChannelSelector="G"/></filter>',
      ),
      group(
        { filter: 'url(#torn)', fill: white },
        circle(160, 160, 74, { opacity: 0.9 }),
        turned(13, 160, 160, (index) =>
          path(`M150 110L${158 - (index % 3) * 2} ${22 + ((index * 37) % 60)}L170 110Z`, { opacity: 0.9 }),
        ),
        turned(9, 160, 160, (index) => circle(160, 14 + ((index * 53) % 40), 3 + (index % 3) * 2, { opacity: 0.85 })),
      ),
    ]),
    petal: draw(40, 28, path('M4 16C8 2 26 0 37 13C26 25 11 27 4 16Z', { fill: white, opacity: 0.92 })),
    leaf: draw(44, 20, [path('M2 12C14 0 32 0 42 8C32 18 14 20 2 12Z', { fill: white, opacity: 0.9 })]),
    feather: draw(72, 24, [
      path('M4 18C20 2 50 0 68 6C58 20 28 24 4 18Z', { fill: white, opacity: 0.88 }),
      line('M2 20C20 14 46 9 66 7', 1, 0.5).replaceAll(white, '#3c6259'),
    ]),
    flame: draw(64, 96, [
      defs(
        linear('f', [
          [0, white, 0.15],
          [0.5, white, 0.85],
          [1, white, 0.5],
        ]),
      ),
      path(
        'M32 2C38 24 60 40 56 66C54 84 42 94 32 94C18 94 8 82 8 66C8 50 18 46 20 32C26 38 28 44 28 50C34 40 36 20 32 2Z',
        { fill: 'url(#f)' },
      ),
    ]),
    drop: draw(
      28,
      40,
      path('M14 2C20 14 26 20 26 27A12 12 0 0 1 2 27C2 20 8 14 14 2Z', { fill: white, opacity: 0.85 }),
    ),
    flake: draw(
      44,
      44,
      turned(6, 22, 22, () => line('M22 22V3M22 9L17 5M22 9L27 5M22 14L18 11M22 14L26 11', 1.8)),
    ),
    bolt: draw(110, 300, [
      defs(blur('z', 5)),
      group({ filter: 'url(#z)', opacity: 0.7 }, line('M66 6L40 110L70 120L28 210L54 216L34 294', 9)),
      line('M66 6L40 110L70 120L28 210L54 216L34 294M40 110L14 160M70 120L98 176', 3.4),
    ]),
    shard: draw(40, 60, [
      path('M20 2L36 24L24 58L6 34Z', { fill: white, opacity: 0.55 }),
      path('M20 2L24 58L6 34Z', { fill: white, opacity: 0.9 }),
    ]),
    /** A plate that fades out to both sides, for words to lie on. */
    plate: draw(560, 110, [
      defs(
        linear(
          'p',
          [
            [0, white, 0],
            [0.2, white, 0.9],
            [0.8, white, 0.9],
            [1, white, 0],
          ],
          [0, 0, 1, 0],
        ),
      ),
      element('rect', { y: 8, width: 560, height: 94, fill: 'url(#p)' }),
    ]),
    plateLine: draw(560, 12, [
      defs(
        linear(
          'p',
          [
            [0, white, 0],
            [0.5, white],
            [1, white, 0],
          ],
          [0, 0, 1, 0],
        ),
      ),
      element('rect', { y: 5, width: 560, height: 2, fill: 'url(#p)' }),
      path('M280 0l6 6l-6 6l-6-6z', { fill: white }),
    ]),
    frame: draw(200, 280, [
      rim(6, 6, 188, 268, 14, 3, { stroke: white }),
      rim(0, 0, 200, 280, 20, 5, { stroke: white, opacity: 0.3 }),
      rim(12, 12, 176, 256, 10, 1, { stroke: white, opacity: 0.6 }),
    ]),
  },
  1,
);
