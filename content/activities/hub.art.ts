import { backdrop, emblem } from '../art/scenes/screenArt';

export default [
  backdrop('activities', { color: '#84382f', light: '#ffc890', setting: 'lake' }),
  emblem('activities', 'asian-lantern.ember'),
];
