import { CAMPTYPE } from '@/cards/cardTypes';
import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { Figure } from '@/cards/kit';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  outlined,
  Panel,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { KeepFighting } from '../kit/pieces';
import { StageReward } from '../stages/pfStageRewardItem';
import { SLMJCAMPTYPES } from '../trialTypes';
import { LySLMJMain } from './lySLMJMain';

const CampTab = ({ camp, index }: { camp: number; index: number }) => (
  <Panel name={`camp${index}`} ground="soft" x={174 * (index - 1.5)} width={166} height={140}>
    <Panel name="select" ground="rowOn" width={166} height={140} />
    <node name="icon" y={32} width={60} height={60}>
      <Sprite frame={`ui:camp-${CAMPTYPE[camp]!.toLowerCase()}`} />
    </node>
    <Text name="floor" y={-16} size={size.small} bold color={ink.gold} />
    <Note name="des" y={-46} size={size.note} />
  </Panel>
);

export default (
  <node name="lySLMJMain" {...full}>
    <LySLMJMain />
    <Backdrop />
    <node name="bgS" width={900} height={1800}>
      <Sprite />
    </node>
    <node top={TITLE_BAR + 240} bottom={386} safe>
      <Glow name="aura" width={760} />
      <Figure name="guardian" y={-230} scale={0.78} />
      <Glow name="changeSK" width={1100} opacity={0} />
      <Motes />
      <SignButton name="btnLeft" sign="left" x={-316} y={-40} />
      <SignButton name="btnRight" sign="right" x={316} y={-40} />
    </node>

    <node top={TITLE_BAR + 86} width={720} safe>
      {SLMJCAMPTYPES.map((camp, index) => (
        <CampTab camp={camp} index={index} />
      ))}
      <Title name="slTxtS" y={-120} size={size.title} width={420} height={72} />
      <StageReward x={282} y={-160} />
    </node>

    <Panel bottom={16} width={696} height={370} safe>
      <Enter />
      <node name="buff" y={144}>
        <Title name="buffCampIcon" x={-326} align="left" size={size.body} width={210} height={40} wrap={false} />
        <Rich name="skillDesc" x={326} align="right" size={size.small} />
      </node>
      <Title name="lbFloor" x={-326} y={68} align="left" width={180} height={52} wrap={false} />
      <Text name="lbPower" x={-326} y={20} align="left" size={size.small} width={180} height={32} />
      <GoodsRow name="panelReward" y={48} width={264} cell={80} align="center" />
      <IconButton name="btnDetail" icon="ui:icon-spyglass" tid="TRIAL_ENEMY" x={182} y={60} />
      <BtnFormation x={282} y={60} />
      <Rich name="leftTime" x={-236} y={-98} size={size.small} width={190} {...outlined} />
      <TextButton name="btnTZ" tid="sameless_20" y={-98} width={250} height={92} />
      <node name="boss" x={-96} y={-98} width={42} height={42}>
        <Sprite frame="ui:icon-crowned-skull.cinnabar" />
      </node>
      <TextButton name="btnMax" metal="off" tid="TRIAL_CLEARED" y={-98} width={250} height={92} />
      <KeepFighting storageKey={LOCALSTORAGE_KEYS.LY_LL_SLMJMAIN_TOGGLE} x={246} y={-98} />
    </Panel>
    <TitleBar />
  </node>
);
