import { backdrop, emblem } from '../art/scenes/screenArt';

export default [
  backdrop('activities', { color: '#84382f', light: '#ffc890', setting: 'lake' }),
  emblem('activities', 'asian-lantern.ember'),
  backdrop('funcNotice', { color: '#2a6a58', light: '#d8ffe4', setting: 'peaks' }),
  emblem('funcNotice', 'scroll-unfurled.jade'),
];
