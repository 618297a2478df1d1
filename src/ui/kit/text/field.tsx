import { Sprite } from '@/engine/draw/sprite';
import type { ComponentProps } from '@/engine/prefab/element';
import { EditBox } from '@/engine/widgets/editBox';
import { ink } from '../ink';
import { type Place, splitPlace } from '../place';

/** A box to type in, for dialogs on paper. The screen takes it as `ref(name, EditBox)`. */
export function Field(props: Place & Omit<ComponentProps<EditBox>, keyof Place>) {
  const [place, options] = splitPlace(props);
  return (
    <node name="field" width={540} height={68} {...place}>
      <Sprite frame="ui:paper-inset" />
      <EditBox color={ink.dark} placeholderColor={ink.darkFaint} {...options} />
    </node>
  );
}
