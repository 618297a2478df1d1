import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('duelGate', { color: '#7d4468', ground: '#33506a', light: '#ffc79a', setting: 'court' }),
  emblem('duelCall', 'crossed-axes.ember'),
  emblem('duelHonour', 'laurel-crown.gold'),
];
