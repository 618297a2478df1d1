import { ink, ItemCell, size, Sprite, Text } from '@/ui/kit';

/** A bag cell: the item, a ribbon for a learned recipe, and a weapon's forge count. */
export default (
  <ItemCell>
    <node name="tab" width={104} height={32} y={-40} active={false}>
      <Sprite frame="ui:ribbon-jade" />
      <Text tid="LYBAG_7" size={size.note} width={92} height={26} y={2} />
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
