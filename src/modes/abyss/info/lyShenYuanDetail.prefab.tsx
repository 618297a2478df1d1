import {
  Glow,
  ink,
  Layout,
  Mask,
  outlined,
  Panel,
  ref,
  Rich,
  ScrollFade,
  ScrollView,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { HEAD, LyShenYuanDetail } from './lyShenYuanDetail';

const WIDTH = 604;

export default (
  <node name="lyShenYuanDetail">
    <LyShenYuanDetail content={ref('content')} />
    <node name="content" width={620} height={900}>
      <Panel ground="inset" top={0} width={WIDTH} height={220}>
        <node name="place" width={592} height={208}>
          <Mask />
          <node y={-150} width={720} height={1440}>
            <Sprite frame="sprite/landscape/abyssFloor1" />
          </node>
          <Glow color="#8ff0e4" width={420} />
          <node y={0} width={592} height={130} opacity={150}>
            <Sprite frame="ui:white" color="#0a0f16" />
          </node>
          <Title name="date" y={30} size={size.large} width={560} height={44} {...outlined} />
          <Text name="time" y={-26} width={560} height={40} {...outlined} />
        </node>
      </Panel>
      <Text tid="ABYSS_SERVERS" top={232} size={size.small} bold color={ink.darkTitle} width={560} height={32} />
      <node name="servers" top={268} height={44}>
        <Layout spacingX={12} />
        <node name="server" width={270} height={44}>
          <Sprite frame="ui:row-paper" />
          <Text name="name" size={size.small} color={ink.dark} width={250} height={34} />
        </node>
      </node>
      <Panel ground="inset" top={HEAD} bottom={0} width={WIDTH}>
        <node name="rules" top={10} bottom={10} width={580}>
          <Mask />
          <ScrollView content={ref('./rule')} />
          <ScrollFade />
          <Rich
            name="rule"
            align="left"
            left={10}
            top={0}
            anchorY={1}
            size={size.small}
            lineHeight={36}
            color={ink.dark}
            width={560}
          />
        </node>
      </Panel>
    </node>
  </node>
);
