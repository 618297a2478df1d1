import { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { EmptyNote, ink, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { LyZMRiZhi } from './lyZMRiZhi';

export default (
  <node name="lyZMRiZhi">
    <LyZMRiZhi content={ref('content')} feed={ref('feed', PfTileScrollView)} />
    <node name="content" width={620} height={820}>
      {/* The templates of a message and of a day. */}
      <node name="message" width={600} height={44} active={false}>
        <Text name="time" align="left" left={8} top={6} size={size.note} color={ink.darkFaint} width={70} height={30} />
        <Rich name="des" align="left" left={84} top={4} anchorY={1} size={size.small} color={ink.dark} width={508} />
      </node>
      <node name="day" width={600} height={56} active={false}>
        <node width={330} height={44}>
          <Sprite frame="ui:ink-stroke" />
        </node>
        <Text name="des" x={-16} size={size.small} bold color={ink.text} width={220} height={34} />
      </node>
      <node name="feed" top={8} bottom={8} width={600}>
        <PfTileScrollView itemPs={[ref('message'), ref('day')]} />
      </node>
      <EmptyNote name="noTip" tid="ZM_LOG_EMPTY" active={false} />
    </node>
  </node>
);
