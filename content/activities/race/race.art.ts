import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('race', { color: '#8a5a8a', ground: '#6a4a2f', light: '#ffdf9e', setting: 'peaks' }),
  emblem('raceStock', 'sands-of-time.gold'),
  emblem('racePacks', 'swap-bag.gold'),
];
