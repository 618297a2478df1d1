/*
 * Lays out the gate's dialog: the banner with the gate's backdrop, a description and the travel
 * button. The lock stands to the left of the button, and the script shows it only while the
 * player's level is too low.
 */
import { ink, ref, Sprite, Text, TextButton } from '@/ui/kit';
import { Banner } from './banner';
import { LyTransmissionDetails } from './lyTransmissionDetails';

export default (
  <node name="lyTransmissionDetails">
    <LyTransmissionDetails content={ref('content')} />
    <node name="content" width={600} height={540}>
      <Banner scene="buildingGate" />
      <Text name="lbDesc" top={324} width={550} height={84} color={ink.dark} />
      <TextButton name="btnGo" tid="BUILDING_TRAVEL" bottom={24} width={300} />
      <node name="lock" x={-180} bottom={36} width={44} height={44}>
        <Sprite frame="ui:sign-lock" color={ink.dark} />
      </node>
    </node>
  </node>
);
