import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  CloseButton,
  Enter,
  Glow,
  Heading,
  IconButton,
  ink,
  Panel,
  SignButton,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyActivitySYXSGift } from './lyActivitySYXSGift';

export default (
  <node name="lyActivitySYXSGift">
    <LyActivitySYXSGift />
    <node y={40} width={720} height={720}>
      <Sprite frame="ui:rays" color="#ff9a5a" blend="add" alpha={150} />
    </node>
    <node y={-70}>
      <Enter from="pop" />
      <Glow y={260} width={760} color="#ff8a5c" />
      <Figure scale={0.76} />
    </node>
    <IconButton name="btnPreview" icon="ui:icon-crossed-swords" tid="SYXS_PREVIEW" x={268} y={40} />
    <Panel ground="dialog" y={-270} width={660} height={410}>
      <Enter delay={0.1} />
      <SignButton name="btnClose" sign="close" top={8} right={8}>
        <CloseButton />
      </SignButton>
      <Heading name="title" top={16} />
      <Text name="desc" top={76} color={ink.gold} width={600} height={44} />
      <GoodsRow name="sv" top={140} width={600} cell={112} gap={24} align="center" />
      <TextButton name="btnBuy" bottom={36} width={300} height={84} />
    </Panel>
  </node>
);
