import { ink, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { LyZMWarBuff } from './lyZMWarBuff';

export default (
  <node name="lyZMWarBuff">
    <LyZMWarBuff content={ref('content')} descParent={ref('descParent')} />
    <node name="content" width={600} height={600}>
      <Text name="descTip" top={10} size={size.small} color={ink.darkFaint} width={570} height={34} />
      <node name="descParent" top={56} width={584} height={550}>
        <node name="pfDesc" width={584} height={126}>
          <Sprite frame="ui:row-paper" />
          <Rich name="txt" x={-270} align="left" size={size.small} color={ink.dark} width={540} imageAtlas="items" />
        </node>
      </node>
    </node>
  </node>
);
