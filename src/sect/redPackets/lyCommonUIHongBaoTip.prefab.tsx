import { ref, Sprite } from '@/ui/kit';
import { LyCommonUIHongBaoTip } from './lyCommonUIHongBaoTip';

/** It loads with the game, so it is made of pictures that all screens share. */
export default (
  <node name="lyCommonUIHongBaoTip" top={0} bottom={0} left={0} right={0}>
    <LyCommonUIHongBaoTip content={ref('content')} entry={ref('entry')} />
    {/* Raised, so that the packets stand above the main screen's small buttons. */}
    <node name="content" y={240} />
    <node name="entry" width={104} height={124} active={false}>
      <node name="icon" width={104} height={124}>
        <Sprite />
      </node>
      <node width={68} height={68} y={4}>
        <Sprite frame="ui:round" />
      </node>
      <node width={48} height={48} y={4}>
        <Sprite frame="ui:icon-two-coins" />
      </node>
    </node>
  </node>
);
