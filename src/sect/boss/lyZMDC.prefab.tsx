import { TapScreen } from '@/ui/kit';
import { LyZMDC } from './lyZMDC';

export default (
  <TapScreen name="lyZMDC" layer={LyZMDC} scene="musterGround" hasRow={false} pages={[{ layerName: 'pfZMDC' }]} />
);
