import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { Figure } from '@/cards/kit';
import { SkillRow } from '@/cards/skills/skillRow';
import { PlayerHead, TitleBadge } from '@/player/head';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  IconButton,
  Motes,
  Note,
  outlined,
  Panel,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyAltarOfChallenge } from './lyAltarOfChallenge';

/** One of the levels by which a victory raises the guardian. */
const Step = ({ x }: { x: number }) => (
  <node name="step" x={x} width={156} height={60}>
    <node name="off" {...full}>
      <Sprite frame="ui:button-plain-small" />
    </node>
    <node name="mark" {...full}>
      <Sprite frame="ui:button-gold-small" />
    </node>
    <Text name="txt" size={size.small} bold width={140} height={44} />
  </node>
);

export default (
  <node name="lyAltarOfChallenge" {...full}>
    <LyAltarOfChallenge />
    <Backdrop scene="seats" />
    <Motes y={260} direction={-90} color="#eafcff" />
    <Glow y={220} width={620} color="#cfeef4" />
    <node y={30} width={380} height={168}>
      <Sprite frame="arena:seat" />
    </node>
    <Figure name="boss" y={58} scale={0.7} />
    <node top={TITLE_BAR + 12} width={720} height={90} safe>
      <Text name="seatLv" x={-338} y={10} align="left" size={size.small} width={186} height={32} {...outlined} />
      <IconButton name="btnRecord" icon="ui:icon-scroll-quill" tid="LYALTAROFCHALLENGE_10" x={300} y={-10} />
    </node>
    <SkillRow y={-70} scale={0.84} />
    <Panel bottom={16} width={696} height={454} safe>
      <Enter />
      <PlayerHead x={-284} y={158} scale={0.9} />
      <Note tid="LYALTAROFCHALLENGE_11" x={-220} y={180} align="left" width={200} height={30} />
      <Text name="holderName" x={-220} y={146} align="left" bold width={240} height={38} />
      <Text name="holderLv" x={326} y={146} align="right" size={size.small} width={230} height={34} />
      <Rich name="bonus" x={-326} y={88} align="left" size={size.small} width={652} />
      <Text name="rankLine" x={-326} y={44} align="left" size={size.small} width={520} height={34} />
      <TextButton small metal="jade" name="btnGo" tid="sameless_46" x={270} y={44} width={130} scale={0.86} />
      <Note tid="LYALTAROFCHALLENGE_8" y={5} width={640} height={30} />
      <node name="steps" y={-46}>
        {[-246, -82, 82, 246].map((x) => (
          <Step x={x} />
        ))}
      </node>
      <BtnFormation x={-268} y={-134} />
      <TextButton name="btnChallenge" tid="LYALTAROFCHALLENGE_9" y={-144} width={270} height={88} />
    </Panel>
    <TitleBar text=" " />
    <node top={0} width={300} height={TITLE_BAR} safe>
      <TitleBadge y={2} scale={1.4} />
    </node>
  </node>
);
