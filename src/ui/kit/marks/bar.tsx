import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { ProgressBar } from '@/engine/widgets/progressBar';
import { outlined, size } from '../ink';
import type { Place } from '../place';
import { Text } from '../text/text';

interface BarProps extends Place {
  /** Gold for the player's own progress, jade for health and what is complete, red for enemies, blue for one of two sides. */
  look?: 'gold' | 'jade' | 'red' | 'blue';
  /** From 0 to 1. Code changes it with `fill(this, { bar: { progress } })`. */
  progress?: number;
  /** A caption on the bar, such as "1,200 / 5,000": the child "txt". Without it the bar is a thin line. */
  text?: string;
}

/** Tints that darken the fill, so that a pale caption is legible on it. */
const underCaption = { gold: '#aa9c80', jade: '#8fa8a0', red: '#c4b4b4', blue: '#9fb0c4' };

/** Changes the look of a bar with a caption. */
export function setBarLook(bar: ProgressBar, look: NonNullable<BarProps['look']>): void {
  const fill = bar.bar!.getComponent(Sprite)!;
  fill.frame = `ui:bar-${look}`;
  fill.color = underCaption[look];
}

/** A bar that fills from the left. */
export const Bar = ({ look = 'jade', progress = 0, text, width = 300, ...place }: BarProps) => (
  <node name="bar" height={text === undefined ? 16 : 28} {...place} width={width}>
    <Sprite frame="ui:track" />
    <ProgressBar bar={ref('./fill')} totalLength={width - 4} progress={progress} />
    <node name="fill" anchorX={0} left={2} top={2} bottom={2}>
      <Sprite sizeMode="custom" frame={`ui:bar-${look}`} color={text === undefined ? '#ffffff' : underCaption[look]} />
    </node>
    {text !== undefined && <Text name="txt" text={text} size={size.note} bold {...outlined} y={1} />}
  </node>
);
