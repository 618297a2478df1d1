import { CountdownView, full, Panel, ref } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { Dressed } from './dressed';
import { PAGE_HEAD, PageHead } from './pageHead';
import { PfActivityCeremonyGiftShop } from './pfActivityCeremonyGiftShop';

export default (
  <node name="pfActivityCeremonyGiftShop" {...full}>
    <PfActivityCeremonyGiftShop timeL={ref('timeL', CountdownView)} packs={ref('packs', PacksView)} />
    <PageHead>
      <Dressed bottom={-236} scale={0.5} />
    </PageHead>
    <Panel top={PAGE_HEAD} bottom={14} left={16} right={16}>
      <Packs top={14} bottom={14} />
    </Panel>
  </node>
);
