import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen name="lyZMBuild" scene="sectYard" hasRow={false} pages={[{ layerName: 'pfZMBuildPerson' }]} />
);
