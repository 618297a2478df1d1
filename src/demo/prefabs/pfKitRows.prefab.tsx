import { GiftRow, TaskRow } from '@/items/kit';
import { ActivityHeader, Backdrop, Enter, full, TitleBar } from '@/ui/kit';
import { RowSamples } from './kitSamples';

/** An activity page made of the kit's header and rows. */
export default (
  <node name="pfKitRows" {...full}>
    <RowSamples />
    <Backdrop scene="sampleFestival" />
    <ActivityHeader art="sampleDragon" color="#ffb870" top={136} />
    <node top={470} height={900} width={672}>
      <Enter delay={0.1} />
      {[0, 1, 2].map((index) => (
        <TaskRow name={`task${index}`} top={index * 184} />
      ))}
      {[0, 1].map((index) => (
        <GiftRow name={`gift${index}`} top={(index + 3) * 184} />
      ))}
    </node>
    <TitleBar text=" " />
  </node>
);
