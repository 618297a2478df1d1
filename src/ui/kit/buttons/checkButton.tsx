import { Sprite } from '@/engine/draw/sprite';
import { ink, size } from '../ink';
import type { Place } from '../place';
import { Text } from '../text/text';

/** A box with a caption. The screen keeps the state, and shows the child "check" while it is on. */
export const CheckButton = ({
  tid,
  onPaper = false,
  width = 220,
  ...place
}: Place & { tid?: string; onPaper?: boolean }) => (
  <node width={width} height={60} {...place}>
    <node left={8} width={44} height={44}>
      <Sprite frame="ui:check" />
    </node>
    <node name="check" left={8} width={44} height={44}>
      <Sprite frame="ui:check-on" />
    </node>
    <Text
      name="txt"
      tid={tid}
      align="left"
      size={onPaper ? size.body : size.small}
      color={onPaper ? ink.dark : ink.text}
      left={60}
      width={Math.max(0, width - 60)}
      height={56}
    />
  </node>
);
