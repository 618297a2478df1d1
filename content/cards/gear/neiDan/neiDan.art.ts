import { backdrop, emblem } from '../../../art/scenes/screenArt';

export default [
  backdrop('innerPill', { color: '#6b2f55', light: '#ffc9d8', setting: 'cave' }),
  emblem('innerPill', 'concentration-orb.gold'),
];
