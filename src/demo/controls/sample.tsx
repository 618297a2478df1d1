import { Component } from '@/engine/component';
import { Mask } from '@/engine/draw/mask';
import type { FrameAddress } from '@/engine/assets/frameSource';
import type { Node } from '@/engine/node';
import { ref, type PrefabChildren, type PrefabElement } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { ScrollView } from '@/engine/widgets/scrollView';
import { ink } from '@/ui/kit/ink';
import { Panel } from '@/ui/kit/frames/panel';
import { full } from '@/ui/kit/place';
import { Note, Text } from '@/ui/kit/text/text';

/** Each file in "pages" exports one of these. It becomes a tab of the controls page. */
export interface Samples {
  name: string;
  icon: FrameAddress;
  page: PrefabElement;
}

/** Sets up a sample when it is first shown. */
export class Setup extends Component {
  run: ((node: Node) => void) | null = null;

  override onLoad(): void {
    this.run?.(this.node);
  }
}

/** Samples below each other, to be scrolled where the screen is short. */
export const Column = ({ children }: { children: PrefabChildren }) => (
  <node {...full}>
    <ScrollView content={ref('column')} />
    <Mask />
    <node name="column" top={0} width={680} anchorY={1}>
      <Layout type="column" spacingY={14} paddingTop={14} paddingBottom={14} />
      {children}
    </node>
  </node>
);

/** One control: what it is called, what can be done with it, and the control itself, whose places count from the sample's middle. */
export const Sample = ({
  title,
  note,
  height,
  run,
  children,
}: {
  title: string;
  note: string;
  height: number;
  run?: (node: Node) => void;
  children: PrefabChildren;
}) => (
  <Panel ground="soft" width={680} height={height}>
    {run && <Setup run={run} />}
    <Text text={title} bold color={ink.gold} align="left" left={20} top={14} />
    <Note text={note} size={20} align="right" right={20} top={18} />
    {children}
  </Panel>
);
