import { backdrop, emblem } from '../../art/scenes/screenArt';
import { weapons } from './hunQi';

export default [
  backdrop('soulForge', { color: '#7a3b2a', light: '#ffc27a', setting: 'cave' }),
  ...[...new Set(weapons.map(({ icon }) => icon))].map((icon) => emblem(`weapon-${icon.replace('.', '-')}`, icon)),
];
