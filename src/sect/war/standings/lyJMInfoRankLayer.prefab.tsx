import { GoodsRow } from '@/items/kit';
import {
  ETapButtonGroup,
  ETileListView,
  ink,
  List,
  Panel,
  type Place,
  ref,
  Rich,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyJMInfoRankLayer } from './lyJMInfoRankLayer';

const [NAME, SCORE, LAST] = [-196, 62, 204];

const StandingRow = ({ ground, ...place }: Place & { ground: 'rowPaper' | 'inset' }) => (
  <Panel ground={ground} name="place" width={584} height={92} {...place}>
    <node name="rankFrame" x={-248} width={58} height={58}>
      <Sprite />
    </node>
    <Text name="label_rank" x={-248} bold color={ink.darkTitle} width={72} height={40} />
    <Text name="label_name" x={NAME} align="left" bold width={190} height={40} wrap={false} />
    <Text name="label_lastBlood" x={SCORE} color={ink.dark} width={130} height={38} />
    <Text name="label_haveNum" x={LAST} color={ink.darkTitle} bold width={120} height={38} />
    <GoodsRow name="rewards" x={LAST} width={160} cell={48} gap={4} align="center" />
  </Panel>
);

export default (
  <node name="lyJMInfoRankLayer">
    <LyJMInfoRankLayer
      content={ref('content')}
      tabs={ref('content/tabs', ETapButtonGroup)}
      list={ref('content/list', ETileListView)}
    />
    <node name="content" width={600} height={920}>
      <TabRow top={0} left={8} right={8} />
      <Text name="title1" x={NAME + 60} top={72} size={size.small} color={ink.darkFaint} width={200} height={30} />
      <Text name="title2" x={SCORE} top={72} size={size.small} color={ink.darkFaint} width={130} height={30} />
      <Text name="title3" x={LAST} top={72} size={size.small} color={ink.darkFaint} width={130} height={30} />
      <List top={110} bottom={176} width={592} gap={5} empty="ZMWAR_NO_RANKS">
        <StandingRow ground="rowPaper" />
      </List>
      <Panel ground="inset" name="own" bottom={80} width={584} height={84}>
        <Rich name="nowRank" x={-270} align="left" color={ink.dark} width={270} />
        <Text name="label_lastBlood" x={SCORE} color={ink.dark} width={130} height={38} />
        <Text name="label_haveNum" x={LAST} color={ink.darkTitle} bold width={120} height={38} />
        <GoodsRow name="rewards" x={LAST - 40} width={230} cell={60} gap={4} align="center" />
      </Panel>
      <TextButton name="btnRewards" tid="sameless_39" small metal="jade" bottom={6} width={220} height={64} />
    </node>
  </node>
);
