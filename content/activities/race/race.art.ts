import { backdrop } from '../../art/scenes/screenArt';

export default [backdrop('race', { color: '#8a5a8a', ground: '#6a4a2f', light: '#ffdf9e', setting: 'peaks' })];
