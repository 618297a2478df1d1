import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { ProgressBar } from '@/engine/widgets/progressBar';
import { ink, size } from '@/ui/kit/ink';
import type { Place } from '@/ui/kit/place';
import { Text } from '@/ui/kit/text/text';
import { PfLoadingBar } from './pfLoadingBar';

const LENGTH = 560;

/** A thin gold progress bar with a spark at its end and a status text below. */
export const LoadingBar = ({ text = '', ...place }: Place & { text?: string }) => (
  <node name="loadingBar" width={LENGTH} height={90} {...place}>
    <PfLoadingBar
      loadBar1={ref('./track', ProgressBar)}
      loadBar2={ref('./track/sweep', ProgressBar)}
      txt={ref('./txt', Label)}
      tip={ref('./track/tip')}
    />
    <node name="track" width={LENGTH} height={12} y={26} anchorX={0} x={-LENGTH / 2}>
      <Sprite frame="ui:track" />
      <ProgressBar bar={ref('./fill')} totalLength={LENGTH} />
      <node name="fill" height={12} anchorX={0}>
        <Sprite frame="ui:bar-gold" />
      </node>
      <node name="sweep" width={LENGTH} height={12} anchorX={0} opacity={110}>
        <ProgressBar bar={ref('./gleam')} totalLength={LENGTH} />
        <node name="gleam" height={4} anchorX={0}>
          <Sprite frame="ui:white" color={ink.text} alpha={90} />
        </node>
      </node>
      <node name="tip">
        <node width={90} height={90} y={-18}>
          <Sprite frame="ui:glow-gold" />
        </node>
      </node>
    </node>
    <Text
      name="txt"
      text={text}
      size={size.small}
      color={ink.faint}
      y={-22}
      width={680}
      height={34}
      outline={2}
      outlineColor={ink.rim}
    />
  </node>
);
