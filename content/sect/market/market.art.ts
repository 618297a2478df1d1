import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('sectMarket', { color: '#4f5a94', ground: '#8a5a34', light: '#ffd08a', setting: 'street' }),
  emblem('sectTreasure', 'open-treasure-chest.gold'),
];
