import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  full,
  IconButton,
  ink,
  Mask,
  Motes,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { KeepFighting } from '../kit/pieces';
import { StageReward } from '../stages/pfStageRewardItem';
import { LyLLClimbingTower } from './lyLLClimbingTower';
import { Tower, TowerView } from './towerView';

export default (
  <node name="lyLLClimbingTower" {...full}>
    <LyLLClimbingTower tower={ref('tower', TowerView)} />
    <Backdrop scene="tower" />
    <node name="towerSV" top={TITLE_BAR} bottom={24} left={0} right={0} safe>
      <Mask />
      <Tower y={98} />
    </node>
    <Motes color="#ffd890" />

    <node top={TITLE_BAR + 60} width={720} safe>
      <IconButton name="btnRanking" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-304} />
      <IconButton name="btnReward" icon="ui:icon-locked-chest" tid="TRIAL_REWARDS" x={-304} y={-124} />
      <IconButton name="btnBattlePass" icon="ui:icon-rank-3" tid="TRIAL_PASS" x={-304} y={-248} />
      <StageReward x={286} y={-28} />
    </node>

    <Panel bottom={16} width={696} height={270} safe>
      <Enter />
      <node name="reward" y={68}>
        <Note tid="LYLLCLIMBINGTOWER_FIRST" x={-326} y={20} align="left" color={ink.gold} />
        <Text name="power" x={-326} y={-18} align="left" size={size.small} width={200} height={32} />
        <GoodsRow name="box" x={-8} width={210} align="center" />
      </node>
      <Title name="img_over" tid="LYLLCLIMBINGTOWER_4" x={-100} y={68} width={440} height={60} />
      <IconButton name="btnDetail" icon="ui:icon-spyglass" tid="TRIAL_ENEMY" x={174} y={82} />
      <BtnFormation x={278} y={82} />
      <node name="sweeps" x={-240} y={-46}>
        <TextButton name="btn_sd" metal="jade" tid="LYLLZIYUANFUBTN_21" width={170} />
        <Note name="sdNumL" x={-20} y={-58} color={ink.text} />
        <SignButton name="btnBuy" sign="plus" x={60} y={-60} scale={0.7} />
      </node>
      <TextButton name="btnTZ" tid="sameless_20" y={-60} width={250} height={92} />
      <KeepFighting storageKey={LOCALSTORAGE_KEYS.LY_LL_CLIMBINGTOWER_TOGGLE} x={246} y={-60} />
    </Panel>
    <TitleBar />
  </node>
);
