import type { ComponentProps, PrefabChildren } from '@/engine/prefab/element';
import { RichText } from '@/engine/text/richText';
import { TidLabel } from './tidLabel';
import { ink, size } from '../ink';
import { splitPlace, type Place } from '../place';

/** Children are usually components that write the text, such as a countdown. */
type TextProps = Place & Omit<ComponentProps<TidLabel>, keyof Place> & { children?: PrefabChildren };
type RichProps = Place & Omit<ComponentProps<RichText>, keyof Place>;

const anchors = { left: 0, center: 0.5, right: 1 } as const;

/**
 * A label. `tid` is a text key and `text` a literal. `align` also sets the anchor, so `x` is the text's left end, middle or
 * right end. With a `width` the text wraps; with a `height` as well it shrinks to fit.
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

/** Names and headings, in the title font. */
export const Title = (props: TextProps) => (
  <Text font="title" size={size.name} color={ink.gold} shadow="#00000099" shadowOffset={{ x: 0, y: -2 }} {...props} />
);

/** Secondary text, dimmer and smaller. */
export const Note = (props: TextProps) => <Text size={size.small} color={ink.faint} {...props} />;

/** The tables highlight numbers in a colour for paper, which is too dim on a dark background. */
const ON_DARK = { '#c6663e': '#ffb46e' };

const isPale = (color: string) => parseInt(color.slice(3, 5), 16) > 0xa0;

/** Text with colours, pictures and parts that can be tapped. Pale text is taken to stand on a dark background. */
export function Rich({ align = 'center', ...props }: RichProps) {
  const [place, look] = splitPlace(props);
  const recolor = isPale(look.color ?? ink.text) ? ON_DARK : null;
  return (
    <node anchorX={anchors[align]} {...place}>
      <RichText size={size.body} color={ink.text} align={align} recolor={recolor} {...look} />
    </node>
  );
}
