import { GoodsRow } from '@/items/kit';
import { CloseButton, ink, Text, TextButton } from '@/ui/kit';
import { LyRenWuReward } from './lyRenWuReward';

export default (
  <node name="lyRenWuReward">
    <LyRenWuReward />
    <node name="content" width={600} height={320}>
      <Text name="tip" top={4} width={560} height={68} color={ink.dark} />
      <GoodsRow width={580} cell={100} gap={35} align="center" y={10} />
      <TextButton name="btnOK" tid="OK" bottom={16}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
