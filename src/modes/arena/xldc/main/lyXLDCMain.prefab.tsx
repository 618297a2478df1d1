/*
 * Lays out the ladder's main screen: the gorge with the opponents' stands and the player's figure,
 * and below it a panel with the standing, the chest bar, the rope count and a row of buttons.
 * `LyXLDCMain` sits on the root and reaches most nodes by name, so names such as `own`, `lamps`,
 * `free` and `btnTask` have to match the keys it fills; the chest bar comes to it as a reference.
 * The stands and `nobody` start inactive until the component has a list to show. It pairs
 * opponents with the children of `rivals` by index, so that node should hold nothing but stands,
 * in this order.
 */
import { PlayerFigure } from '@/player/head';
import {
  Backdrop,
  Chest,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { LyXLDCMain } from './lyXLDCMain';
import { RivalStand } from './rivalStand';

/**
 * The height kept free for the bottom panel, shared by both halves of the screen. The gorge ends
 * 396 above the lower edge; the panel starts at 8 and is 396 - 8 = 388 high, so its top meets the
 * gorge at 396. The panel's contents sit at fixed offsets, such as 164 and -110, and do not follow
 * a new value.
 */
const FOOTER = 396;

/** Where the opponents stand: left, in the middle and further away, and right. */
const STANDS = [[-242, 150], [0, 262], [242, 150]] as const; // prettier-ignore

const BUTTONS = [
  ['btnDefence', 'ui:icon-card-pick', 'LYXLDC_DEFENCE'],
  ['btnTask', 'ui:icon-checklist', 'LYXLDC_TASKS'],
  ['btnRank', 'ui:icon-podium', 'LYXLDC_4'],
  ['btnRecord', 'ui:icon-scroll-quill', 'LYXLDC_RECORDS'],
  ['btnShop', 'ui:icon-shop', 'TRIAL_SHOP'],
] as const;

/** Three rope bridges lead from the player across the gorge, one to each opponent. */
export default (
  <node name="lyXLDCMain" {...full}>
    <LyXLDCMain chests={ref('milestones', MilestoneBarView)} />
    <Backdrop scene="threeTeams" />
    <Motes y={120} color="#e8d0ff" />
    <node name="gorge" top={TITLE_BAR} bottom={FOOTER} left={0} right={0} safe>
      <node name="crossing" y={-240} width={720} height={620}>
        <Sprite frame="sprite/ladder/crossing" />
      </node>
      <node name="rivals">
        {STANDS.map(([x, y]) => (
          <RivalStand x={x} y={y - 86} active={false} />
        ))}
      </node>
      <Panel name="nobody" y={180} width={560} height={84} active={false}>
        <Text name="lb_tip" tid="LYXLDC_NOBODY" width={520} height={44} />
      </Panel>
      <node name="own" y={-330}>
        <Enter delay={0.1} />
        <PlayerFigure scale={0.26} />
      </node>
      <node name="lamps" x={-232} y={-276}>
        <node name="lamp" width={44} height={60}>
          <Sprite />
        </node>
      </node>
      <Text name="free" x={-232} y={-326} size={size.small} width={240} height={32} {...outlined} />
      <TextButton small metal="jade" name="btnRefresh" tid="LYXLDC_OTHERS" x={254} y={-300} width={150} />
    </node>

    <Panel bottom={8} width={704} height={FOOTER - 8} safe>
      <Enter delay={0.2} />
      <Text name="myRank" x={-334} y={164} align="left" bold width={170} height={40} {...outlined} />
      <Text name="myScore" x={-150} y={164} align="left" size={size.small} color={ink.gold} width={170} height={36} />
      <Text name="myPower" x={334} y={164} align="right" size={size.small} width={290} height={36} />
      <Note name="fought" x={-334} y={126} align="left" color={ink.text} width={330} height={30} />
      <Note name="countdown" x={334} y={126} align="right" color={ink.text} width={330} height={30} />
      <MilestoneBar y={66} x={-24} width={600}>
        <Chest />
      </MilestoneBar>
      <Note name="cost" x={-334} y={-36} align="left" width={400} height={30} />
      <node name="ropes" x={228} y={-36} width={220} height={56}>
        <node name="icon" x={-58} width={44} height={44}>
          <Sprite />
        </node>
        <Text name="num" x={-26} align="left" size={size.small} width={60} height={34} wrap={false} />
        <SignButton name="btnAdd" sign="plus" x={74} scale={0.84} />
      </node>
      {BUTTONS.map(([name, icon, tid], index) => (
        <IconButton name={name} icon={icon} tid={tid} x={132 * (index - 2)} y={-110} />
      ))}
    </Panel>
    <TitleBar />
  </node>
);
