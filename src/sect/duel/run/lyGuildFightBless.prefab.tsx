import { full, ink, ref, Rich, size, Skeleton, Sprite } from '@/ui/kit';
import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { LyGuildFightBless } from './lyGuildFightBless';

export default (
  <node name="lyGuildFightBless" {...full}>
    <LyGuildFightBless content={ref('content')} light={ref('light', Skeleton)} />
    <EEffectAudioSource clip="audio/reward" />
    <node name="content" width={620} height={240}>
      <node name="light">
        <Skeleton path="spine/fx/banner.gold" />
      </node>
      <node width={600} height={170}>
        <Sprite frame="ui:ink-stroke-gold" />
      </node>
      <Rich name="tips" size={size.large} color={ink.onGold} x={-104} width={320} height={120} />
    </node>
  </node>
);
