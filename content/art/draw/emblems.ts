/** Pictures made from one silhouette: items, cards, heads, skills. */
import type { Drawing } from '../source';
import { mix } from './paints';
import { gold, night } from './palette';
import { box, circle, draw, group, hasIcon, icon, notched, rim } from './shapes';

/** Colours that a picture's name may end in: "potion-ball.jade". */
const tones: Record<string, string> = {
  pale: '#ecdcb2',
  gold: '#e6ae4a',
  jade: '#74c79b',
  azure: '#74b5e8',
  violet: '#b48ce8',
  ember: '#f0915a',
  cinnabar: '#e8685a',
  iron: '#b3bfc0',
  ink: '#41564e',
};

export interface Emblem {
  icon: string;
  tone: string;
}

/** Returns undefined if the icon or colour name is unknown. */
export function parseEmblem(name: string): Emblem | undefined {
  const [silhouette, tone = 'pale'] = name.split('.');
  return hasIcon(silhouette) && tones[tone] ? { icon: silhouette, tone: tones[tone] } : undefined;
}

/** Lit from above, with a fine dark edge that keeps it readable on any ground. */
function figure({ icon: name, tone }: Emblem, cx: number, cy: number, size: number): string {
  const edge = (512 / size) * 2.2;
  return (
    `<defs><linearGradient id="figure" gradientUnits="userSpaceOnUse" x1="0" y1="40" x2="0" y2="480"><stop stop-color="${mix(tone, '#ffffff', 0.72)}"/>` +
    `<stop offset=".5" stop-color="${mix(tone, '#ffffff', 0.22)}"/><stop offset="1" stop-color="${mix(tone, '#3a2a10', 0.18)}"/></linearGradient></defs>` +
    icon(name, cx, cy + size * 0.025, size, '#050908', {
      opacity: 0.45,
      stroke: '#050908',
      'stroke-width': edge * 1.6,
      'stroke-linejoin': 'round',
    }) +
    icon(name, cx, cy, size, 'url(#figure)')
  );
}

/** An item's icon without a background, which the cell provides. */
export const itemPicture = (emblem: Emblem): Drawing => draw(96, 96, figure(emblem, 48, 47, 78));

/** A card's head for small square cells. */
export const cardHead = (emblem: Emblem): Drawing => draw(112, 112, figure(emblem, 56, 55, 94));

/** A card's figure for large upright cells. */
export const cardHalf = (emblem: Emblem): Drawing =>
  draw(200, 240, [
    `<defs><radialGradient id="aura"><stop stop-color="${mix(emblem.tone, '#ffffff', 0.3)}" stop-opacity=".34"/><stop offset="1" stop-color="${emblem.tone}" stop-opacity="0"/></radialGradient></defs>`,
    circle(100, 112, 100, { fill: 'url(#aura)' }),
    figure(emblem, 100, 116, 184),
  ]);

/** The centrepiece of a screen. */
export const heroPicture = (emblem: Emblem): Drawing => draw(300, 300, figure(emblem, 150, 146, 276));

/** A heap of one thing. `rows` counts it from the ground up. */
export function heapPicture(emblem: Emblem, rows: readonly number[]): Drawing {
  const size = Math.min(190, 330 / (rows[0]! + 0.4));
  const step = size * 0.62;
  const ground = 150 + ((rows.length - 1) * step) / 2;
  return draw(
    300,
    300,
    rows.flatMap((count, row) =>
      Array.from({ length: count }, (_, index) =>
        figure(emblem, 150 + (index - (count - 1) / 2) * size * 0.86, ground - row * step, size),
      ),
    ),
  );
}

/** A head in a disc: players and the cards of a formation. */
export function roundHead(emblem: Emblem): Drawing {
  const ground = mix(emblem.tone, night.pine, 0.72);
  return draw(100, 100, [
    `<defs><radialGradient id="disc" cx=".5" cy=".35" r=".75"><stop stop-color="${mix(ground, '#ffffff', 0.12)}"/><stop offset="1" stop-color="${night.deep}"/></radialGradient><clipPath id="round"><circle cx="50" cy="50" r="48"/></clipPath></defs>`,
    circle(50, 50, 48, { fill: 'url(#disc)' }),
    group({ 'clip-path': 'url(#round)' }, figure(emblem, 50, 52, 78)),
    circle(50, 50, 48.6, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 2 }),
  ]);
}

/** A skill's icon includes its background: a dark tile with a coloured centre. */
export function skillPicture(emblem: Emblem): Drawing {
  const ground = emblem.tone === tones.pale ? '#3f7d8a' : emblem.tone;
  return draw(96, 96, [
    `<defs><radialGradient id="tile" cx=".5" cy=".42" r=".7"><stop stop-color="${mix(ground, night.ink, 0.32)}"/><stop offset="1" stop-color="${mix(ground, night.deep, 0.86)}"/></radialGradient></defs>`,
    box(0, 0, 96, 96, 16, { fill: '#090f0d' }),
    box(2, 2, 92, 92, 14, { fill: 'url(#tile)' }),
    notched(6.5, 6.5, 83, 83, 8, { fill: 'none', stroke: gold.main, 'stroke-width': 0.9, opacity: 0.45 }),
    figure({ icon: emblem.icon, tone: tones.pale }, 48, 48, 68),
    rim(1, 1, 94, 94, 15, 2.2, { stroke: 'url(#gold-line)' }),
  ]);
}

/** A buff's icon, small enough for the row above a fighter's head. */
export function buffPicture(emblem: Emblem): Drawing {
  const ground = emblem.tone === tones.pale ? '#3f7d8a' : emblem.tone;
  return draw(44, 44, [
    circle(22, 22, 21.5, { fill: '#090f0d' }),
    circle(22, 22, 20, { fill: mix(ground, night.ink, 0.45) }),
    circle(22, 22, 20, { fill: 'none', stroke: mix(ground, '#ffffff', 0.4), 'stroke-width': 1.8 }),
    icon(emblem.icon, 22, 22, 30, '#fbf4de'),
  ]);
}

/** The sign of a button or a tab, as prefabs name it: "icon-calendar". */
export const signPicture = (emblem: Emblem): Drawing =>
  draw(64, 64, icon(emblem.icon, 32, 32, 58, emblem.tone === tones.pale ? 'url(#gold-line)' : emblem.tone));

/** A sect's crest. */
export function crest(emblem: Emblem): Drawing {
  const ground = emblem.tone === tones.pale ? '#3f6a5c' : emblem.tone;
  return draw(112, 128, [
    `<defs><linearGradient id="cloth" x2="0" y2="1"><stop stop-color="${mix(ground, '#ffffff', 0.1)}"/><stop offset="1" stop-color="${mix(ground, night.deep, 0.6)}"/></linearGradient></defs>`,
    `<path d="M8 6H104V92L56 124L8 92Z" fill="url(#cloth)" stroke="url(#gold-line)" stroke-width="3" stroke-linejoin="round"/>`,
    `<path d="M15 13H97V88L56 115L15 88Z" fill="none" stroke="${gold.main}" stroke-width="1" opacity=".55"/>`,
    figure({ icon: emblem.icon, tone: tones.pale }, 56, 54, 70),
    box(2, 2, 108, 7, 3.5, { fill: 'url(#gold)' }),
  ]);
}
