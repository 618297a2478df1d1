import { ETapButtonGroup, full, IconButton, ref, TabRow } from '@/ui/kit';
import { PfPaiHangBang, PlayerPodium, RankList, ScoreRow } from '../kit';
import { PfDFDaDaoShu } from './pfDFDaDaoShu';

export default (
  <node name="pfDFDaDaoShu" {...full}>
    <PfDFDaDaoShu panel={ref('pfPaiHangBang', PfPaiHangBang)} tabs={ref('tabs', ETapButtonGroup)} />
    <RankList
      top={82}
      bottom={24}
      podium={<PlayerPodium likes />}
      row={<ScoreRow likes="count" />}
      own={<ScoreRow own likes="count" />}
    />
    <TabRow top={4} left={24} right={24} tabWidth={200} />
    <IconButton name="btnReward" icon="ui:icon-present" tid="LYSJRANKINGREWARD_2" top={8} right={32} />
  </node>
);
