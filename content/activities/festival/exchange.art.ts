import { backdrop } from '../../art/scenes/screenArt';

/** The end of the street, red with firecrackers, where the spirit prowls. */
export default backdrop('exorcism', { color: '#8a3348', ground: '#2c4460', light: '#ffb878', setting: 'street' });
