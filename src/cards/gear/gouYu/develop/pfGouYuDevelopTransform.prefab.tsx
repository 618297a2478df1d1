import { ink, size, Text } from '@/ui/kit';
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
    <Text
      tid="PFGOUYUDEVELOPTRANSFORM_0"
      bottom={16}
      width={660}
      height={32}
      size={size.small}
      outline={2}
      outlineColor={ink.rim}
    />
  </MixLayout>
);
