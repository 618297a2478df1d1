import { ink, Panel, ref, Text } from '@/ui/kit';
import { LyGuildFightStateDetail } from './lyGuildFightStateDetail';

export default (
  <node name="lyGuildFightStateDetail">
    <LyGuildFightStateDetail content={ref('content')} />
    <node name="content" width={560} height={310}>
      {[0, 1, 2, 3].map((index) => (
        <Panel ground="rowPaper" name={`line${index}`} top={10 + 74 * index} width={500} height={66}>
          <Text name="name" left={28} align="left" color={ink.dark} width={280} height={40} />
          <Text name="value" right={28} align="right" bold color={ink.darkGood} width={150} height={40} />
        </Panel>
      ))}
    </node>
  </node>
);
