import { TapScreen } from '@/ui/kit';
import { MembersLayer } from '../membersLayer';

export default (
  <TapScreen
    name="lyZMBuild"
    layer={MembersLayer}
    scene="sectYard"
    hasRow={false}
    pages={[{ layerName: 'pfZMBuildPerson' }]}
  />
);
