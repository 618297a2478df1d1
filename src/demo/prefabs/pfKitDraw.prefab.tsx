import { CostButton, DrawPanel } from '@/items/kit';
import { AttrList, Backdrop, Emblem, Enter, full, Panel, TitleBar } from '@/ui/kit';
import { DrawSamples } from './kitSamples';

/** An upgrade and a draw, below an emblem in a scene of its own. */
export default (
  <node name="pfKitDraw" {...full}>
    <DrawSamples />
    <Backdrop scene="sampleCave" />
    <Emblem art="sampleCauldron" color="#8ff0c0" width={400} y={290}>
      <Enter from="pop" />
    </Emblem>
    <Panel bottom={296} width={672} height={430}>
      <Enter />
      <AttrList top={24} width={624} showsGain />
      <CostButton tid="sameless_53" cells bottom={22} />
    </Panel>
    <DrawPanel bottom={24} skipKey="pfKitDraw" />
    <TitleBar text=" " />
  </node>
);
