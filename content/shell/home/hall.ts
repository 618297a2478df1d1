/** Halls and towers by night: dark roofs with moonlight on their ridges, and lamps behind the windows. */
import { mix } from '../../art/draw/paints';
import { gold, night } from '../../art/draw/palette';
import { box, element, group, path } from '../../art/draw/shapes';

export const paints =
  '<defs>' +
  `<linearGradient id="tiles" x2="0" y2="1"><stop stop-color="#3d6a5e"/><stop offset=".55" stop-color="#24453d"/><stop offset="1" stop-color="${night.ink}"/></linearGradient>` +
  '<linearGradient id="lamp" x2="0" y2="1"><stop stop-color="#ffe7ad"/><stop offset=".5" stop-color="#f6b85c"/><stop offset="1" stop-color="#b8692c"/></linearGradient>' +
  '<linearGradient id="stone" x2="0" y2="1"><stop stop-color="#54796d"/><stop offset=".3" stop-color="#2b4a42"/><stop offset="1" stop-color="#182a26"/></linearGradient>' +
  `<linearGradient id="cliff" x2="0" y2="1"><stop stop-color="#2a4a42"/><stop offset=".35" stop-color="#172a26"/><stop offset="1" stop-color="${night.ink}" stop-opacity="0"/></linearGradient>` +
  '<radialGradient id="shine"><stop stop-color="#ffcf7d" stop-opacity=".5"/><stop offset=".5" stop-color="#f0a850" stop-opacity=".16"/><stop offset="1" stop-color="#f0a850" stop-opacity="0"/></radialGradient>' +
  '</defs>';

const WOOD = '#12201c';
const line = (d: string, width = 1.4, opacity = 0.8, colour: string = gold.main) =>
  path(d, {
    fill: 'none',
    stroke: colour,
    'stroke-width': width,
    'stroke-opacity': opacity,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
  });

/** A roof whose eaves turn up at their ends; `half` is its reach to both sides, `ridge` that of its upper edge. */
export function roof(x: number, y: number, half: number, height: number, ridge: number): string {
  const side = (way: 1 | -1) =>
    `${x + way * half} ${y - 8}C${x + way * (half - 20)} ${y - 5} ${x + way * (ridge + (half - ridge) * 0.32)} ${y - height * 0.42} ${x + way * ridge} ${y - height}`;
  const back = `${x + ridge + (half - ridge) * 0.32} ${y - height * 0.42} ${x + half - 20} ${y - 5} ${x + half} ${y - 8}`;
  const outline = `M${side(-1)}L${x + ridge} ${y - height}C${back}C${x + half - 12} ${y + 3} ${x + half * 0.5} ${y + 5} ${x} ${y + 5}C${x - half * 0.5} ${y + 5} ${x - half + 12} ${y + 3} ${x - half} ${y - 8}Z`;
  const ribs = Array.from(
    { length: Math.max(3, Math.round(half / 9)) },
    (_, index, all = Math.max(3, Math.round(half / 9))) => {
      const at = ((index + 1) / (all + 1)) * 2 - 1;
      return `M${x + at * ridge} ${y - height + 2}Q${x + at * (ridge + (half - ridge) * 0.25)} ${y - height * 0.45} ${x + at * (half - 8)} ${y + 2}`;
    },
  ).join('');
  const horns = [-1, 1].map((way) => `M${x + way * ridge} ${y - height}q${way * 4} -2 ${way * 6} -9`).join('');
  return (
    path(outline, { fill: 'url(#tiles)' }) +
    line(ribs, 0.8, 0.3, '#0d1815') +
    line(`M${side(-1)}L${x + ridge} ${y - height}`, 1.5, 0.55) +
    line(`M${x - ridge} ${y - height}L${x + ridge} ${y - height}C${back}`, 2, 0.95, mix(gold.main, '#ffffff', 0.25)) +
    line(
      `M${x - half + 2} ${y - 7}C${x - half + 14} ${y + 3} ${x - half * 0.5} ${y + 4.5} ${x} ${y + 4.5}C${x + half * 0.5} ${y + 4.5} ${x + half - 14} ${y + 3} ${x + half - 2} ${y - 7}`,
      1.1,
      0.45,
    ) +
    line(horns, 3, 0.9, '#2c5249')
  );
}

/** A storey between its pillars, lit from within. */
export function storey(x: number, y: number, half: number, height: number, bays: number): string {
  const step = (2 * half) / bays;
  const windows = Array.from({ length: bays }, (_, bay) => {
    const left = x - half + bay * step + 3.5;
    const width = step - 7;
    const bars =
      [1, 2].map((bar) => `M${left + (width * bar) / 3} ${y - height}V${y}`).join('') +
      `M${left} ${y - height * 0.62}H${left + width}`;
    return box(left, y - height, width, height, 0, { fill: 'url(#lamp)' }) + line(bars, 1.3, 0.75, WOOD);
  }).join('');
  const pillars = Array.from({ length: bays + 1 }, (_, at) =>
    box(x - half + at * step - 2.6, y - height - 2, 5.2, height + 2, 0, { fill: WOOD }),
  ).join('');
  return (
    box(x - half, y - height, 2 * half, height, 0, { fill: '#1a2b26' }) +
    windows +
    pillars +
    box(x - half - 3, y - height - 4, 2 * half + 6, 6, 1, { fill: '#1f3731' })
  );
}

/** Steps of stone that a building stands on. */
export function terrace(x: number, y: number, half: number, steps = 2): string {
  return Array.from({ length: steps }, (_, step) => {
    const reach = half + step * 9;
    const top = y + step * 8;
    return (
      path(`M${x - reach} ${top}H${x + reach}L${x + reach + 4} ${top + 8}H${x - reach - 4}Z`, { fill: 'url(#stone)' }) +
      line(`M${x - reach} ${top}H${x + reach}`, 1.1, 0.6)
    );
  }).join('');
}

/** The rock under a building, which fades into the mist. */
export const crag = (x: number, y: number, half: number, depth: number) => {
  const outline = `M${x - half} ${y}L${x + half} ${y}L${x + half * 1.06} ${y + depth * 0.2}L${x + half * 0.8} ${y + depth * 0.42}L${x + half * 0.86} ${y + depth * 0.6}L${x + half * 0.5} ${y + depth}L${x - half * 0.42} ${y + depth}L${x - half * 0.74} ${y + depth * 0.62}L${x - half * 0.72} ${y + depth * 0.36}L${x - half * 1.04} ${y + depth * 0.16}Z`;
  return (
    path(outline, { fill: 'url(#cliff)' }) +
    line(`M${x - half} ${y}H${x + half}L${x + half * 1.06} ${y + depth * 0.2}`, 1.3, 0.35)
  );
};

export const shine = (x: number, y: number, rx: number, ry: number) =>
  element('ellipse', { cx: x, cy: y, rx, ry, fill: 'url(#shine)' });

/** A small lantern that hangs from an eave. */
export const lantern = (x: number, y: number, size = 1) =>
  line(`M${x} ${y}V${y + 5 * size}`, 1, 0.7) +
  shine(x, y + 11 * size, 17 * size, 17 * size) +
  element('ellipse', { cx: x, cy: y + 11 * size, rx: 5 * size, ry: 6.4 * size, fill: '#ef8a4a' }) +
  element('ellipse', { cx: x, cy: y + 11 * size, rx: 2.6 * size, ry: 6.2 * size, fill: '#ffd58a' });

export const pole = (x: number, y: number, height: number) => box(x - 2, y - height, 4, height, 0, { fill: WOOD });
export const trace = line;
export const flat = (...inside: string[]) => group({}, ...inside);
