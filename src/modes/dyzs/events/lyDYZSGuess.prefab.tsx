import { GoodsRow } from '@/items/kit';
import { BlockInput, full, ink, Rich, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { HostedSheet } from './hostedSheet';
import { LyDYZSGuess } from './lyDYZSGuess';

export default (
  <node name="lyDYZSGuess" {...full}>
    <LyDYZSGuess />
    <HostedSheet height={620}>
      <Text name="tips" y={200} width={620} height={44} color={ink.gold} />
      <node name="touZiLayout" y={104}>
        {[-1, 1].map((side) => (
          <node x={130 * side} angle={10 * side} width={110} height={110}>
            <Sprite frame={`sprite/flood/die${4 + side}`} />
          </node>
        ))}
      </node>
      <Title name="result" y={104} width={130} height={70} size={size.name} />
      <GoodsRow y={-34} width={520} gap={32} align="center" />
      <node name="chosen" y={-34} width={112} height={112} active={false}>
        <Sprite frame="ui:select-frame" />
      </node>
      <Rich name="desc" y={-144} width={600} height={76} size={size.small} color={ink.faint} />
      <TextButton name="btnBig" tid="DYZS_BIG" metal="red" x={-130} bottom={32} />
      <TextButton name="btnSmall" tid="DYZS_SMALL" metal="jade" x={130} bottom={32} />
    </HostedSheet>
    <node name="block" {...full} active={false}>
      <BlockInput />
    </node>
  </node>
);
