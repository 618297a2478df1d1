import { ink, ItemCell, size, Sprite, Text } from '@/ui/kit';

/** A bag cell: the item, a tag for a learned recipe, and a weapon's forge count. */
export default (
  <ItemCell>
    <node name="tab" width={100} height={30} y={-4} active={false}>
      <Sprite frame="ui:shop-tag" color="#3f7f66" />
      <Text tid="LYBAG_7" size={size.note} bold width={92} height={28} y={1} />
    </node>
    <Text
      name="forge"
      x={49}
      y={40}
      align="right"
      size={size.note}
      bold
      color={ink.gold}
      outline={2}
      outlineColor={ink.rim}
    />
  </ItemCell>
);
