import { Glow, ink, Note, size, Sprite, Text, Title } from '@/ui/kit';
import { PfItemDetailBaseHunQi } from './pfItemDetailBaseHunQi';

export default (
  <node name="pfItemDetailBaseHunQi" width={560} height={130}>
    <PfItemDetailBaseHunQi />
    <node name="item" x={-210} width={130} height={130}>
      <Glow width={260} />
      <node name="icon" width={130} height={130}>
        <Sprite />
      </node>
      <Text name="forgeNum" x={50} y={-48} bold color={ink.gold} outline={2} outlineColor={ink.rim} />
    </node>
    <Title name="name" x={-126} y={38} align="left" size={size.heading} width={390} height={44} />
    <Note name="tip2" x={-126} y={-4} align="left" width={390} height={30} />
    <Text name="level" x={-126} y={-40} align="left" size={size.small} color={ink.gold} />
  </node>
);
