import { size, Text } from '@/ui/kit';
import { ChatBubble } from '@/social/chat/pfChatBubbleBg';
import { BUBBLE_TEXT, PfChatFrame } from './framePages';
import { LookCell, LookSheet } from './lookPieces';

const Sample = () => (
  <node>
    <ChatBubble x={-BUBBLE_TEXT.width / 2} y={BUBBLE_TEXT.height / 2} />
    <Text tid="LYSETTINGHEADMSG_HELLO" size={size.small} />
  </node>
);

export default (
  <LookSheet
    name="pfChatFrame"
    page={PfChatFrame}
    picture={<Sample />}
    cell={
      <LookCell width={184}>
        <Sample />
      </LookCell>
    }
  />
);
