/*
 * Makes the pictures of the flood mode. One drawing in two sets of colours gives both stones, and
 * one function turns lists of pips into the six faces of a die.
 */
import { linear } from '../../art/draw/paints';
import { box, circle, draw, element, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

/**
 * The fixed centre of 90 is the middle of the stone's canvas, which is 180 wide, so all rings
 * share one axis.
 */
const oval = (cy: number, rx: number, ry: number, paint: Record<string, string | number>) =>
  element('ellipse', { cx: 90, cy, rx, ry, ...paint });

/** A flat stone with rings of water around it. */
const stone = (top: string, edge: string, side: string, rim: string) =>
  draw(180, 96, [
    `<defs>${linear('face', [[0, edge], [1, top]])}</defs>`, // prettier-ignore
    oval(62, 87, 31, { fill: 'none', stroke: '#bfeaff', 'stroke-width': 1.5, opacity: 0.22 }),
    oval(60, 77, 27, { fill: '#06202c', stroke: '#bfeaff', 'stroke-width': 2, opacity: 0.45 }),
    path('M22 36L28 62L52 76L94 81L132 75L153 61L158 36Z', { fill: side }),
    path('M52 50V76M94 56V81M132 50V75', { stroke: '#000000', 'stroke-width': 2, opacity: 0.25 }),
    oval(36, 68, 25, { fill: 'url(#face)', stroke: rim, 'stroke-width': 2 }),
    oval(36, 50, 17, { fill: 'none', stroke: rim, 'stroke-width': 1, opacity: 0.4 }),
  ]);

/** The pips of each face, on a grid of three by three. */
const PIPS = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

/**
 * A pip's number counts the cells row by row from 0. Pip 5 is in column 2 and row 1, so it lands
 * at x 71 and y 48. A single pip is drawn larger, and the faces with one or four pips are red.
 */
const die = (pips: number[]) =>
  draw(96, 96, [
    box(3, 3, 90, 90, 18, { fill: '#f4ecd6', stroke: '#b78f4c', 'stroke-width': 3 }),
    ...pips.map((at) =>
      circle(25 + 23 * (at % 3), 25 + 23 * Math.floor(at / 3), pips.length === 1 ? 14 : 8, {
        fill: pips.length === 1 || pips.length === 4 ? '#c4412f' : '#22302c',
      }),
    ),
  ]);

/**
 * The faces are named from 1 while the list counts from 0, so `PIPS` must stay in order: its first
 * entry becomes die1.
 */
export default [
  backdrop('flood', { color: '#1f6878', light: '#c8f4f0', setting: 'lake' }),
  emblem('battlefield2', 'big-wave.azure'),
  emblem('floodGate', 'dungeon-gate.gold'),
  emblem('floodBox', 'locked-chest.gold'),
  picture('sprite/flood/stone0', stone('#38525c', '#2a414b', '#1a2b33', '#587884'), 1.5),
  picture('sprite/flood/stone1', stone('#8fb59a', '#5d8a78', '#34504a', '#e3c98c'), 1.5),
  ...PIPS.map((pips, index) => picture(`sprite/flood/die${index + 1}`, die(pips), 1.5)),
];
