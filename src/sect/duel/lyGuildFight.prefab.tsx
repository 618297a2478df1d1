import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import {
  Backdrop,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyGuildFight } from './lyGuildFight';

const LIGHT = '#ffc79a';
const LIGHTS = { azure: '#6fb0ea', cinnabar: '#ff7a5c' } as const;
const BRAZIERS = { azure: 'ui:icon-brasero.azure', cinnabar: 'ui:icon-brasero.cinnabar' } as const;

/** One of the two sects: its crest under a brazier that burns while there is fighting. */
const Side = ({ name, x, tone }: { name: string; x: number; tone: 'azure' | 'cinnabar' }) => (
  <node name={name} x={x} y={-20} width={220} height={320}>
    <node name="fire" y={146}>
      <Glow color={LIGHTS[tone]} width={230} />
      <node width={74} height={74}>
        <Sprite frame={BRAZIERS[tone]} />
      </node>
      <Motes color={LIGHTS[tone]} reach={46} y={30} />
    </node>
    <node y={20} width={200} height={200}>
      <Sprite frame="ui:glow" color={LIGHTS[tone]} blend="add" alpha={120} />
    </node>
    <node name="crest" y={20} width={136} height={136}>
      <Sprite />
    </node>
    <Title name="name" y={-84} size={size.large} width={230} height={44} />
  </node>
);

/** The gates of two sects. Their fires burn while the fights last. */
export default (
  <node name="lyGuildFight" {...full}>
    <LyGuildFight blade={ref('blade')} content={ref('content')} sword={ref('sword', Skeleton)} />
    <Backdrop scene="duelGate" />
    <node name="stage" top={TITLE_BAR} bottom={400} left={0} right={0} safe>
      <Motes color={LIGHT} reach={340} />
      <node name="blade" y={205}>
        <node name="sword" scale={0.9}>
          <Skeleton path="spine/fx/sword.gold" />
        </node>
      </node>
    </node>
    <node name="content" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <node name="sides" top={150} bottom={410} width={700}>
        <Side name="own" x={-168} tone="azure" />
        <Side name="rival" x={168} tone="cinnabar" />
      </node>
      <Panel ground="soft" name="times" top={8} width={696} height={112}>
        <Text name="openTime" y={36} size={size.small} width={660} height={32} />
        <Text name="servers" size={size.small} color={ink.faint} width={660} height={32} />
        <Text name="phase" y={-36} size={size.small} color={ink.gold} width={660} height={32} />
      </Panel>
      <IconButton name="btnLog" icon="ui:icon-war-pick" tid="DUEL_LOG" left={16} top={150} />
      <IconButton name="btnAchieve" icon="ui:icon-laurels" tid="DUEL_GOALS" left={16} top={276} />
      <IconButton name="btnGift" icon="ui:icon-present" tid="DUEL_GIFTS" left={16} top={402} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="DUEL_SCORE" right={16} top={150} />
      <IconButton name="btnReward" icon="ui:icon-trophy-cup" tid="DUEL_REWARDS" right={16} top={276} />
      <IconButton name="btnExchange" icon="ui:icon-laurel-crown" tid="DUEL_SHOP" right={16} top={402} />
      <Panel name="foot" bottom={12} width={696} height={376}>
        <Text name="myRank" top={18} x={-160} size={size.body} width={320} height={40} />
        <Text name="myScore" top={18} x={160} size={size.body} color={ink.gold} width={320} height={40} />
        <Note name="tip" top={64} width={650} height={36} />
        <node name="price" y={30} width={640} height={84}>
          <Rich name="free" y={20} size={size.body} width={420} height={40} />
          <Note name="recover" y={-20} width={420} height={32} />
          <node name="priceItem" right={40} width={72} height={72}>
            <Sprite frame="ui:round" />
            <node name="icon" width={50} height={50}>
              <Sprite />
            </node>
          </node>
        </node>
        <node name="rewardPhase" y={10} width={640} height={90}>
          <Title name="rewardTip" y={22} size={size.heading} width={640} height={46} />
          <Note name="rewardTime" y={-26} width={640} height={34} />
        </node>
        <node name="anim" bottom={92} scale={0.6}>
          <Skeleton path="spine/fx/flames.ember" animation="daiji" />
        </node>
        <TextButton name="btnMatch" bottom={32} width={320} height={92} />
        <BtnFormation left={40} bottom={58} />
        <IconButton name="btnExplain" icon="ui:icon-scroll-unfurled" tid="DUEL_RULES" right={40} bottom={58} />
      </Panel>
    </node>
    <TitleBar />
  </node>
);
