import { ink, type Place, size, Sprite, Text } from '@/ui/kit';

/** A short label on a red ribbon; its text is the child "txt". */
export const Ribbon = ({ tid, width = 164, ...place }: Place & { tid?: string }) => (
  <node name="ribbon" width={width} height={42} {...place}>
    <Sprite frame="ui:ribbon" />
    <Text name="txt" tid={tid} size={size.note} bold color={ink.onRed} y={3} width={width - 52} height={28} />
  </node>
);
