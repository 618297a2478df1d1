import { Backdrop, Skeleton, Sprite } from '@/ui/kit';

/** The new character on a circle of light, before the rising moon. */
export const Traveller = () => (
  <>
    <Backdrop scene="moonrise" />
    <node name="bg" bottom={456}>
      <Skeleton path="spine/startup/birth" />
    </node>
    <node name="imgPlayer" width={576} height={720} bottom={440}>
      <Sprite />
    </node>
  </>
);
