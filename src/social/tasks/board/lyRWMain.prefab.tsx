import { GoodsRow, TaskRow } from '@/items/kit';
import { PfLayerOther } from '@/ui/frame/dialogs/pfLayerOther';
import {
  Backdrop,
  Countdown,
  CountdownView,
  Emblem,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  ink,
  List,
  Note,
  outlined,
  Panel,
  ref,
  RoundChest,
  size,
  TabRow,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyRWMain } from './lyRWMain';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';

const HEADER = 280;

/** The active value, the time until the reset and the chests of the daily and weekly tabs. */
const ChestStrip = () => (
  <node name="strip" {...full}>
    <Emblem x={-262} y={-4} width={156}>
      <Title name="activeValue" size={size.title} y={14} width={110} height={64} />
      <Note tid="LYRWMAIN_1" size={size.note} color={ink.text} y={-30} width={100} height={28} />
    </Emblem>
    <Countdown x={-160} y={98} anchorX={0} color={ink.gold} />
    <GoodsRow name="preview" x={306} y={98} width={76} cell={72} align="center" />
    <MilestoneBar x={56} y={-76} width={456}>
      <RoundChest scale={0.92} y={82} />
    </MilestoneBar>
  </node>
);

const Honours = () => (
  <node name="honours" {...full}>
    <Emblem art="achievements" x={-220} width={220} />
    <Title tid="LYRWMAIN_2" align="left" size={size.name} x={-80} y={36} width={410} height={60} />
    <Text name="earned" align="left" x={-80} y={-24} width={410} height={40} {...outlined} />
  </node>
);

/** The task screen: a header that depends on the tab, above a list of tasks. */
export default (
  <node name="lyRWMain" {...full}>
    <LyRWMain
      titleBar={ref('titleBar', PfLayerOther)}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
      chests={ref('milestones', MilestoneBarView)}
      countdown={ref('countdown', CountdownView)}
    />
    <Backdrop scene="tasks" />
    <node top={TITLE_BAR} width={720} height={HEADER} safe>
      <Enter from="pop" />
      <ChestStrip />
      <Honours />
    </node>
    <Panel top={TITLE_BAR + HEADER + 60} bottom={24} width={696} safe>
      <TabRow tabWidth={152} right={210} />
      <TextButton small name="btnClaimAll" tid="GETALL" top={-62} right={4} width={190} />
      <List top={14} bottom={14} left={12} right={12} empty="sameless_33">
        <node name="row" width={672} height={172}>
          <TaskRow capped={false} />
          <Text name="activity" align="right" size={size.small} color={ink.gold} top={14} right={24} height={32} />
        </node>
      </List>
    </Panel>
    <TitleBar />
  </node>
);
