import { backdrop } from '../../../art/scenes/screenArt';

export default [backdrop('soil', { color: '#5d5a2a', light: '#e9f0a8', setting: 'cave' })];
