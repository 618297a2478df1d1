import { Enter, type Place, size, Sprite, Text, Title } from '@/ui/kit';

interface CaptionProps extends Place {
  /** The name of the title's node, which the screen fills. */
  name: string;
  /** The key of the text. */
  tid: string;
  /** The side from which it comes in. */
  from: 'left' | 'right';
}

/** A title on a brush stroke, and below it a line about the activity. */
export const Caption = ({ name, tid, from, ...place }: CaptionProps) => (
  <node {...place}>
    <Enter from={from} />
    <node width={350} height={110} opacity={215}>
      <Sprite frame="ui:ink-stroke" />
    </node>
    <Title name={name} size={size.name} y={4} width={300} height={60} />
    <node y={-100} width={350} height={84} opacity={200}>
      <Sprite frame="ui:tip" />
    </node>
    <Text tid={tid} y={-100} size={size.small} width={326} height={72} />
  </node>
);
