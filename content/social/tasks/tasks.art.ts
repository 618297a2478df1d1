import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('tasks', { color: '#7d5a2e', light: '#ffdf9e', side: -1 }),
  backdrop('beginners', { color: '#357a58', light: '#e2ffd9', setting: 'lake', side: 1 }),
  backdrop('upStar', { color: '#4d4192', light: '#e8d8ff', setting: 'clouds', side: 1 }),
  backdrop('biography', { color: '#7c4536', light: '#ffd9a8', side: 1 }),
  backdrop('exploration', { color: '#2d6878', light: '#d6f4ff', side: 1 }),
  emblem('achievements', 'laurels-trophy.gold'),
  emblem('upStar', 'stars-stack.gold'),
  emblem('biography', 'scroll-quill.gold'),
  emblem('exploration', 'compass.gold'),
];
