import { backdrop } from '../../art/scenes/screenArt';

export default [backdrop('lanternRoad', { color: '#4a3a86', ground: '#8a4a34', light: '#ffcf8a', setting: 'clouds' })];
