import { backdrop } from '../art/scenes/screenArt';

export default [backdrop('profile', { color: '#34507e', light: '#d5e6ff', setting: 'lake' })];
