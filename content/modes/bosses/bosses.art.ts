import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('evilGod', { color: '#7c2230', light: '#ff9c7a', setting: 'lake' }),
  backdrop('void', { color: '#3a2a80', light: '#c9b0ff', setting: 'clouds' }),
  backdrop('seals', { color: '#27605f', light: '#f4e6a0', setting: 'cave' }),
  emblem('battlefield3', 'tentacles-skull.cinnabar'),
  emblem('void', 'portal.violet'),
];
