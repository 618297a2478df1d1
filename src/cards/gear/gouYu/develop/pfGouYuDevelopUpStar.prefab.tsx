/*
 * Passes MixLayout its settings for the GOUYU_STARUP request. Its five angles lie 72 degrees
 * apart, 162 being the same direction as -198.
 */
import { SMCARD_PROTO } from '../../../cardProto';
import { MixLayout } from './mixLayout';

export default (
  <MixLayout
    name="pfGouYuDevelopUpStar"
    angles={[90, 18, -54, -126, 162]}
    action="NEI_DAN_COMPOUND"
    settings={{
      route: SMCARD_PROTO.GOUYU_STARUP,
      gain: 1,
      verb: 1,
      description: 'PFGOUYUDEVELOPUPSTAR_0',
      tooFew: 'PFGOUYUDEVELOPUPSTAR_1',
      noneFound: 'PFGOUYUDEVELOPUPSTAR_2',
    }}
  />
);
