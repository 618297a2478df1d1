import { copyNode, fill, type Node, part, UIBase } from '@/ui';
import { ref, Sprite } from '@/ui/kit';
import { getRandomNum } from '@/core/math/random';
import type { Point } from '@/engine/math';
import { BLOCKED, getIdByPos, type HuntCells, SIDE } from '../huntMap';
import { amberAt, getAbsPosByPos, getTileIByPos, lightAt } from './huntPlaces';

const [WIDE, TALL, RISE] = [170, 84, 46];
const LOOKS = 3;
/** How much fog lies where no light falls. */
const DARKEST = 30;
/** How strongly amber shines where a box was opened. */
const AMBER = 120;

/** The maze's floor and rock, and the fog over them. */
export class GroundPanel extends UIBase {
  itemTilePanel!: Node;
  fogPanel!: Node;

  private readonly cells: { x: number; y: number; tile: Node; fog: Node }[] = [];

  /** Draws another maze. Its slabs are chosen by chance. */
  draw(mapData: HuntCells): void {
    if (!this.cells.length) this.build();
    for (const { tile } of this.cells) {
      fill(tile, {
        base: { frame: `hunt:item1_${getRandomNum(0, LOOKS)}` },
        piece: { frame: `hunt:item2_${getRandomNum(0, LOOKS)}` },
        rock: { frame: `hunt:rock_${getRandomNum(0, LOOKS)}` },
      });
    }
    this.redraw(mapData);
  }

  /** Shows where rock has given way. */
  redraw(mapData: HuntCells): void {
    for (const { x, y, tile } of this.cells) {
      const isRock = mapData.get(getIdByPos(x, y))?.type === BLOCKED;
      fill(tile, { rock: isRock, base: !isRock, piece: !isRock });
    }
  }

  shine(lamp: Point, opened: readonly Point[]): void {
    for (const { x, y, tile, fog } of this.cells) {
      const amber = Math.round(AMBER * amberAt({ x, y }, opened));
      fill(tile, { amber: amber > 0 });
      part(tile, 'amber').opacity = amber;
      const opacity = Math.round(DARKEST * (1 - lightAt({ x, y }, lamp, opened)));
      if (opacity !== fog.opacity) fog.opacity = opacity;
    }
  }

  /** Far tiles come first, so that near ones are drawn over them. */
  private build(): void {
    for (let y = SIDE - 1; y >= 0; y--) {
      for (let x = SIDE - 1; x >= 0; x--) {
        const index = getTileIByPos(x, y);
        const [tile, fog] = [this.itemTilePanel, this.fogPanel].map((panel) => cellIn(panel, index));
        tile!.position = fog!.position = getAbsPosByPos(x, y);
        this.cells.push({ x, y, tile: tile!, fog: fog! });
      }
    }
  }
}

/** The panel's first child is the template of all others. */
function cellIn(panel: Node, index: number): Node {
  const [template] = panel.children;
  if (index) panel.addChild(copyNode(template!));
  return panel.children[index]!;
}

export const Ground = () => (
  <node name="ground">
    <GroundPanel itemTilePanel={ref('./itemTilePanel')} fogPanel={ref('./fogPanel')} />
    <node name="cliff" y={330} width={2100} height={1150}>
      <Sprite frame="sprite/hunt/cliff" />
    </node>
    <node name="itemTilePanel">
      <node name="itemP">
        <node name="base" width={WIDE} height={TALL}>
          <Sprite />
        </node>
        <node name="amber" width={WIDE} height={TALL}>
          <Sprite frame="hunt:amber" />
        </node>
        <node name="piece" width={WIDE} height={TALL}>
          <Sprite />
        </node>
        <node name="rock" y={RISE / 2} width={WIDE} height={TALL + RISE}>
          <Sprite />
        </node>
      </node>
    </node>
    <node name="fogPanel">
      <node name="fogP" width={380} height={230}>
        <Sprite frame="hunt:fog" />
      </node>
    </node>
  </node>
);
