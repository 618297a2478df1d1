import { size } from '@/ui/kit/ink';
import { ItemCell } from '@/ui/kit/itemCell';
import { Text } from '@/ui/kit/text';

/** A cell with the name of what is in it. */
export default (
  <ItemCell>
    <Text name="name" y={-76} size={size.note} width={130} height={30} wrap={false} />
  </ItemCell>
);
