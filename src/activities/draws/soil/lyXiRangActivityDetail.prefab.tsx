import { Heading, ink, ItemCell, Layout, Panel, ref, Rich, size, Text } from '@/ui/kit';
import { LyXiRangActivityDetail } from './lyXiRangActivityDetail';

export default (
  <node name="lyXiRangActivityDetail">
    <LyXiRangActivityDetail content={ref('content')} />
    <node name="content" width={600} height={800}>
      <Heading tid="SOIL_FEATURED" top={0} />
      <node name="featured" top={64} height={150}>
        <Layout spacingX={85} />
        <node name="prize" width={104} height={150}>
          <ItemCell y={20} />
          <Text name="name" y={-58} size={size.small} bold width={180} height={34} />
        </node>
      </node>
      <Panel ground="inset" top={228} width={600} height={286}>
        <Rich
          name="lb_content"
          size={size.small}
          color={ink.dark}
          align="left"
          left={20}
          top={14}
          width={560}
          height={258}
        />
      </Panel>
      <node name="rates" top={530} width={560} height={200}>
        <Layout type="column" spacingY={4} />
        <node name="node_percent" width={520} height={44}>
          <Text name="lb_title" align="left" left={10} bold width={360} height={40} />
          <Text name="lb_percent" align="right" right={10} bold width={130} height={40} />
        </node>
      </node>
      <Text name="lb_time" bottom={8} size={size.small} color={ink.dark} width={560} height={32} />
    </node>
  </node>
);
