import { full, IconButton, ref } from '@/ui/kit';
import { CardPodium, CardRow, PfPaiHangBang, RankList } from '../kit';
import { PfDFDaDaoShuYangCheng } from './pfDFDaDaoShu';

export default (
  <node name="pfDFDaDaoShuYangCheng" {...full}>
    <PfDFDaDaoShuYangCheng panel={ref('pfPaiHangBang', PfPaiHangBang)} />
    <RankList top={40} bottom={12} podium={<CardPodium />} row={<CardRow />} own={<CardRow own />} />
    <IconButton name="btnReward" icon="ui:icon-present" tid="LYSJRANKINGREWARD_2" top={8} right={32} />
  </node>
);
