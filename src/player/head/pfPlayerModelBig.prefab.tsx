/*
 * Exports the large figure without a plat, as `onPlat` defaults to false.
 */
import { PlayerFigure } from './playerFigure';

export default <PlayerFigure />;
