/*
 * Exports the group chooser as a prefab without a place.
 */
import { ChooseGroup } from './pfChooseGroup';

export default <ChooseGroup />;
