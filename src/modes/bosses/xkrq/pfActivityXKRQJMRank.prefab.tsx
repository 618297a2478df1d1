import { PfPaiHangBang, RankList, SectPodium, SectRow } from '@/ranks/kit';
import { ETapButtonGroup, full, ref, TabRow, TextButton } from '@/ui/kit';
import { PfActivityXKRQJMRank } from './pfActivityXKRQJMRank';

export default (
  <node name="pfActivityXKRQJMRank" {...full}>
    <PfActivityXKRQJMRank tabs={ref('tabs', ETapButtonGroup)} ranking={ref('pfPaiHangBang', PfPaiHangBang)} />
    <RankList top={72} bottom={12} podium={<SectPodium />} row={<SectRow />} own={<SectRow own />} />
    <TabRow top={12} left={24} right={300} tabWidth={180} />
    <TextButton name="btnRewards" small metal="jade" tid="BOSS_RANK_REWARDS" top={12} right={24} width={220} />
  </node>
);
