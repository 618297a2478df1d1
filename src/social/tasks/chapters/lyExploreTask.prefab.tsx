import { GoodsRow } from '@/items/kit';
import {
  ActivityHeader,
  Backdrop,
  Badge,
  EmptyNote,
  Float,
  full,
  ink,
  Panel,
  ref,
  ScrollView,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { ChapterRow } from './chapterRow';
import { LyExploreTask } from './lyExploreTask';

export default (
  <node name="lyExploreTask" {...full}>
    <LyExploreTask SV={ref('SV', ScrollView)} svItemP={ref('svItemP')} itemBox={ref('milestones', MilestoneBarView)} />
    <Backdrop scene="exploration" />
    <ActivityHeader tid="LYEXPLORETASK_0" art="exploration" color="#bfe6ff" top={TITLE_BAR} safe />
    <Panel top={TITLE_BAR + 316} width={672} height={150} safe>
      <Title name="exploreL" x={-270} y={16} width={100} height={52} />
      <Text tid="LYEXPLORETASK_2" size={size.note} color={ink.faint} x={-270} y={-28} width={108} height={28} />
      <MilestoneBar x={34} y={14} width={480}>
        <node name="rewardItemP" width={80} height={80}>
          <GoodsRow width={80} cell={76} align="center" />
          <Text name="num2" size={size.small} y={-60} />
          <Badge name="dot" top={-6} right={-6} />
        </node>
      </MilestoneBar>
    </Panel>
    <node name="SV" top={TITLE_BAR + 478} bottom={12} width={720} safe>
      <ScrollView />
      <ChapterRow />
    </node>
    <node name="btnDown" x={150} bottom={16} width={64} height={64} safe>
      <node width={56} height={56}>
        <Sprite frame="ui:round" />
        <Float reach={5} />
        <node width={32} height={32}>
          <Sprite frame="ui:sign-down" />
        </node>
      </node>
    </node>
    <EmptyNote tid="sameless_33" y={-260} />
    <TitleBar back="btnBack" />
  </node>
);
