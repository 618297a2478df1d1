import { Mask, type Place, Sprite } from '@/ui/kit';
import { RoundButton } from './mainButton';
import type { MainButton } from './mainButtons';

/** A column of buttons anchored at its upper corner, with a fold arrow. `name` names the content node. */
export const ColumnView = ({
  name,
  buttons,
  isRight = false,
  ...place
}: Place & { name: string; buttons: readonly MainButton[]; isRight?: boolean }) => {
  const anchorX = isRight ? 1 : 0;
  return (
    <node name="column" {...place} anchorX={anchorX} anchorY={1} width={108} height={900}>
      <node name="view" anchorX={anchorX} anchorY={1}>
        <Mask />
        <node name={name}>
          {buttons.map((button) => (
            <RoundButton {...button} />
          ))}
        </node>
      </node>
      <node name="container" x={isRight ? -54 : 54} width={64} height={40}>
        <node name="tag" width={30} height={30}>
          <Sprite frame="ui:sign-down" />
        </node>
      </node>
    </node>
  );
};
