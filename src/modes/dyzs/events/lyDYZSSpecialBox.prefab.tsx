import { GoodsRow } from '@/items/kit';
import { Emblem, Rich, Sprite, Text, TextButton } from '@/ui/kit';
import { HostedSheet } from './hostedSheet';
import { LyDYZSSpecialBox } from './lyDYZSSpecialBox';

export default (
  <node name="lyDYZSSpecialBox">
    <LyDYZSSpecialBox />
    <HostedSheet height={460}>
      <Text name="desc" y={110} width={600} height={76} />
      <GoodsRow name="rewardPanel" y={10} width={560} align="center" />
      <node x={-32} y={-84} width={44} height={44}>
        <Sprite frame="ui:icon-key.gold" />
      </node>
      <Rich name="cost" x={30} y={-84} width={80} height={40} />
      <TextButton name="btnOpen" tid="DYZS_OPEN_BOX" bottom={36} />
    </HostedSheet>
    <Emblem art="floodBox" y={270} />
  </node>
);
