import { BlockInput, full, ref, Skeleton, Sprite } from '@/ui/kit';
import { LyXLDuJie } from './lyXLDuJie';
import { StormSky } from './stormSky';

/** The scene is laid out in screen units as it looks once `bg` has shrunk. */
const ZOOM = 1 / 0.615;

export default (
  <node name="lyXLDuJie" {...full}>
    <LyXLDuJie
      bg={ref('bg')}
      SK0={ref('SK0', Skeleton)}
      SK={ref('SK', Skeleton)}
      bg2S={ref('bg2', Sprite)}
      bg3S={ref('bg3', Sprite)}
    />
    <BlockInput />
    <node name="bg" width={1170}>
      <node scale={ZOOM}>
        <node width={900} height={1800}>
          <Sprite frame="sprite/landscape/tribulation" />
        </node>
        <node name="bg2" width={900} height={1800}>
          <Sprite frame="ui:white" color="#000000" alpha={0} />
        </node>
        <StormSky y={470} speed={50} />
        <node y={-400} scale={1.3}>
          <Skeleton path="spine/fx/ground.violet" />
        </node>
        <node name="SK0" y={-230} scale={1.15}>
          <Skeleton path="spine/fx/circle.gold" />
        </node>
        <node y={-410} scale={0.66}>
          <Skeleton path="spine/liHui/dazuo" />
        </node>
        <node name="SK" y={-170}>
          <Skeleton path="spine/growth/lightning" />
        </node>
      </node>
    </node>
    <node name="bg3" {...full}>
      <Sprite frame="ui:white" alpha={0} />
    </node>
  </node>
);
