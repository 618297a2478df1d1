import { Component, fill, part, showRows } from '@/ui';
import { direction, distance, type Point } from '@/engine/math';
import { full, type Place, Sprite } from '@/ui/kit';
import { buildingEventMgr } from '../buildingEventMgr';
import { iconOf } from '../runParts';

interface MapOptions {
  buildId: number;
  /** The size of a node, and the gap between two. */
  itemW: number;
  itemH: number;
  space?: number;
  lineWith?: number;
  /** Without it the nodes can't be tapped. */
  onTap?(eventId: number): void;
}

/** The small map lies on a dark bar, the large one is painted on paper, where ink can only be thinned, not tinted. */
const LOOKS = {
  night: { walked: '#e3c98c', ahead: '#4a665c', aheadOpacity: 255, line: 'ui:white', passed: 'ui:round-on', next: 'ui:round', onPassed: '#2c2111', onNext: '#ffffff' },
  paper: { walked: '#ffffff', ahead: '#ffffff', aheadOpacity: 70, line: 'ui:ink-stroke', passed: 'ui:seal', next: 'ui:row-paper', onPassed: '#fff2dc', onNext: '#6b5a3c' },
} as const; // prettier-ignore

/** A run's graph, from the top down. The node takes the size of the graph. */
export class PfBuildingEventMap extends Component {
  look: keyof typeof LOOKS = 'night';
  private readonly positions = new Map<number, Point>();

  init({ buildId, itemW, itemH, space = 50, lineWith = 6, onTap }: MapOptions): void {
    const look = LOOKS[this.look];
    const { mapData, yNum } = buildingEventMgr.getMapDataToBuildingId(buildId);
    const nodes = Object.entries(mapData).map(([id, node]) => ({ ...node, id: Number(id) }));
    const [stepX, stepY] = [itemW + space, itemH + space];
    // The layout's own bounds also count the columns that events have been moved out of.
    const columns = nodes.map(({ x }) => x);
    const [left, right] = columns.length ? [Math.min(...columns), Math.max(...columns)] : [0, 0];
    this.node.width = (right - left + 1) * stepX;
    this.node.height = yNum * stepY;
    this.positions.clear();
    for (const { id, x, y } of nodes)
      this.positions.set(id, { x: (x - (left + right) / 2) * stepX, y: ((yNum - 1) / 2 - y) * stepY });

    const links = nodes.flatMap((from) =>
      from.subIds.filter((id) => mapData[id] && !from.isReturn).map((id) => ({ from, id })),
    );
    showRows(part(this, 'lines'), links, (line, { from, id }) => {
      const [a, b] = [this.posToId(from.id)!, this.posToId(id)!];
      line.setPosition((a.x + b.x) / 2, (a.y + b.y) / 2);
      line.width = distance(a, b);
      line.height = lineWith;
      line.angle = direction(a, b);
      const isWalked = from.isPass && mapData[id]!.isPass;
      line.opacity = isWalked ? 255 : look.aheadOpacity;
      fill(line, { '.': { frame: look.line, color: isWalked ? look.walked : look.ahead } });
    });

    const currentId = buildingEventMgr.getBuildingData(buildId)?.curEventId;
    showRows(part(this, 'nodes'), nodes, (cell, { id, type, isPass, isExp }) => {
      const { x, y } = this.posToId(id)!;
      cell.setPosition(x, y);
      cell.scale = itemW / cell.width;
      fill(cell, {
        ground: { frame: isPass ? look.passed : look.next },
        icon: { frame: iconOf(type), color: isPass ? look.onPassed : look.onNext },
        here: id === currentId,
        unexplored: isExp && !isPass,
        ...(onTap && { '.': () => onTap(id) }),
      });
    });
  }

  /** Where an event's node lies, from the centre of the map. */
  posToId(eventId: number | undefined): Point | undefined {
    return this.positions.get(eventId ?? 0);
  }
}

export const EventMap = ({ look = 'night', ...place }: Place & { look?: keyof typeof LOOKS }) => (
  <node name="pfBuildingEventMap" {...place}>
    <PfBuildingEventMap look={look} />
    <node name="lines">
      <node name="line">
        <Sprite sizeMode="custom" />
      </node>
    </node>
    <node name="nodes">
      <node name="place" width={76} height={76}>
        <node name="here" width={200} height={200}>
          <Sprite frame="ui:glow-gold" />
          <node width={104} height={104}>
            <Sprite frame="ui:ring-gold" />
          </node>
        </node>
        <node name="ground" {...full}>
          <Sprite />
        </node>
        <node name="icon" width={50} height={50}>
          <Sprite />
        </node>
        <node name="unexplored" x={30} y={30} width={22} height={22}>
          <Sprite frame="ui:dot-on" />
        </node>
      </node>
    </node>
  </node>
);
