import { Emblem, Enter, Glow, outlined, size, Sprite, Title } from '@/ui/kit';
import { LyCrossServerTip } from './lyCrossServerTip';

/** First the band slides in, then a fire flares up behind the emblem, and last the texts appear. */
export default (
  <node name="lyCrossServerTip">
    <LyCrossServerTip />
    <node name="band" width={760} height={420}>
      <Sprite frame="ui:tip-band" />
      <Enter from="right" delay={0.1} />
    </node>
    <node y={90}>
      <Enter from="pop" delay={0.25} />
      <Glow color="#ff9c4a" width={520} />
      <Emblem art="trial-arena" ring="blades" color="#ffb765" width={210} />
    </node>
    <node name="lines" y={-76}>
      <Enter delay={0.5} />
      <Title size={size.large} width={660} height={44} {...outlined} />
    </node>
  </node>
);
