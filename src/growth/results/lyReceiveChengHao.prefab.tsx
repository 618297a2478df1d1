import { Emblem, Note, ref, ResultRibbon, TextButton } from '@/ui/kit';
import { PfChengHaoItem, TitleBadge } from '@/player/head';
import { LyReceiveChengHao } from './lyReceiveChengHao';

export default (
  <node name="lyReceiveChengHao">
    <LyReceiveChengHao titleIcon={ref('titleIcon', PfChengHaoItem)} btnNode={ref('btnNode')} />
    <Emblem y={60} width={400} />
    <TitleBadge name="titleIcon" y={60} width={460} />
    <ResultRibbon tid="LYRECEIVECHENGHAO_0" y={360} />
    <TextButton name="btnNode" tid="LYRECEIVECHENGHAO_1" y={-260} />
    <Note tid="LYALERT_0" y={-360} />
  </node>
);
