import { Emblem, Heading, Note, ref, TextButton } from '@/ui/kit';
import { PfChengHaoItem, TitleBadge } from '@/player/head';
import { LyReceiveChengHao } from './lyReceiveChengHao';

export default (
  <node name="lyReceiveChengHao">
    <LyReceiveChengHao titleIcon={ref('titleIcon', PfChengHaoItem)} btnNode={ref('btnNode')} />
    <Emblem y={60} width={400} />
    <TitleBadge name="titleIcon" y={60} width={460} />
    <Heading tid="LYRECEIVECHENGHAO_0" y={380} scale={1.4} />
    <TextButton name="btnNode" tid="LYRECEIVECHENGHAO_1" y={-260} />
    <Note tid="LYALERT_0" y={-360} />
  </node>
);
