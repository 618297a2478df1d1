import { GoodsRow } from '@/items/kit';
import {
  Bar,
  ETapButtonGroup,
  ETileListView,
  ink,
  List,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Stamp,
  TabRow,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { EnemyWindow } from '../explore/enemyWindow';
import { LyShenYuanLog } from './lyShenYuanLog';

const WIDTH = 604;

/** An enemy that somebody couldn't beat, and what is left of it; or who has beaten it, and the spoils. */
const Request = () => (
  <Panel name="request" ground="rowPaper" width={592} height={196}>
    <EnemyWindow name="window" x={-228} width={112} height={172}>
      <node name="icon" width={112} height={149}>
        <Sprite />
      </node>
    </EnemyWindow>
    <Title
      name="eventName"
      x={-160}
      y={68}
      align="left"
      size={size.large}
      color={ink.darkTitle}
      shadow=""
      width={290}
      height={40}
    />
    <Text
      name="monsterName"
      x={284}
      y={68}
      align="right"
      size={size.small}
      color={ink.darkFaint}
      width={150}
      height={32}
    />
    <node name="fight">
      <Text name="finder" x={-160} y={28} align="left" size={size.small} color={ink.dark} width={250} height={32} />
      <Text
        name="findPlace"
        x={284}
        y={28}
        align="right"
        size={size.small}
        color={ink.darkFaint}
        width={180}
        height={32}
      />
      <Bar look="red" text="" width={260} x={-30} y={-14} />
      <Text name="time" x={-160} y={-58} align="left" size={size.small} color={ink.darkBad} width={270} height={32} />
      <TextButton name="btnFight" tid="ABYSS_HELP" small x={208} y={-44} width={156} height={60} />
    </node>
    <node name="won">
      <Text name="winner" x={-160} y={28} align="left" size={size.small} color={ink.darkGood} width={430} height={32} />
      <GoodsRow name="goods" x={-32} y={-40} width={256} cell={80} gap={8} />
      <TextButton name="btnClaim" tid="sameless_2" small x={208} y={-44} width={156} height={60} />
      <Stamp name="lbWin" tid="ABYSS_WON" x={208} y={-40} />
    </node>
  </Panel>
);

const Entry = () => (
  <Panel name="entry" ground="rowPaper" width={592} height={126}>
    <node x={-238} width={84} height={84}>
      <node name="noHead" width={72} height={72}>
        <Sprite frame="ui:icon-lantern-flame.ink" />
      </node>
      <node name="head" width={72} height={72}>
        <Sprite />
      </node>
      <node name="headFrame" width={92} height={92}>
        <Sprite />
      </node>
    </node>
    <Rich name="desc" x={-178} y={0} align="left" size={size.small} color={ink.dark} width={236} />
    <GoodsRow name="goods" x={174} width={214} cell={66} gap={8} />
  </Panel>
);

export default (
  <node name="lyShenYuanLog">
    <LyShenYuanLog
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      help={ref('help', ETileListView)}
      log={ref('log', ETileListView)}
    />
    <node name="content" width={620} height={880}>
      <TabRow top={0} left={8} right={8} tabWidth={196} />
      <Panel ground="inset" top={66} bottom={0} width={WIDTH}>
        <List name="help" top={6} bottom={64} width={592} gap={10} empty="ABYSS_NO_REQUESTS">
          <Request />
        </List>
        <List name="log" top={6} bottom={6} width={592} gap={10} empty="ABYSS_NO_LOG">
          <Entry />
        </List>
        <node name="foot" bottom={8} width={580} height={48}>
          <Text name="left" x={-280} align="left" size={size.small} color={ink.dark} width={460} height={36} />
          <SignButton name="btnInfo" sign="help" x={256} width={50} height={50} />
        </node>
      </Panel>
    </node>
  </node>
);
