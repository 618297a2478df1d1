/*
 * Registers three backdrops with their own colours and settings, and an emblem that shares the
 * name `void` with one.
 */
import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('evilGod', { color: '#8c2a34', ground: '#2f2a52', light: '#e0583a', setting: 'chasm' }),
  backdrop('void', { color: '#3a2a80', light: '#c9b0ff', setting: 'clouds' }),
  backdrop('seals', { color: '#27605f', light: '#f4e6a0', setting: 'cave' }),
  emblem('void', 'portal.violet'),
];
