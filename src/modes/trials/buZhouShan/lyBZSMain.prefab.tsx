/*
 * Lays out the mountain screen: a scrolling list of rounds above a fixed panel with the chests,
 * the fight button and the formation button. LyBZSMain gets the list and the milestone bar as
 * references and finds the other nodes by name, so renaming a node here means changing the
 * matching key in its fill and part calls.
 */
import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { Figure } from '@/cards/kit';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import {
  Backdrop,
  Enter,
  ETileListView,
  full,
  Glow,
  IconButton,
  ink,
  List,
  Motes,
  Note,
  Panel,
  ref,
  RoundChest,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyBZSMain } from './lyBZSMain';

/**
 * The list's cell has two faces, and drawRound shows one of them: the ledge for a round, or
 * node_over for the summit. The ledge is narrower than the cell because drawRound shifts it 90 to
 * either side. Its half width of 170 then reaches 260, inside the cell's 360. Fight, finish and
 * lock are likewise switched by the state of the round.
 */
const Round = () => (
  <node name="itemP" width={720} height={310}>
    <node name="ledge" width={340} height={300}>
      <node name="rock" y={-80} width={340} height={150}>
        <Sprite frame="sprite/trials/isle" />
      </node>
      <Glow name="fight" y={40} width={380} />
      <Figure y={-30} scale={0.32} />
      <node name="finish" y={24} width={110} height={110}>
        <Sprite frame="ui:icon-flying-flag" />
      </node>
      <Panel name="plate" ground="row" y={-92} width={276} height={92}>
        <Title name="num1" x={-120} y={16} align="left" size={size.large} />
        <Text name="num2" x={96} y={16} align="right" size={size.small} />
        <Note name="num3" x={-120} y={-20} align="left" size={size.note} />
        <node name="lock" x={106} y={-20} width={28} height={28}>
          <Sprite frame="ui:sign-lock" />
        </node>
      </Panel>
    </node>
    <node name="node_over">
      <node y={30} width={220} height={220}>
        <Sprite frame="sprite/emblem/battlefield1" />
      </node>
      <Title tid="LYBZSMAIN_SUMMIT" y={-110} color={ink.text} />
    </node>
  </node>
);

/**
 * The list ends at 316 because the panel below takes 16 of margin and 300 of height; change these
 * together. The bar's width of 600 is also the scale on which drawChest places the chests, while
 * the chest's height above the bar is set here.
 */
export default (
  <node name="lyBZSMain" {...full}>
    <LyBZSMain sv={ref('list', ETileListView)} chests={ref('milestones', MilestoneBarView)} />
    <Backdrop scene="buzhou" />
    <List top={TITLE_BAR} bottom={316} width={720} gap={0} safe>
      <Round />
    </List>
    <Motes color="#ffffff" direction={-90} reach={420} y={200} />

    <node top={TITLE_BAR + 60} width={720} safe>
      <IconButton name="btnRanking" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-310} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={310} />
      <IconButton name="btnBattlePass" icon="ui:icon-rank-3" tid="TRIAL_PASS" x={310} y={-124} />
    </node>

    <Panel bottom={16} width={696} height={300} safe>
      <Enter />
      <Title name="roundL" x={-326} y={96} align="left" width={240} height={56} wrap={false} />
      <MilestoneBar x={-20} y={6} width={600}>
        <RoundChest scale={0.92} y={84} />
      </MilestoneBar>
      <IconButton name="btnReward" icon="ui:icon-locked-chest" tid="TRIAL_REWARDS" x={-240} y={-64} />
      <TextButton name="btnFight" tid="sameless_20" y={-78} width={250} height={92} />
      <BtnFormation x={240} y={-64} />
    </Panel>
    <TitleBar />
  </node>
);
