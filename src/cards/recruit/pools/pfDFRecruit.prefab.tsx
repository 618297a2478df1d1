import { DrawPanel, DrawPanelView } from '@/items/kit';
import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import {
  Backdrop,
  BigCard,
  Countdown,
  CountdownView,
  Enter,
  Float,
  full,
  Glow,
  ink,
  Layout,
  outlined,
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
} from '@/ui/kit';
import { SKIP_SUMMONING } from '../reveal/recruitShow';
import { Effect, Picture } from '../reveal/revealPieces';
import { SUMMONING_LOOKS } from '../reveal/summoningLooks';
import { PfDFRecruit } from './pfDFRecruit';

const PoolCell = ({ index }: { index: number }) => (
  <Panel name={`pool${index}`} ground="row" width={216} height={140} x={228 * (index - 1)}>
    <node name="selected" {...full}>
      <Sprite frame="ui:row-on" />
      <Glow color={SUMMONING_LOOKS[index]!.color} width={230} height={190} y={20} />
    </node>
    <Picture name="icon" width={84} y={22} />
    <Title tid={`LYDFRECRUIT_${index}`} size={30} y={-42} width={196} height={40} />
  </Panel>
);

/** Three cards fanned out above the orb, the middle one in front. */
const Showcase = () => (
  <node y={164}>
    {[0, 2, 1].map((index) => (
      <node x={176 * (index - 1)} y={index === 1 ? 24 : -22} angle={12 * (1 - index)} scale={index === 1 ? 0.92 : 0.78}>
        <Float reach={6} seconds={3.4 + 0.5 * index} />
        <Glow width={420} height={520} />
        <BigCard name={`showcase${index}`} />
      </node>
    ))}
  </node>
);

const Energy = () => (
  <node x={272} y={-70}>
    <Effect name="spineEneger" path="spine/dfRecruit/potion" />
    <Picture name="btnFlask" frame="sprite/emblem/energyFlask" width={104} />
    <Panel ground="row" y={-70} width={140} height={34}>
      <Rich name="enegerNum" size={size.small} width={130} height={30} />
    </Panel>
    <TextButton name="tipEneger" tid="RECRUIT_ENERGY" metal="jade" small width={140} y={-120} />
  </node>
);

export default (
  <node name="pfDFRecruit" {...full}>
    <PfDFRecruit
      panel={ref('draw', DrawPanelView)}
      freeTime={ref('freeTime', CountdownView)}
      qiuSkeleton={ref('qiuSkeleton', Skeleton)}
      pools={ref('pools')}
    />
    <EEffectAudioSource clip="audio/recruit/open" />
    <node name="highScene" {...full} top={-TITLE_BAR} opacity={0}>
      <Backdrop scene="summoningHigh" />
    </node>
    <node name="stage" top={20} bottom={500} left={0} right={0}>
      <Enter from="pop" />
      <Effect path="spine/fx/ground.pale" y={-280} scale={0.9} opacity={170} />
      <Effect name="qiuSkeleton" y={-140} scale={0.85} />
      <Showcase />
      <Energy />
    </node>
    <node name="uiOpaCity" bottom={24} width={672} height={520} safe>
      <Enter delay={0.2} />
      <Picture frame="ui:shadow" y={226} width={860} height={170} />
      <Picture frame="ui:title-plate" y={246} width={680} height={64} />
      <node name="countNode" y={246} height={56}>
        <Layout spacingX={10} />
        <Text tid="RECRUIT_GUARANTEE_BEFORE" {...outlined} />
        <Text name="times" size={46} bold color={ink.gold} {...outlined} />
        <Text tid="RECRUIT_GUARANTEE_AFTER" {...outlined} />
      </node>
      <Text name="hint" tid="LYDFRECRUIT_5" y={240} size={24} color={ink.gold} width={660} height={36} {...outlined} />
      <Text name="about" y={198} size={size.small} width={660} height={32} {...outlined} />
      <node name="pools" y={94}>
        {[0, 1, 2].map((index) => (
          <PoolCell index={index} />
        ))}
      </node>
      <DrawPanel bottom={0} oneTid="RECRUIT_ONE" tenTid="RECRUIT_TEN" skipKey={SKIP_SUMMONING} />
      <Countdown name="freeTime" x={-160} y={-38} />
      <Rich name="recruitNum" x={160} y={-38} size={size.small} />
      <Effect name="spineFG" path="spine/fx/burst.gold" scale={0.7} active={false} />
    </node>
  </node>
);
