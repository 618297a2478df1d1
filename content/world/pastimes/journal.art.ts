import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('journal', { color: '#5d5334', light: '#ffeab8', setting: 'lake' }),
  emblem('journal', 'book-cover.gold'),
];
