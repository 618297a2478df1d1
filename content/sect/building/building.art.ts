import { backdrop } from '../../art/scenes/screenArt';

export default backdrop('sectYard', { color: '#5f86a8', ground: '#7a5a3a', light: '#fff0cc', setting: 'peaks' });
