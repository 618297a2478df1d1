import { TapScreen } from '@/ui/kit';
import { MembersLayer } from '../needsSect';

export default (
  <TapScreen
    name="lyZMBuild"
    layer={MembersLayer}
    scene="sectYard"
    hasRow={false}
    pages={[{ layerName: 'pfZMBuildPerson' }]}
  />
);
