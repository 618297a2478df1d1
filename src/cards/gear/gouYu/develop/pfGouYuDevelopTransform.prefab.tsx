/*
 * Passes MixLayout its settings for the GOUYU_TRANSFORM request, with two angles half a turn
 * apart. The child node puts a title plate above the shared layout, and `tooFew` and `noneFound`
 * use the same text.
 */
import { size, Sprite, Text } from '@/ui/kit';
import { SMCARD_PROTO } from '../../../cardProto';
import { MixLayout } from './mixLayout';

export default (
  <MixLayout
    name="pfGouYuDevelopTransform"
    angles={[180, 0]}
    action="GOU_YU_TRANSFORM"
    settings={{
      route: SMCARD_PROTO.GOUYU_TRANSFORM,
      gain: 0,
      verb: 2,
      description: 'PFGOUYUDEVELOPTRANSFORM_1',
      tooFew: 'PFGOUYUDEVELOPTRANSFORM_3',
      noneFound: 'PFGOUYUDEVELOPTRANSFORM_3',
    }}
  >
    <node bottom={8} width={700} height={48}>
      <Sprite frame="ui:title-plate" />
      <Text tid="PFGOUYUDEVELOPTRANSFORM_0" width={620} height={32} size={size.small} />
    </node>
  </MixLayout>
);
