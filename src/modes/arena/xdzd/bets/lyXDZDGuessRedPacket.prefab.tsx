import { Enter, Glow, ink, Note, Rich, size, Sprite, Title } from '@/ui/kit';
import { LyXDZDGuessRedPacket } from './lyXDZDGuessRedPacket';

export default (
  <node name="lyXDZDGuessRedPacket" width={460} height={560}>
    <LyXDZDGuessRedPacket />
    <Glow color="#ffb98a" width={900} />
    <node width={420} height={520}>
      <Enter from="pop" />
      <Sprite frame="sprite/xdzd/packet" />
    </node>
    <Title tid="PFXDZDGUESS_17" y={150} size={size.heading} color={ink.gold} width={360} height={60} />
    <Rich name="lb_amount" imageAtlas="items" y={-96} size={size.name} color={ink.gold} width={360} />
    <Note tid="LYALERT_0" y={-300} color={ink.text} />
  </node>
);
