import { Emblem, Enter, full, Motes, ref, Sprite } from '@/ui/kit';
import { PanelHolder, ResultBanner, ResultScene, SideButtons } from '../resultBanner';
import { LyFightFailure } from './lyFightFailure';

/** The verdict over a broken sword in the snow, and the mode's panel below. */
export default (
  <node name="lyFightFailure" {...full}>
    <LyFightFailure bottomNode={ref('bottomNode')} />
    <ResultScene scene="defeat" />
    <node name="bg_btm" left={0} right={0} bottom={0} height={1100}>
      <Sprite frame="sprite/result/veil" />
    </node>
    <Motes color="#dfeaf6" reach={420} direction={-90} y={380} />
    <Emblem art="defeat" color="#7f9ec4" width={240} y={290}>
      <Enter from="above" delay={0.2} />
    </Emblem>
    <ResultBanner tid="LYFIGHTFAILURE_TITLE" isWin={false} y={510} />
    <SideButtons y={290} />
    <PanelHolder />
  </node>
);
