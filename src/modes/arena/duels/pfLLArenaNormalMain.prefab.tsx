import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { GoodsRow } from '@/items/kit';
import {
  Chest,
  EmptyNote,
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
} from '@/ui/kit';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { KeepFighting } from '../../trials/kit/pieces';
import { PfLLArenaNormalMain } from './pfLLArenaNormalMain';
import { RivalCard } from './rivalCard';

/** The sand with the opponents lies between the player's own line and the chests. */
const [HEADER, FOOTER] = [112, 352];

export default (
  <node name="pfLLArenaNormalMain" {...full}>
    <PfLLArenaNormalMain rivals={ref('rivals')} chests={ref('milestones', MilestoneBarView)} />
    <Motes y={200} color="#ffe0a0" />
    <Panel ground="soft" top={4} width={704} height={HEADER - 12}>
      <Note name="season" x={-338} y={24} align="left" width={330} height={30} color={ink.text} />
      <Note name="mode" x={338} y={24} align="right" width={200} height={30} color={ink.gold} />
      <Text name="rank" x={-338} y={-18} align="left" size={size.body} bold width={210} height={40} {...outlined} />
      <Text name="score" x={-110} y={-18} align="left" size={size.small} width={190} height={40} />
      <Text name="power" x={338} y={-18} align="right" size={size.small} width={230} height={40} />
    </Panel>

    <node name="sand" top={HEADER} bottom={FOOTER} left={0} right={0}>
      <node name="rivals" y={24} width={720}>
        <RivalCard />
      </node>
      <EmptyNote name="nobody" tid="PFLLARENANORMALMAIN_27" active={false} />
    </node>

    <Panel bottom={8} width={704} height={FOOTER - 16}>
      <Enter />
      <MilestoneBar y={112} x={-30} width={600}>
        <Chest />
      </MilestoneBar>
      <Text name="need" x={-330} y={-2} align="left" size={size.small} width={220} height={56} />
      <GoodsRow name="prize" x={36} y={-2} width={270} cell={68} align="center" />
      <TextButton small metal="jade" name="btnOthers" tid="PFLLARENANORMALMAIN_26" x={258} y={-2} width={164} />
      <BtnFormation x={-288} y={-92} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-176} y={-92} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={-64} y={-92} />
      <node name="letters" x={180} y={-82} width={320} height={52}>
        <Text name="tries" x={-156} align="left" size={size.small} width={190} height={44} />
        <node name="letterIcon" x={60} width={40} height={40}>
          <Sprite />
        </node>
        <Text name="letterNum" x={84} align="left" size={size.small} width={50} height={36} wrap={false} />
        <SignButton name="btnLetters" sign="plus" x={146} scale={0.8} />
      </node>
      <KeepFighting x={134} y={-130} tid="PFLLARENANORMALMAIN_28" storageKey="pfLLArenaNormalMain_toggle" />
    </Panel>
  </node>
);
