import { ItemCell, size, Text } from '@/ui/kit';

/** A cell with the name of what is in it. */
export default (
  <ItemCell>
    <Text name="name" y={-86} size={size.note} width={134} height={52} lineHeight={24} verticalAlign="top" />
  </ItemCell>
);
