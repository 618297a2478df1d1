import { EEffectAudioSource, EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import { Backdrop, Enter, Float, full, Glow, Motes, ref, Skeleton, Spin, Sprite, Title } from '@/ui/kit';
import { LyDFRecruitContinu } from './lyDFRecruitContinu';
import { Effect, SkipButton } from './revealPieces';

const Ring = ({ name, side, speed }: { name: string; side: number; speed: number }) => (
  <node>
    <Spin speed={speed} />
    <node name={name} width={side} height={side}>
      <Sprite frame="sprite/emblem/ring" />
    </node>
  </node>
);

export default (
  <node name="lyDFRecruitContinu" {...full}>
    <LyDFRecruitContinu
      sp1={ref('sp1', Skeleton)}
      sp2={ref('sp2', Skeleton)}
      skelPrepare={ref('skelPrepare', Skeleton)}
      skelBao={ref('skelBao', Skeleton)}
      skelTuo={ref('skelTuo')}
      qiuSkeleton={ref('qiuSkeleton', Skeleton)}
      screenSkeleton={ref('screenSkeleton', Skeleton)}
      effectSkeleton={ref('effectSkeleton', Skeleton)}
      dial={ref('operationPanel')}
      whitePlane={ref('whitePlane')}
      renWu={ref('renWu')}
      clickAudio={ref('clickAudio', EEffectAudioSource)}
      turnAudio={ref('turnAudio', EEffectAudioSource)}
    />
    <EEffectAudioSource clip="audio/recruit/open" />
    <node name="clickAudio">
      <EEffectAudioSource clip="audio/recruit/touch" playOnAwake={false} pipeIdx={EffectPipe.THREE} />
    </node>
    <node name="turnAudio">
      <EEffectAudioSource clip="audio/recruit/summon" playOnAwake={false} pipeIdx={EffectPipe.TWO} />
    </node>
    <Backdrop scene="summoningNight" />
    <node name="touch" {...full}>
      <Sprite frame="ui:white" color="#03060c" alpha={120} />
    </node>
    <Glow name="tint" width={1100} opacity={150} />
    <Motes reach={420} />
    <node name="dialPlane">
      <Effect name="skelPrepare" scale={1.05} />
      <node name="operationPanel" width={700} height={700} active={false}>
        <Enter from="pop" />
        <Ring name="panel1" side={690} speed={5} />
        <Ring name="panel2" side={590} speed={-8} />
        <Title tid="RECRUIT_TURN_DIAL" y={-450} width={640} height={60}>
          <Float reach={5} seconds={2} />
        </Title>
      </node>
      <Effect name="sp1" path="spine/dfRecruit/summons" active={false} />
      <Effect name="sp2" path="spine/fx/circle.gold" scale={1.4} active={false} />
      <Effect name="skelBao" path="spine/fx/burst.gold" scale={2} active={false} />
      <Effect name="skelTuo" path="spine/dfRecruit/trail" active={false} />
    </node>
    <node name="actionPlane" active={false}>
      <Effect name="screenSkeleton" y={220} scale={1.7} opacity={150} />
      <Effect name="qiuSkeleton" y={220} scale={1.2} />
      <Effect name="renWu" path="spine/liHui/nanzhu" animation="Relax" y={-640} scale={0.9} />
      <Effect name="effectSkeleton" />
    </node>
    <node name="whitePlane" {...full} opacity={0}>
      <Sprite frame="ui:white" color="#fff8e6" />
    </node>
    <SkipButton />
  </node>
);
