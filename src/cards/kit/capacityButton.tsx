import { type Place, Rich, Sprite } from '@/ui/kit';

/** The card count against the capacity, in the child "tNumber", with a plus for more room. */
export const CapacityButton = (place: Place) => (
  <node name="btnNumber" width={240} height={56} {...place}>
    <Sprite frame="ui:money" />
    <node left={12} width={40} height={40}>
      <Sprite frame="ui:icon-card-pick" />
    </node>
    <Rich name="tNumber" />
    <node right={10} width={38} height={38}>
      <Sprite frame="ui:sign-plus" />
    </node>
  </node>
);
