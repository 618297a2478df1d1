import { Countdown, CountdownView, full, ref } from '@/ui/kit';
import { TemplateShop } from '../shopPanel/templateShop';
import { PfActivityCeremonyShop } from './pfActivityCeremonyShop';

export default (
  <node name="pfActivityCeremonyShop" {...full}>
    <PfActivityCeremonyShop timeL={ref('timeL', CountdownView)} />
    <TemplateShop keeper="spine/liHui/witch-face" greeting="CEREMONY_GREETING" />
    <Countdown name="timeL" right={84} top={124} />
  </node>
);
