/*
 * Lays out the full-screen ranking as a row of tabs above the list, and hands the tab group and
 * the ranking panel to the component by ref.
 */
import { PfPaiHangBang, RankList } from '@/ranks/kit';
import { Backdrop, ETapButtonGroup, full, ref, TabRow, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyShenYuanRank } from './lyShenYuanRank';

export default (
  <node name="lyShenYuanRank" {...full}>
    <LyShenYuanRank tabs={ref('tabs', ETapButtonGroup)} panel={ref('pfPaiHangBang', PfPaiHangBang)} />
    <Backdrop scene="abyss" />
    <node name="body" top={TITLE_BAR} bottom={16} left={24} right={24} safe>
      <TabRow top={8} tabWidth={164} />
      <RankList top={98} />
    </node>
    <TitleBar />
  </node>
);
