import type { ComponentProps, PrefabChildren } from '@/engine/prefab/element';
import { RichText } from '@/engine/text/richText';
import { TidLabel } from './tidLabel';
import { ink, size } from '../ink';
import { splitPlace, type Place } from '../place';

/** Its children are as a rule components that write it, such as a countdown. */
type TextProps = Place & Omit<ComponentProps<TidLabel>, keyof Place> & { children?: PrefabChildren };
type RichProps = Place & Omit<ComponentProps<RichText>, keyof Place>;

const anchors = { left: 0, center: 0.5, right: 1 } as const;

/**
 * Text that stands by itself: `<Text tid="LYBAG_0" x={-300} align="left" />`. `tid` is the key of a shared text, `text` what
 * it says. Its x is where the text begins, has its middle or ends, as `align` tells; with a `width` it wraps or shrinks.
 */
export function Text({ align = 'center', children, ...props }: TextProps) {
  const [place, look] = splitPlace(props);
  return (
    <node anchorX={anchors[align]} {...place}>
      <TidLabel size={size.body} color={ink.text} align={align} {...look} />
      {children}
    </node>
  );
}

/** Names and headings, written with a brush. */
export const Title = (props: TextProps) => (
  <Text font="title" size={size.name} color={ink.gold} shadow="#00000099" shadowOffset={{ x: 0, y: -2 }} {...props} />
);

/** What explains something, dimmer and smaller. */
export const Note = (props: TextProps) => <Text size={size.small} color={ink.faint} {...props} />;

/** Text with colours, pictures and parts that can be tapped. */
export function Rich({ align = 'center', ...props }: RichProps) {
  const [place, look] = splitPlace(props);
  return (
    <node anchorX={anchors[align]} {...place}>
      <RichText size={size.body} color={ink.text} align={align} {...look} />
    </node>
  );
}
