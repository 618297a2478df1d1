/*
 * Supplies a backdrop for each of seven camps and a small atlas of bullets and pips. The backdrops
 * are named by the camp's number, so a name follows if the number changes. The pictures in the
 * atlas differ only in colour, and two helpers draw them.
 */
import { CAMPTYPE } from '@/cards/cardTypes';
import { circle, diamond, draw } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

/**
 * The circle touches all four edges of its 12 by 12 picture, so a stroke would be cut off.
 */
const bullet = (fill: string) => draw(12, 12, circle(6, 6, 6, { fill }));
/**
 * The margin around the diamond leaves room for the stroke, half of which lies outside the shape.
 */
const pip = (fill: string, stroke: string) => draw(28, 28, diamond(14, 14, 10, { fill, stroke, 'stroke-width': 1.5 }));

export default [
  backdrop(`camp${CAMPTYPE.YIN}`, { color: '#43366e', light: '#cdb8f5', setting: 'cave' }),
  backdrop(`camp${CAMPTYPE.YANG}`, { color: '#8a6a2c', light: '#ffe9b0', setting: 'clouds' }),
  backdrop(`camp${CAMPTYPE.FENG}`, { color: '#2f6e56', light: '#c9f5da', setting: 'peaks' }),
  backdrop(`camp${CAMPTYPE.HUO}`, { color: '#853424', light: '#ffbd85', setting: 'peaks' }),
  backdrop(`camp${CAMPTYPE.SHUI}`, { color: '#285a85', light: '#bfe6ff', setting: 'lake' }),
  backdrop(`camp${CAMPTYPE.DI}`, { color: '#6a5233', light: '#ecd3a0', setting: 'cave' }),
  backdrop(`camp${CAMPTYPE.SHENG}`, { color: '#74456c', light: '#ffe2d2', setting: 'clouds' }),
  atlas('ui', {
    // The bullets of skill descriptions: a held talent, a future one, and a note on a buff.
    img9c: bullet('#65c363'),
    img9d: bullet('#868686'),
    img9e: bullet('#e3c98c'),
    pip: pip('#14201d', '#5f756b'),
    'pip-on': pip('#6fd0b0', '#d8fff0'),
  }),
];
