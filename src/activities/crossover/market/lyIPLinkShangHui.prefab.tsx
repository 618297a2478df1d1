import { Backdrop, Countdown, CountdownView, full, Motes, ref, TITLE_BAR, TitleBar } from '@/ui/kit';
import { TemplateShop } from '../../template/shopPanel/templateShop';
import { LyIPLinkShangHui } from './lyIPLinkShangHui';

/** A mermaid's stall on the water between the clouds. */
export default (
  <node name="lyIPLinkShangHui" {...full}>
    <LyIPLinkShangHui countdown={ref('countdown', CountdownView)} />
    <Backdrop scene="guestMarket" />
    <Motes color="#d8fff8" reach={340} />
    <node top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <TemplateShop keeper="spine/liHui/mermaid" greeting="IPLINK_MERMAID" color="#9adfe0" />
      <Countdown right={84} top={124} />
    </node>
    <TitleBar />
  </node>
);
