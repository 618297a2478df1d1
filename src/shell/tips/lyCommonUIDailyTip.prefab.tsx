import { ETilePanel, full, ink, ref, size, Sprite, Text } from '@/ui/kit';
import { TilePanelDir } from '@/ui/controls/tile/eTilePanel';
import { Spin } from '@/ui/kit/scenery/motion';
import { LyCommonUIDailyTip } from './lyCommonUIDailyTip';

export default (
  <node name="lyCommonUIDailyTip" {...full}>
    <LyCommonUIDailyTip clickMask={ref('clickMask')} layer={ref('layer', ETilePanel)} itemP={ref('itemP')} />
    <node name="clickMask" {...full} active={false}>
      <Sprite frame="ui:white" color="#050a09" alpha={150} />
    </node>
    <node name="layer" top={148} right={14} width={360} height={500} anchorX={1} anchorY={1} safe>
      <ETilePanel grid={1} align={TilePanelDir.Vertical} spacing={{ x: 0, y: 8 }} autoSize />
    </node>
    <node name="itemP" width={360} height={84} active={false}>
      {/* The rows are translucent and would let the buttons beneath show through. */}
      <Sprite frame="ui:tip" />
      <node name="ground" {...full}>
        <Sprite frame="ui:row" />
      </node>
      <node name="skeletonStart" left={8} width={68} height={68}>
        <Sprite frame="ui:ring-gold" />
        <Spin speed={20} />
      </node>
      <node name="skeletonFinish" right={6} width={64} height={64}>
        <Sprite frame="ui:ring-gold" />
        <Spin speed={40} />
      </node>
      <node name="icon" left={16} width={52} height={52}>
        <Sprite />
      </node>
      <Text name="itemName" left={82} align="left" size={size.body} color={ink.text} width={140} height={40} />
      <Text name="stateLabel" right={16} align="right" size={size.small} color={ink.gold} width={130} height={36} />
      <node name="stateIcon" right={18} width={40} height={40}>
        <Sprite frame="ui:mark-done" />
      </node>
    </node>
  </node>
);
