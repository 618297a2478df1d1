/*
 * Wraps an EditBox in a sized node over a background sprite, and picks the text colours to suit
 * paper or a dark row.
 */
import { Sprite } from '@/engine/draw/sprite';
import type { ComponentProps } from '@/engine/prefab/element';
import { EditBox } from '@/engine/widgets/editBox';
import { ink } from '../ink';
import { type Place, splitPlace } from '../place';

type FieldProps = Place & Omit<ComponentProps<EditBox>, keyof Place> & { onPaper?: boolean };

/** A box to type in. The screen takes it as `ref(name, EditBox)`. */
export function Field({ onPaper = true, ...props }: FieldProps) {
  // Place props go to the node and the rest to the EditBox, where they are spread last and so
  // override the colours.
  const [place, options] = splitPlace(props);
  const [color, placeholderColor] = onPaper ? [ink.dark, ink.darkFaint] : [ink.text, ink.faint];
  return (
    <node name="field" width={540} height={68} {...place}>
      <Sprite frame={onPaper ? 'ui:paper-inset' : 'ui:row'} />
      <EditBox color={color} placeholderColor={placeholderColor} {...options} />
    </node>
  );
}
