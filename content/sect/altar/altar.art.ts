import { backdrop } from '../../art/scenes/screenArt';

export default backdrop('sectAltar', {
  color: '#8a3f3a',
  ground: '#3a3a4a',
  light: '#ffb87a',
  setting: 'hall',
});
