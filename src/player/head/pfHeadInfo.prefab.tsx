/*
 * Exports the player head with its defaults, so taps do nothing.
 */
import { PlayerHead } from './playerHead';

export default <PlayerHead />;
