import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import type { PrefabChildren } from '@/engine/prefab/element';
import { size } from '../ink';
import type { Place } from '../place';
import { Title } from '../text/text';

const grounds = {
  /** Framed in gold: a screen's main area. */
  framed: 'ui:panel',
  /** A section inside a framed panel. */
  soft: 'ui:panel-soft',
  /** A list row, and a selected one. */
  row: 'ui:row',
  rowOn: 'ui:row-on',
  /** A dark pop-up; then the paper of `createDialog`, with a section and a row for use on it. */
  dialog: 'ui:dialog',
  paper: 'ui:dialog-paper',
  inset: 'ui:paper-inset',
  rowPaper: 'ui:row-paper',
} as const;

/** A background for other pieces. Children are placed relative to it. */
export const Panel = ({
  ground = 'framed',
  children,
  ...place
}: Place & { ground?: keyof typeof grounds; children?: PrefabChildren }) => (
  <node name="panel" {...place}>
    <Sprite frame={grounds[ground]} />
    {(ground === 'dialog' || ground === 'paper') && <BlockInput />}
    {children}
  </node>
);

/** A fine line with a gem in its middle. */
export const Divider = ({ width = 460, ...place }: Place) => (
  <node name="divider" width={width} height={12} {...place}>
    <Sprite frame="ui:divider" />
  </node>
);

/** A section heading, on a plate that fades out to both sides. */
export const Heading = ({ tid, text, width = 420, ...place }: Place & { tid?: string; text?: string }) => (
  <node name="heading" width={width} height={52} {...place}>
    <Sprite frame="ui:title-plate" />
    <Title name="txt" tid={tid} text={text} size={size.heading} y={1} />
  </node>
);
