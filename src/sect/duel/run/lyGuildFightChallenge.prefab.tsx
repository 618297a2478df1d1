import { PlayerFigure } from '@/player/head/playerFigure';
import { PfFightCapacity } from '@/ui/controls/labels/pfFightCapacity';
import {
  Backdrop,
  Bar,
  CheckButton,
  Enter,
  full,
  ink,
  Label,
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
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyGuildFightChallenge } from './lyGuildFightChallenge';

const FOOT = 236;

/** A member of the other sect who steps out of the gate. */
const Enemy = ({ index }: { index: number }) => (
  <node name={`enemy${index}`} x={(index - 1) * 232} width={224} height={430}>
    <Panel ground="soft" {...full} />
    <node name="empty" y={30} width={110} height={110}>
      <Sprite frame="ui:icon-temple-gate" color="#7f9a8c" alpha={120} />
    </node>
    <node name="body" {...full}>
      <PlayerFigure y={-74} scale={0.26} />
      <node name="btnDetail" y={60} width={200} height={230} />
      <node name="bubble" top={-14} width={208} height={62}>
        <Sprite frame="ui:tip" />
        <Text name="score" y={12} size={size.small} color={ink.gold} width={190} height={28} />
        <Text name="streak" y={-14} size={size.note} width={190} height={26} />
      </node>
      <node bottom={84} width={216} height={98}>
        <Sprite frame="ui:tip" alpha={190} />
      </node>
      <Note name="lv" bottom={118} width={210} height={28} {...outlined} />
      <Text name="ce" bottom={90} size={size.small} color={ink.gold} width={210} height={28} {...outlined} />
      <TextButton name="btnFight" tid="DUEL_FIGHT" small width={180} height={60} bottom={14} />
    </node>
    <Title name="name" bottom={144} size={size.body} width={216} height={34} {...outlined} />
  </node>
);

/** The other sect's gate, its defenders, and what is left of the player's team. */
export default (
  <node name="lyGuildFightChallenge" {...full}>
    <LyGuildFightChallenge capacity={ref('capacity', PfFightCapacity)} energyLoss={ref('energyLoss')} />
    <Backdrop scene="duelGate" />
    <node name="page" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <Motes color="#ffc79a" reach={340} />
      <Panel ground="soft" name="sect" top={8} width={696} height={110}>
        <node name="crest" left={18} width={82} height={82}>
          <Sprite />
        </node>
        <Title name="sectName" left={116} y={22} align="left" size={size.large} width={340} height={42} />
        <Note name="server" left={116} y={-22} align="left" width={340} height={32} />
        <Text name="members" right={22} align="right" size={size.small} width={210} height={36} />
      </Panel>
      <node name="enemies" top={150} width={700} height={430}>
        <Enter />
        {[0, 1, 2].map((index) => (
          <Enemy index={index} />
        ))}
      </node>
      <node name="mine" bottom={FOOT + 16} width={700} height={250}>
        <PlayerFigure x={-232} y={-118} scale={0.32} />
        <node name="streakBadge" x={-232} y={-96} width={190} height={46}>
          <Sprite frame="ui:ink-stroke-red" />
          <Text name="txt" size={size.small} bold width={170} height={34} />
        </node>
        <node name="powerMark" x={-92} y={88} width={34} height={34}>
          <Sprite frame="ui:icon-swords-emblem" />
        </node>
        <node name="capacity" x={-62} y={88}>
          <PfFightCapacity curFC={ref('./cur', Label)} addFC={ref('./add', Label)} subFC={ref('./sub', Label)} />
          <Text name="cur" align="left" bold color={ink.gold} />
          <Text name="add" align="left" size={size.small} color={ink.good} active={false} />
          <Text name="sub" align="left" size={size.small} color={ink.bad} active={false} />
        </node>
        <Note tid="DUEL_ENERGY" x={-106} y={34} align="left" width={90} height={30} />
        <Bar name="energy" look="gold" text="" x={146} y={34} width={330} />
        <Text name="energyLoss" x={146} y={62} size={size.small} color={ink.alarm} active={false} {...outlined} />
        <Note tid="DUEL_HEALTH" x={-106} y={-14} align="left" width={90} height={30} />
        <Bar name="health" look="jade" text="" x={146} y={-14} width={330} />
        <SignButton name="btnTip" sign="help" x={320} y={96} scale={0.8} />
        <node name="tipBubble" x={90} y={-70} width={470} height={70} active={false}>
          <Sprite frame="ui:tip" />
          <Text name="txt" size={size.note} width={440} height={56} />
        </node>
      </node>
      <Panel name="foot" bottom={12} width={696} height={FOOT - 12}>
        <CheckButton name="btnSkip" tid="DUEL_SKIP" top={22} width={400} height={48} />
        <TextButton name="btnSweep" tid="DUEL_SWEEP" metal="jade" bottom={34} width={320} height={84} />
      </Panel>
    </node>
    <TitleBar tid="DUEL_OPEN" />
  </node>
);
