import { circle, draw, group, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop } from '../../art/scenes/screenArt';
import { breath, chime, drum, gong, rate, Track } from '../../art/sound/synth';
import { atlas, type SoundSource } from '../../art/source';
import { range } from '../../numbers';

const stroke = (d: string, width: number, opacity: number) =>
  path(d, { fill: 'none', stroke: '#ffffff', 'stroke-width': width, 'stroke-linejoin': 'round', 'stroke-linecap': 'round', opacity }); // prettier-ignore

/** A forked bolt that ends at the middle of its lower edge. Wide, faint strokes make its glow. */
function bolt(seed: number) {
  const random = randomFrom(seed);
  const trunk = range(0, 19).map((step) => [
    200 + (random() - 0.5) * 130 * Math.sin((step / 18) * Math.PI),
    24 + step * 36,
  ]);
  const forks = [3, 6, 9, 12].map((from, index) => {
    const [x = 0, y = 0] = trunk[from]!;
    const way = index % 2 ? 1 : -1;
    return range(0, 6).map((step) => [x + way * step * (12 + random() * 12), y + step * 26]);
  });
  const lit = (points: number[][], width: number) => {
    const d = `M${points.map((point) => point.map(Math.round).join(' ')).join('L')}`;
    return [6, 4.5, 3, 2].map((glow) => stroke(d, width * glow, 0.09)).join('') + stroke(d, width, 1);
  };
  return draw(400, 700, [...forks.map((fork) => lit(fork, 2.2)), lit(trunk, 7)]);
}

/** A whirl of cloud, seen from below. */
function whirl() {
  const random = randomFrom(7);
  const arcs = range(0, 90).map((index) => {
    const radius = 50 + index * 2.5;
    const arc = `M${300 + radius} 300A${radius} ${radius} 0 0 1 ${300 - radius * 0.35} ${300 + radius * 0.98}`;
    return group(
      { transform: `rotate(${Math.round(random() * 360)} 300 300)` },
      stroke(arc, 4 + random() * 18, 0.2 - index / 520),
    );
  });
  return draw(600, 600, [circle(300, 300, 36, { fill: '#ffffff', opacity: 0.25 }), ...arcs]);
}

/** The thread of light between a completed trial and the heart. */
const thread = draw(400, 40, [
  '<defs><linearGradient id="thread"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".3" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity=".1"/></linearGradient></defs>',
  ...['M0 20C120 -6 240 46 400 20', 'M0 20C140 46 260 -6 400 20'].flatMap((d) =>
    [9, 2].map((width) =>
      path(d, { fill: 'none', stroke: 'url(#thread)', 'stroke-width': width, opacity: 1.8 / width }),
    ),
  ),
]);

/** The face of the breakthrough button. */
const seal = draw(156, 156, [
  circle(78, 78, 76, { fill: 'url(#gold)' }),
  circle(78, 78, 69, { fill: 'none', stroke: '#6b4a1c', 'stroke-width': 1.5, opacity: 0.7 }),
  icon('yin-yang', 78, 78, 136, '#6b4a1c', { opacity: 0.1 }),
]);

const sound = (name: string, synthesise: () => Float32Array, loops = false): SoundSource => ({
  kind: 'audio',
  path: `audio/${name}`,
  rate,
  synthesise,
  loops,
});

export default [
  backdrop('meditation', { color: '#2c5a78', light: '#cfeaf2', setting: 'clouds' }),
  backdrop('tribulation', { color: '#3d3568', light: '#b9b0f0', setting: 'peaks' }),
  atlas('cultivation', { bolt0: bolt(3), bolt1: bolt(11), bolt2: bolt(29), whirl: whirl(), thread, seal }),

  sound('addXW', () => new Track(0.9, false).add(0, chime(1318, 0.8), 0.5).finish(0.18)),
  sound('thunder', () =>
    new Track(1.6, false)
      .add(0, drum(160, 0.25, 1), 1)
      .add(0.03, drum(48, 1.4, 0.7), 1)
      .inRoom(0.6)
      .finish(0.7),
  ),
  sound('dujie', () =>
    new Track(3.4, false)
      .add(0, breath(70, 3, 0), 0.8)
      .add(0, gong(73, 3), 0.6)
      .inRoom(0.6)
      .finish(0.5),
  ),
  sound(
    'dazuo',
    () => {
      const track = new Track(12, true).add(0, gong(147, 6), 0.4);
      [220, 294, 247].forEach((pitch, index) => track.add(1 + index * 3.6, breath(pitch, 3.8), 0.2));
      return track.add(6.5, chime(880, 3), 0.15).inRoom(0.6).finish(0.4);
    },
    true,
  ),
];
