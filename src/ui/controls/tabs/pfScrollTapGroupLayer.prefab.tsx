/*
 * Supplies the shared tab frame with the component that defaults to small buttons.
 */
import { tapFrame } from './frame';
import { PfScrollTapGroupLayer } from './pfScrollTapGroupLayer';

export default tapFrame('pfScrollTapGroupLayer', PfScrollTapGroupLayer);
