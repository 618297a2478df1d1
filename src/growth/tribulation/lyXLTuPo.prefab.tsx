import {
  Backdrop,
  Emblem,
  Enter,
  full,
  ItemCell,
  Layout,
  Panel,
  ref,
  Rich,
  Sprite,
  TextButton,
  TitleBar,
} from '@/ui/kit';
import { LyXLTuPo } from './lyXLTuPo';
import { StormSky } from './stormSky';

export default (
  <node name="lyXLTuPo" {...full}>
    <LyXLTuPo itemC={ref('itemC')} />
    <Backdrop scene="tribulation" />
    <StormSky y={420} speed={10} />
    <Emblem color="#b9a8ff" y={40} width={400}>
      <node name="spendOneIconS" width={200} height={200}>
        <Sprite />
      </node>
      <node name="itemC">
        <Layout spacingX={24} />
        <ItemCell />
      </node>
    </Emblem>
    <Panel bottom={120} width={672} height={250}>
      <Enter />
      <Rich name="desL" y={52} width={600} height={84} />
      <TextButton name="btnUpgrade" tid="LYDZXLMAIN_18" bottom={36} width={280} />
    </Panel>
    <TitleBar tid="sameless_129" back="btnBack" />
  </node>
);
