import { size } from '@/ui/kit/ink';
import { ItemCell } from '@/ui/kit/itemCell';
import { Text } from '@/ui/kit/text';

/** A cell with the name of what is in it. */
export default (
  <ItemCell>
    <Text name="name" y={-86} size={size.note} width={134} height={52} lineHeight={24} verticalAlign="top" />
  </ItemCell>
);
