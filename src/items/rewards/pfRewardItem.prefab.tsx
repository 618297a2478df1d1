import { Glow, ITEM_CELL, ItemCell, LittleCard, size, Text } from '@/ui/kit';

/** An item or a card with its name below. */
export default (
  <node name="item" width={ITEM_CELL} height={ITEM_CELL}>
    <Glow name="itemSK" width={190} />
    <ItemCell />
    <LittleCard name="pfCardLittle" active={false} />
    <Text name="name" y={-86} size={size.note} width={134} height={52} lineHeight={24} verticalAlign="top" />
  </node>
);
