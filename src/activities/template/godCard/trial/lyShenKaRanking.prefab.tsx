import { PfPaiHangBang, RankList } from '@/ranks/kit';
import { Backdrop, ETapButtonGroup, full, ref, TabRow, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyShenKaRanking } from './lyShenKaRanking';

export default (
  <node name="lyShenKaRanking" {...full}>
    <LyShenKaRanking tabs={ref('tabs', ETapButtonGroup)} panel={ref('pfPaiHangBang', PfPaiHangBang)} />
    <Backdrop scene="godCard2" />
    <node name="body" top={TITLE_BAR} bottom={16} left={24} right={24} safe>
      <TabRow top={8} tabWidth={220} />
      <RankList top={76} />
    </node>
    <TitleBar />
  </node>
);
