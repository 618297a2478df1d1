/*
 * Supplies one backdrop, pantheon, violet with pale light and clouds.
 */
import { backdrop } from '../art/scenes/screenArt';

export default [backdrop('pantheon', { color: '#4d3f7c', light: '#f0dcff', setting: 'clouds' })];
