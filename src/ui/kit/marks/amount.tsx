import { Sprite } from '@/engine/draw/sprite';
import { ink, size } from '../ink';
import type { Place } from '../place';
import { Rich, Text } from '../text/text';

/** A held amount with a button to get more. Its children are "icon", "num" and "plus". */
export const Money = ({
  icon = null,
  num = '',
  plus = true,
  width = 162,
  ...place
}: Place & { icon?: string | null; num?: string; plus?: boolean }) => (
  <node name="money" height={40} {...place} width={width}>
    <Sprite frame="ui:money" />
    <node name="icon" width={44} height={44} left={-4}>
      <Sprite frame={icon} />
    </node>
    <Text name="num" text={num} size={size.small} x={plus ? 2 : 12} width={width - (plus ? 86 : 60)} height={32} />
    {plus && (
      <node name="plus" right={4} width={32} height={32}>
        <Sprite frame="ui:sign-plus" />
      </node>
    )}
  </node>
);

/** An icon beside a rich text (the child "num"). To check a cost against the bag, use `CostLine`. */
export const Price = ({ icon = null, num = '', ...place }: Place & { icon?: string | null; num?: string }) => (
  <node name="price" height={40} {...place}>
    <node name="icon" width={40} height={40} x={-24}>
      <Sprite frame={icon} />
    </node>
    <Rich name="num" text={num} size={size.body} align="left" color={ink.text} />
  </node>
);
