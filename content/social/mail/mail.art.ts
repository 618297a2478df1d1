import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('mail', { color: '#3d6288', light: '#e4f1ff', setting: 'clouds', side: 1 }),
  emblem('mail', 'heron.gold'),
];
