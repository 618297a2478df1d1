import type { Goods } from '@/game';
import { Component, copyNode, fill, type Node, part } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import {
  type Claim,
  ClaimButton,
  ClaimButtonView,
  full,
  ink,
  type PrefabChildren,
  size,
  Sprite,
  Text,
  Title,
  UnfoldButton,
} from '@/ui/kit';

const WIDTH = 672;
const HEAD = 104;
const LINE = 112;
const PADDING = 12;
/** Seconds between the creation of two lines. */
const TICK = 0.03;

export interface TaskLine extends Claim {
  text: string;
  rewards: Goods[];
}

/** The task lines below an unfolded chapter. It creates one missing node a tick, so unfolding doesn't drop frames. */
export class TaskLinesView extends Component {
  private _lines: readonly TaskLine[] = [];

  /** Returns the height that the lines need. */
  show(lines: readonly TaskLine[]): number {
    this._lines = lines;
    this.node.children.forEach((node, index) => this.draw(node, index));
    this.schedule(this.addLine, TICK);
    return lines.length * LINE + PADDING;
  }

  private addLine(): void {
    const { children } = this.node;
    if (children.length >= this._lines.length) return this.unschedule(this.addLine);
    const index = children.length;
    const node = copyNode(children[0]!);
    this.node.addChild(node);
    this.draw(node, index);
  }

  private draw(node: Node, index: number): void {
    const line = this._lines[index];
    node.active = !!line;
    if (!line) return;
    node.y = -(index + 0.5) * LINE;
    fill(node, { bg: index % 2 === 0, decs: line.text });
    part(node, 'rewards', GoodsRowView).show(line.rewards, { received: line.status === EReceiveStatus.RECEIVED });
    part(node, 'claim', ClaimButtonView).show(line);
  }
}

/** A row of a `FoldingList` that unfolds into task lines. Children stand in its head. */
export const ChapterRow = ({ children }: { children?: PrefabChildren }) => (
  <node name="svItemP" width={WIDTH} height={HEAD}>
    <Sprite frame="ui:row" />
    <node name="head" top={0} width={WIDTH} height={HEAD}>
      <Title name="name" left={28} align="left" size={size.heading} width={400} height={52} />
      <node name="finished" right={100} width={48} height={48}>
        <Sprite frame="ui:mark-picked" />
      </node>
      <UnfoldButton height={HEAD} />
      {children}
    </node>
    <node name="detail" top={HEAD} width={WIDTH} height={0} active={false}>
      <TaskLinesView />
      <node name="line" width={WIDTH - 2 * PADDING} height={LINE}>
        <node name="bg" {...full}>
          <Sprite frame="ui:panel-soft" />
        </node>
        <Text name="decs" left={20} align="left" size={size.small} color={ink.text} width={280} height={92} />
        <GoodsRow name="rewards" right={168} width={176} cell={80} align="center" />
        <ClaimButton right={14} />
      </node>
    </node>
  </node>
);
