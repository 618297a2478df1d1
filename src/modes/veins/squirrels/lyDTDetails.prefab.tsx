import {
  Bar,
  EmptyNote,
  ETileListView,
  ink,
  Layout,
  List,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyDTDetails } from './lyDTDetails';
import { DTStatus } from './pfDTStatus';

const BAR = 548;

/** The player's squirrels: how many, how tired, and where they are. */
export default (
  <node name="lyDTDetails">
    <LyDTDetails content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={800}>
      <Panel ground="inset" top={0} width={600} height={132}>
        <node x={-240} width={100} height={100}>
          <Sprite frame="veins:squirrel" />
        </node>
        <Text name="owned" x={-176} y={28} align="left" bold color={ink.dark} width={200} height={36} />
        <Text name="free" x={-176} y={-18} align="left" size={size.small} color={ink.darkGood} width={200} height={32} />
        <node name="price" x={164} y={34} height={40}>
          <Layout spacingX={6} />
          <node name="coin" width={40} height={40}>
            <Sprite />
          </node>
          <Rich name="num" size={size.small} color="#6b4a1c" />
        </node>
        <TextButton name="btnBuy" small tid="DONGTIAN_22" x={164} y={-24} width={190} />
      </Panel>
      <Text tid="DONGTIAN_4" top={146} x={-BAR / 2} align="left" size={size.small} color={ink.dark} width={200} height={32} />
      <Text name="tired" top={146} x={BAR / 2} align="right" size={size.small} color={ink.dark} width={200} height={32} />
      <Bar name="freshness" look="gold" top={184} width={BAR} />
      <node name="stages" top={206} width={BAR} height={56}>
        {[1, 2, 3, 4].map((stage) => (
          <node name={`stage${stage}`} width={130} height={56}>
            <Text name="stageName" y={12} size={size.note} color={ink.dark} width={130} height={28} />
            <Text name="value" y={-14} size={size.note} color={ink.darkFaint} width={130} height={28} />
          </node>
        ))}
      </node>
      <List width={604} top={276} bottom={8} gap={8}>
        <DTStatus />
      </List>
      <node name="idle" top={276} bottom={8} width={600} active={false}>
        <EmptyNote name="note" tid="DONGTIAN_23" icon="veins:squirrel" />
      </node>
    </node>
  </node>
); // prettier-ignore
