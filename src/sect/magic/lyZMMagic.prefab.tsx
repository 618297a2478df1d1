/*
 * Declares lyZMMagic as a tabbed screen with pfZMMagic as its single page and no tab row.
 */
import { TapScreen } from '@/ui/kit';
import { LyZMMagic } from './lyZMMagic';

export default (
  <TapScreen name="lyZMMagic" layer={LyZMMagic} scene="sectPool" hasRow={false} pages={[{ layerName: 'pfZMMagic' }]} />
);
