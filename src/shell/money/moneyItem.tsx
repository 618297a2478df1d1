import { ink, Label, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { PfMoneyItem } from './pfMoneyItem';

/** A cell of a money bar; with an `itemId` it always shows that currency. */
export const MoneyItem = ({ itemId = 0, ...place }: Place & { itemId?: number }) => (
  <node name="pfMoneyItem" width={162} height={40} {...place}>
    <PfMoneyItem itemId={itemId} iconS={ref('./icon', Sprite)} numL={ref('./num', Label)} nFrom={ref('./plus')} />
    <Sprite frame="ui:money" />
    <node name="icon" width={44} height={44} left={-6} top={-2}>
      <Sprite />
    </node>
    {/* It needs a width of its own: aligned to both edges, it would grow with its first text instead of shrinking. */}
    <Text name="num" wrap={false} size={size.small} color={ink.text} left={38} width={93} top={4} height={32} />
    {/* Larger than the sign, for fingers. */}
    <node name="plus" right={-4} top={-4} width={48} height={48}>
      <node x={5} width={32} height={32}>
        <Sprite frame="ui:sign-plus" />
      </node>
    </node>
  </node>
);
