/*
 * Supplies the shared tab frame with the base component, which defaults to wide buttons.
 */
import { tapFrame } from './frame';
import { PfTapGroupLayer } from './pfTapGroupLayer';

export default tapFrame('pfTapGroupLayer', PfTapGroupLayer);
