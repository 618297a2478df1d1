import { backdrop, emblem } from '../art/scenes/screenArt';

export default [
  backdrop('ranks', { color: '#3a4a86', light: '#ffe0a0', setting: 'clouds' }),
  backdrop('rankElements', { color: '#5a3f78', light: '#ffd0c0', setting: 'peaks' }),
  backdrop('xianGong', { color: '#2f5f80', light: '#e0f4ff', setting: 'clouds' }),
  emblem('ranks', 'laurels-trophy.gold'),
];
