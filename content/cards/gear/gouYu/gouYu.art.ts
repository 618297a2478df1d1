import { backdrop, emblem } from '../../../art/scenes/screenArt';

export default [
  backdrop('magatama', { color: '#27566b', light: '#bff0ee', setting: 'lake' }),
  emblem('magatama', 'magatama.jade'),
];
