import { CompCountDown } from '@/ui';
import { ink, size, Sprite, Text, Title } from '@/ui/kit';

const [WIDTH, HEIGHT] = [190, 286];

/** A packet in its grid: the owner on the flap, the seal to tap, what it holds and what earned it. */
export const PacketCell = () => (
  <node name="packet" width={WIDTH} height={HEIGHT}>
    <node name="bg" y={20} width={186} height={236}>
      <Sprite />
    </node>
    <Text name="name" y={112} size={size.small} bold color={ink.text} width={164} height={32} />
    <node name="btn" y={61} width={66} height={66}>
      <Sprite />
    </node>
    <node name="btnIcon" y={61} width={66} height={66}>
      <Sprite frame="hongBao:seal-wait" />
    </node>
    <node name="icon" x={-34} y={9} width={44} height={44}>
      <Sprite />
    </node>
    <Title name="num" align="left" x={-6} y={9} size={size.heading} width={88} height={44} />
    <Text name="desc" y={-49} size={size.note} color="#f6dcc0" width={170} height={76} />
    <Text name="time" y={-122} size={size.note} color={ink.darkFaint} width={186} height={30}>
      <CompCountDown />
    </Text>
  </node>
);
