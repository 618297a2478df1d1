import { full, ink, Label, Note, ref, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { LyNewSystem } from './lyNewSystem';

/** The feature's name on an ink stroke, below its icon in a ring of light. */
export default (
  <node name="lyNewSystem" {...full}>
    <LyNewSystem
      icon={ref('kuang/iconNode/icon', Sprite)}
      systemName={ref('systemName', Label)}
      desc={ref('desc', Label)}
      spTitlle={ref('title', Skeleton)}
      spContent={ref('content', Skeleton)}
      spSparkle={ref('sparkle', Skeleton)}
      spriteAtlas="functions"
    />
    {/* Darkens the screen further, so that its captions don't show through the banner's. */}
    <node name="shade" {...full}>
      <Sprite frame="ui:white" color="#050a09" alpha={150} />
    </node>
    <node name="content" y={70}>
      <Skeleton path="spine/fx/aura.gold" />
    </node>
    <node name="title" y={330}>
      <Skeleton path="spine/fx/banner.gold" />
      <Title tid="LYNEWSYSTEM_0" size={size.title} />
    </node>
    <node name="band" y={-150} width={700} height={190} opacity={170}>
      <Sprite frame="ui:ink-stroke" color="#0a1210" />
    </node>
    <node name="kuang" y={90} width={220} height={220}>
      <node name="iconNode" width={220} height={220}>
        <Sprite frame="ui:ring-gold" />
        <node name="icon" width={150} height={150}>
          <Sprite />
        </node>
      </node>
    </node>
    <node name="sparkle" y={90}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
    <Title name="systemName" y={-115} size={size.title} />
    <Text name="desc" y={-180} width={600} color={ink.text} />
    <Note tid="LYNEWSYSTEM_1" y={-330} />
  </node>
);
