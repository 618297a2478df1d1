import { Backdrop, Enter, full, Glow, Motes, Panel, ref, Sprite, TITLE_BAR, TitleBar } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { LyIPLinkShop } from './lyIPLinkShop';

/** Paper and ink for invitations, sold beside the gate. */
export default (
  <node name="lyIPLinkShop" {...full}>
    <LyIPLinkShop packs={ref('packs', PacksView)} />
    <Backdrop scene="arrivedGuests" />
    <Motes color="#fff0d8" reach={340} />
    <node top={TITLE_BAR + 10} width={260} height={260} safe>
      <Enter from="pop" />
      <Glow color="#a8f0e0" width={520} />
      <Sprite frame="crossover:letter" />
    </node>
    <Panel top={TITLE_BAR + 250} bottom={20} width={688} safe>
      <Enter delay={0.1} />
      <Packs top={14} bottom={14} />
    </Panel>
    <TitleBar />
  </node>
);
