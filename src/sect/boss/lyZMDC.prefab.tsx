import { TapScreen } from '@/ui/kit';
import { MembersLayer } from '../needsSect';

export default (
  <TapScreen name="lyZMDC" layer={MembersLayer} scene="musterGround" hasRow={false} pages={[{ layerName: 'pfZMDC' }]} />
);
