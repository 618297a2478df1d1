import { backdrop } from '../art/scenes/screenArt';

export default [backdrop('muster', { color: '#35607f', light: '#d6efff', setting: 'peaks' })];
