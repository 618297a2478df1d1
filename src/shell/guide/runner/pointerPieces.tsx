import { full, ink, Label, ref, Rich, RichText, size, Sprite, Text } from '@/ui/kit';
import { GuidePointer } from './guidePointer';
import { Spotlight } from './spotlight';

/** The guide's pointing hand: the child "pointer" with its `GuidePointer`. */
export const Pointer = () => (
  <node name="pointer" {...full}>
    <GuidePointer
      finger={ref('./finger')}
      hand={ref('./finger/hand')}
      ring={ref('./finger/ring')}
      fingerTip={ref('./finger/tip')}
      fingerTxt={ref('./finger/tip/tRi', RichText)}
      portrait={ref('./finger/tip/portrait')}
      tipLiHui={ref('./finger/tip/portrait/tipNpc', Sprite)}
      tipName={ref('./finger/tip/portrait/tName', Label)}
      btnNode={ref('./btnNode')}
      btnNodeInput={ref('./btnNodeInput')}
      mask={ref('./mask', Spotlight)}
    />
    <node name="mask">
      <Spotlight alpha={120} />
    </node>
    <node name="btnNodeInput" {...full} />
    <node name="btnNode" />
    <node name="finger">
      <node name="ring">
        <Sprite frame="ui:select-frame" />
      </node>
      <node name="hand">
        {/* The fingertip is on the hand's own place. */}
        <node>
          <node name="picture" x={18} y={-64} width={120} height={136}>
            <Sprite frame="ui:guide-hand" />
          </node>
        </node>
      </node>
      <node name="tip" width={600} height={132}>
        <Sprite frame="ui:dialog-paper" />
        <Rich name="tRi" width={420} size={size.body} lineHeight={40} color="#644e3d" />
        <node name="portrait" left={22} width={104} height={104}>
          <node name="tipNpc" y={12} width={88} height={88}>
            <Sprite />
          </node>
          <Text name="tName" y={-44} width={112} height={30} size={size.small} bold color={ink.darkTitle} />
        </node>
      </node>
    </node>
  </node>
);
