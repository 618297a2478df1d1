import { Figure } from '@/cards/kit';
import { GiftRow, GoodsRow, TaskRow } from '@/items/kit';
import {
  ChosenBackdrop,
  Countdown,
  CountdownView,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  MilestoneBar,
  MilestoneBarView,
  Motes,
  outlined,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  TabRow,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyNewSeverGift } from './lyNewSeverGift';

const HEADER = 440;
const ROW = 566;

/** Two weeks of steps lead up a mountain, first through its foothills and then above the clouds. */
export default (
  <node name="lyNewSeverGift" {...full}>
    <LyNewSeverGift
      scene={ref('scene', Sprite)}
      countdown={ref('countdown', CountdownView)}
      chests={ref('milestones', MilestoneBarView)}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
    />
    <ChosenBackdrop />
    <Motes color="#fff0c8" top={260} reach={330} />
    <node top={TITLE_BAR} width={720} height={HEADER} safe>
      <Glow x={-190} y={80} width={420} color="#fff0c8" />
      <node x={-190} y={-84}>
        <Enter from="pop" />
        <Figure name="art" scale={0.5} />
      </node>
      <node x={150} y={90}>
        <Enter from="right" />
        <node y={50} width={380} height={100} opacity={215}>
          <Sprite frame="ui:ink-stroke" />
        </node>
        <Title name="motto" size={size.large} y={54} width={320} height={66} />
        <Countdown y={-8} color={ink.gold} />
        <node name="weeks" y={-72} width={380} height={64}>
          {[-98, 98].map((x, index) => (
            <node name={`week${index}`} x={x} width={188} height={60}>
              <Sprite />
              <Text name="txt" bold size={size.small} width={164} height={40} />
              <node name="lock" right={6} top={-8} width={30} height={30}>
                <Sprite frame="ui:sign-lock" />
              </node>
            </node>
          ))}
        </node>
      </node>
      <Panel ground="soft" bottom={14} width={688} height={132}>
        <Title name="points" x={-284} y={16} size={size.heading} width={100} height={50} />
        <Text tid="LYNEWSEVERGIFT_POINTS" x={-284} y={-26} size={size.note} color={ink.faint} width={100} height={30} />
        <MilestoneBar x={36} y={-34} width={496}>
          <node name="chest" y={40} width={84} height={84}>
            <GoodsRow name="prize" width={76} cell={72} align="center" />
            <Text name="needed" y={-56} size={size.note} bold {...outlined} />
          </node>
        </MilestoneBar>
      </Panel>
    </node>
    <node name="days" left={14} top={TITLE_BAR + HEADER + 58} width={92} safe>
      <Enter from="left" />
      {[0, 1, 2, 3, 4, 5, 6].map((at) => (
        <node name="day" top={at * 88} width={80} height={80}>
          <Sprite />
          <Title name="num" size={size.large} width={64} height={50} shadow="#00000000" />
          <node name="lock" right={-2} bottom={0} width={28} height={28}>
            <Sprite frame="ui:sign-lock" />
          </node>
        </node>
      ))}
    </node>
    <Panel top={TITLE_BAR + HEADER + 58} bottom={16} left={112} right={12} safe>
      <Enter from="right" />
      <TabRow tabWidth={144} />
      <List top={12} bottom={12} left={14} right={14} empty="sameless_33">
        <node name="row" width={ROW} height={172}>
          <TaskRow width={ROW} />
          <SignButton name="btnReward" sign="help" top={-6} right={4} />
          <GiftRow width={ROW} />
          <Rich
            name="was"
            right={16}
            top={20}
            width={180}
            height={32}
            size={size.note}
            color={ink.faint}
            imageAtlas="items"
          />
        </node>
      </List>
    </Panel>
    <TitleBar />
  </node>
);
