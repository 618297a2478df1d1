/*
 * Exports the small figure, its badge following the player's own title.
 */
import { PlayerModel } from './pfPlayerModel';

export default <PlayerModel />;
