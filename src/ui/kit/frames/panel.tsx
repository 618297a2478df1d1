import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import type { PrefabChildren } from '@/engine/prefab/element';
import { size } from '../ink';
import type { Place } from '../place';
import { Title } from '../text/text';

const grounds = {
  /** Framed in gold: a screen's main area. */
  framed: 'ui:panel',
  /** A part within it. */
  soft: 'ui:panel-soft',
  /** Entries of a list, the second one chosen. */
  row: 'ui:row',
  rowOn: 'ui:row-on',
  /** Pop-ups on the night, and on paper with what lies in them. */
  dialog: 'ui:dialog',
  paper: 'ui:dialog-paper',
  inset: 'ui:paper-inset',
  rowPaper: 'ui:row-paper',
} as const;

/** A ground for other pieces; its children stand in its own space. */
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

/** Names the part of a screen that follows, on a plate that fades out to both sides. */
export const Heading = ({ tid, text, width = 420, ...place }: Place & { tid?: string; text?: string }) => (
  <node name="heading" width={width} height={52} {...place}>
    <Sprite frame="ui:title-plate" />
    <Title name="txt" tid={tid} text={text} size={size.heading} y={1} />
  </node>
);
