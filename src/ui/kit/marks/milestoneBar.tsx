import { Component } from '@/engine/component';
import { clamp } from '@/engine/math';
import type { Node } from '@/engine/node';
import { type PrefabElement, ref } from '@/engine/prefab/element';
import { ProgressBar } from '@/engine/widgets/progressBar';
import { showRows } from '../../frame/helpers/parts';
import type { Place } from '../place';
import { Bar } from './bar';

export class MilestoneBarView extends Component {
  bar!: ProgressBar;
  /** Holds the milestones. The first one is the template of the others. */
  stops!: Node;

  /** Spreads the milestones evenly along the bar, the last one at its end. `draw` must set every part of a cell. */
  show<Stop extends { activity: number }>(
    value: number,
    stops: readonly Stop[],
    draw: (cell: Node, stop: Stop, index: number) => void,
  ): void {
    const { width } = this.node;
    // Each milestone has a segment of the same length, however far its threshold lies from the one before.
    const filled = stops.map(({ activity }, index) => {
      const before = stops[index - 1]?.activity ?? 0;
      return clamp((value - before) / (activity - before), 0, 1);
    });
    this.bar.progress = filled.reduce((sum, part) => sum + part, 0) / (stops.length || 1);
    showRows(this.stops, stops, (cell, stop, index) => {
      cell.x = -width / 2 + (width / stops.length) * (index + 1);
      draw(cell, stop, index);
    });
  }
}

/** A progress bar with a reward at each threshold; the child is the template of a reward's cell. */
export const MilestoneBar = ({ width = 560, children, ...place }: Place & { children: PrefabElement }) => (
  <node name="milestones" width={width} height={120} {...place}>
    <MilestoneBarView bar={ref('./bar', ProgressBar)} stops={ref('./stops')} />
    <Bar look="gold" width={width} />
    <node name="stops">{children}</node>
  </node>
);
