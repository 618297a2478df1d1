import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { Glow, ItemCell, Layout, Motes, Note, outlined, ref, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { LyShenYuanReward } from './lyShenYuanReward';

/** The team's light, and below it what it has found or what it is called. A tap beside it closes it. */
export default (
  <node name="lyShenYuanReward">
    <LyShenYuanReward content={ref('content')} light={ref('content/light', Skeleton)} />
    <EEffectAudioSource clip="audio/compass/open" />
    <node name="content" width={720} height={640}>
      <Glow color="#8ff0e4" width={760} y={90} />
      <node name="light" y={80} scale={1.2}>
        <Skeleton path="spine/fx/circle.jade" />
      </node>
      <node width={230} height={326} y={120}>
        <Sprite frame="sprite/abyss/lantern" />
      </node>
      <Motes color="#b8fff0" reach={300} y={80} />
      <node width={700} height={120} y={-92}>
        <Sprite frame="ui:ink-stroke" />
      </node>
      <Title name="headline" y={-90} size={size.title} width={560} height={72} />
      <Text name="tips" y={-180} size={size.small} width={660} height={36} {...outlined} />
      <node name="panel" y={-276}>
        <Layout spacingX={26} />
        <node name="prize" width={110} height={150}>
          <ItemCell width={104} y={12} />
          <Note name="name" y={-62} size={size.note} width={190} height={28} />
        </node>
      </node>
      <node name="team" y={-196}>
        <Title name="name" y={10} size={size.heading} width={620} height={48} />
        <Note name="id" y={-36} width={400} height={32} />
      </node>
    </node>
  </node>
);
