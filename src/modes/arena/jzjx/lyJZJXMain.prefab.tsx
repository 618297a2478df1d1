import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { PlayerFigure } from '@/player/head';
import {
  Backdrop,
  Countdown,
  CountdownView,
  EmptyNote,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  outlined,
  Panel,
  type Place,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyJZJXMain } from './lyJZJXMain';

/** The opponents stand on the stair, the highest one first. */
const STEPS = [
  [0, 340, 0.9],
  [-196, 150, 0.92],
  [196, 110, 0.92],
  [-190, -150, 1],
  [190, -190, 1],
] as const;

/** A step with a name chiselled into it. */
const Step = ({ delay, ...place }: Place & { delay: number }) => (
  <node name="step" width={290} height={290} {...place}>
    <Enter delay={delay} />
    <node name="figureArea" y={50} width={200} height={180} />
    <PlayerFigure y={-36} scale={0.21} />
    <node y={-84} width={290} height={112}>
      <Sprite frame="arena:step" />
    </node>
    <Text name="rank" x={-134} y={-64} align="left" size={size.small} bold color={ink.gold} width={86} height={30} />
    <Text name="lv" x={134} y={-64} align="right" size={size.note} width={180} height={28} wrap={false} />
    <Text name="userName" x={-134} y={-91} align="left" size={size.body} bold width={150} height={34} wrap={false} />
    <node x={-122} y={-119} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="power" x={-104} y={-119} align="left" size={size.small} width={110} height={30} wrap={false} />
    <TextButton small name="btnDuel" tid="LYMONSTERINFO_FIGHT" x={78} y={-107} width={118} scale={0.9} />
  </node>
);

export default (
  <node name="lyJZJXMain" {...full}>
    <LyJZJXMain countdown={ref('countdown', CountdownView)} steps={ref('steps')} />
    <Backdrop scene="ninthHeaven" />
    <Motes y={200} direction={-90} color="#f8f2d8" />
    <Panel ground="soft" top={TITLE_BAR + 4} width={704} height={52} safe>
      <Text name="myRank" x={-336} align="left" bold width={260} height={38} />
      <Countdown x={220} />
    </Panel>
    <node name="steps">
      {STEPS.map(([x, y, scale], index) => (
        <Step x={x} y={y} scale={scale} delay={0.08 * (STEPS.length - index)} />
      ))}
    </node>
    <EmptyNote name="nobody" tid="LYJZJXMAIN_8" active={false} />
    <Panel bottom={12} width={704} height={232} safe>
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-284} y={62} />
      <IconButton name="btnRank123" icon="ui:icon-laurel-crown" tid="LYJZJXMAIN_7" x={-170} y={62} />
      <IconButton name="btnRecord" icon="ui:icon-scroll-quill" tid="LYALTAROFCHALLENGE_10" x={-56} y={62} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={58} y={62} />
      <BtnFormation x={172} y={62} />
      <IconButton name="btnOthers" icon="ui:icon-cycle" tid="PFLLARENANORMALMAIN_26" x={286} y={62} />
      <Text name="tries" x={-330} y={-66} align="left" size={size.body} width={330} height={44} {...outlined} />
      <SignButton name="btnAdd" sign="plus" x={50} y={-66} />
      <TextButton name="btnSweep" tid="LYJZJXMAIN_6" x={212} y={-66} width={240} height={80} />
    </Panel>
    <TitleBar />
  </node>
);
