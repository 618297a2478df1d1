import { TapScreen } from '@/ui/kit';
import { MembersLayer } from '../membersLayer';

export default (
  <TapScreen name="lyZMDC" layer={MembersLayer} scene="musterGround" hasRow={false} pages={[{ layerName: 'pfZMDC' }]} />
);
