import { EEffectAudioSource, EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import { Backdrop, Float, full, Glow, ink, Layout, Motes, Note, ref, Spin, Sprite, Text, Title } from '@/ui/kit';
import { Figure, FigureView } from '../../kit';
import { LyDFRecruitLiHui } from './lyDFRecruitLiHui';
import { Effect, Picture, SkipButton } from './revealPieces';

const Banner = () => (
  <node name="newHeroTip">
    <Picture frame="ui:shadow" width={900} height={330} />
    <Title name="heroName" size={84} y={34} width={640} height={104} />
    <Text name="heroTitle" size={28} y={-38} width={600} height={38} />
    <node name="starParent" y={-100} height={60}>
      <Layout spacingX={6} />
      {Array.from({ length: 5 }, () => (
        <node name="star" width={60} height={60}>
          <Effect name="light" path="spine/fx/burst.gold" scale={0.26} active={false} />
          <Picture name="icon" width={60} />
        </node>
      ))}
    </node>
  </node>
);

const Skills = () => (
  <node name="skillNodes">
    <Picture frame="ui:shadow" width={1000} height={380} />
    <node y={76} height={52}>
      <Layout spacingX={12} />
      <Picture name="cardCapm" width={52} />
      <Picture name="sCareer" width={46} />
      <Text name="type2" size={26} />
    </node>
    <node name="skillParetn" y={-24} height={104}>
      <Layout spacingX={28} />
      {Array.from({ length: 4 }, () => (
        <node name="skill" width={104} height={104}>
          <Sprite frame="ui:round" />
          <Picture name="icon" width={88} />
        </node>
      ))}
    </node>
  </node>
);

export default (
  <node name="lyDFRecruitLiHui" {...full}>
    <LyDFRecruitLiHui
      liHui={ref('liHui', FigureView)}
      starParent={ref('starParent')}
      fanfare={ref('fanfare', EEffectAudioSource)}
    />
    <node name="fanfare">
      <EEffectAudioSource clip="audio/recruit/rare" playOnAwake={false} pipeIdx={EffectPipe.TWO} />
    </node>
    <Backdrop scene="summoningNight" />
    <node name="bgNode" {...full} />
    <Glow name="campEffect" width={1500} y={20} />
    <node name="rays" width={1700} height={1700} y={20} opacity={130}>
      <Sprite frame="ui:rays" blend="add" />
      <Spin speed={-5} />
    </node>
    <Effect path="spine/fx/ground.gold" y={-370} scale={1.4} />
    <node y={-380}>
      <node name="art">
        <Figure name="liHui" scale={0.92} />
      </node>
    </node>
    <Motes reach={400} />
    <Effect name="arrival" path="spine/fx/burst.gold" scale={3.4} />
    <node top={130} height={120} safe>
      <Banner />
    </node>
    <node x={-230} y={256} angle={8}>
      <node name="newHeroTip2" width={250} height={84}>
        <Sprite frame="ui:ink-stroke-red" />
        <Title tid="RECRUIT_FIRST" size={32} color={ink.text} width={190} height={44} />
      </node>
    </node>
    <node bottom={110} height={120} safe>
      <Skills />
    </node>
    <node bottom={24} height={40} safe>
      <Note name="tapOn" tid="RECRUIT_TAP_ON">
        <Float reach={3} seconds={2} />
      </Note>
    </node>
    <node name="flash" {...full} opacity={0}>
      <Sprite frame="ui:white" color="#fff8e6" />
    </node>
    <SkipButton />
  </node>
);
