import { PfPaiHangBang, PlayerPodium, RankList, ScoreRow } from '@/ranks/kit';
import { ETapButtonGroup, full, IconButton, ref, TabRow } from '@/ui/kit';
import { PfLLArenaNormalRank } from './pfLLArenaNormalRank';

export default (
  <node name="pfLLArenaNormalRank" {...full}>
    <PfLLArenaNormalRank panel={ref('pfPaiHangBang', PfPaiHangBang)} tabs={ref('tabs', ETapButtonGroup)} />
    <RankList
      top={82}
      bottom={12}
      podium={<PlayerPodium likes />}
      row={<ScoreRow likes="count" />}
      own={<ScoreRow own likes="count" />}
    />
    <TabRow top={4} left={24} right={200} tabWidth={180} />
    <IconButton name="btnReward" icon="ui:icon-trophy-cup" tid="BOSS_PRIZES" top={8} right={28} />
  </node>
);
