import { backdrop } from '../art/scenes/screenArt';

export default [
  backdrop('rebirth', { color: '#74364a', light: '#ffcfae', setting: 'clouds' }),
  backdrop('resonance', { color: '#1f5f68', light: '#c4fff2', setting: 'lake' }),
];
