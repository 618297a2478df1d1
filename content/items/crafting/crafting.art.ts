import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('furnaceRoom', { color: '#7d4429', light: '#ffcf8f', setting: 'cave' }),
  backdrop('smelter', { color: '#45407f', light: '#d9c8ff', setting: 'cave' }),
  emblem('alchemy', 'cauldron.gold'),
  emblem('refining', 'anvil-impact.iron'),
  emblem('smelting', 'fire-bowl.violet'),
];
