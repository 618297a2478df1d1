import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('sectPool', { color: '#6f4a8c', ground: '#24525e', light: '#f0d8ff', setting: 'lake' }),
  emblem('magic-fox', 'fox.violet'),
  emblem('magic-tiger', 'tiger-head.ember'),
  emblem('magic-tortoise', 'tortoise.jade'),
  emblem('magic-crane', 'heron.azure'),
];
