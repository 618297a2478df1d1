import { sprintf_g } from '@/game';
import { Component, fill, type Node, part, Skeleton, stopTweens, tween } from '@/ui';
import { Float, Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { leaderOf } from '@/battle/flow/enemySide';
import { Figure, FigureView } from '@/cards/kit';
import { DIMMED } from '@/modes/trials/kit/floorInfo';
import type { IPLinkFloorRow } from '../ipLinkTypes';

/** The stones that are drawn, counted from the one that is fought for. */
const OFFSETS = [-2, -1, 0, 1, 2, 3];
const [STEP, SWING, CLIMB_SECONDS] = [210, 150, 0.7];

/** The part of the tower around the next guard: stones that float upwards, left and right in turn. */
export class StonesView extends Component {
  private next = 0;

  /** Climbs if the next floor has changed since the last call. */
  show(floors: readonly IPLinkFloorRow[], next: number, onTap: (floor: IPLinkFloorRow) => void): void {
    OFFSETS.forEach((offset, index) => {
      const floor = floors[next + offset - 1];
      const stone = this.node.children[index]!;
      stone.active = !!floor;
      if (!floor) return;
      stone.x = floor.id % 2 ? -SWING : SWING;
      drawStone(stone, floor, offset);
      fill(stone, { '.': () => onTap(floor) });
    });
    if (this.next && next > this.next) {
      stopTweens(this.node);
      this.node.y = STEP;
      tween(this.node).to(CLIMB_SECONDS, { y: 0 }, { easing: 'smooth' }).start();
    }
    this.next = next;
  }
}

function drawStone(stone: Node, { id, monsterTeam }: IPLinkFloorRow, offset: number): void {
  part(stone, 'figure', FigureView).show(offset < 0 ? null : leaderOf(monsterTeam).cardId);
  part(stone, 'cardSpine', Skeleton).color = offset > 0 ? DIMMED : '#FFFFFF';
  fill(stone, {
    num: { text: sprintf_g('IPLINK_FLOOR', id), color: offset ? ink.faint : ink.gold },
    light: offset === 0,
    lantern: { frame: `sprite/wishes/lantern-${offset < 0 ? 'on' : 'off'}` },
  });
}

/** The next guard stands at the piece's position. A lantern burns on each stone that is cleared. */
export const Stones = (place: Place) => (
  <node {...place}>
    <node name="stones">
      <StonesView />
      {OFFSETS.map((offset, index) => (
        <node name="stone" y={offset * STEP} width={300} height={200}>
          <Glow name="light" y={30} width={420} color="#ffb08a" />
          <node y={-60} width={270} height={160}>
            <Float reach={4} seconds={3 + 0.3 * index} />
            <Sprite frame={`crossover:isle${offset < 0 ? '' : '-dark'}`} />
          </node>
          <node name="lantern" x={92} y={4} width={44} height={61}>
            <Sprite />
          </node>
          <Figure y={-28} scale={0.34} />
          <Text name="num" y={-62} size={size.body} bold outline={2} outlineColor={ink.rim} width={230} height={36} />
        </node>
      ))}
    </node>
  </node>
);
