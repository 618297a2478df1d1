/*
 * Shows the talents of one world and lets the player step between worlds. `init` subscribes to
 * events, draws the map and starts building the cells over several frames; `showMap` then changes
 * the world and `drawCells` refreshes the cells that exist so far. Cells are found by position in
 * row order, `BRANCH_LENGTH` to a row. A talent raised to its first level leaves its line pending
 * until the detail dialog closes.
 */
import { assign } from '@/core/data/objects';
import { gui } from '@/game';
import { clamp } from '@/engine/math';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import {
  fill,
  instantiate,
  type Node,
  part,
  setNodeRedPoint,
  type Skeleton,
  Sprite,
  stopTweens,
  tween,
  UIBase,
  UIType,
} from '@/ui';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { wanJieMgr } from '../../wanJieMgr';
import { WanJieEvent } from '../../worldEvents';
import { worldName } from '../../worldRules';
import { BRANCH_LENGTH, CELL_COUNT, LuoPanEvent, type RaisedTalent, type Talent } from '../compassTypes';
import { luoPanMgr } from '../luoPanMgr';
import { PfLPTianFuCellItem, talentCell } from './pfLPTianFuCellItem';
import { TALENT_PLACES } from './treeLayout';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLPTianFu: void;
  }
}

/**
 * No child has this index, so a lookup with it finds no line and nothing plays.
 */
const NONE = -1;
const openDetail = (talent: Talent) => gui.openLayer('lyLPTianFuDetail', talent);

/** The talent tree of one world at a time. */
export class LyLPTianFu extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  nBgAnim!: Skeleton;
  nYuanPanAnim!: Skeleton;
  nContainer!: Node;
  lineArr!: Node;

  private mapId = wanJieMgr.worldMap?.curMapId ?? 1;
  /** The line that fills when the detail dialog closes. */
  private playBarIdx = NONE;

  override init(): void {
    for (const skeleton of [this.nBgAnim, this.nYuanPanAnim]) skeleton.play('chuxian|xunhuan');
    this.on(LuoPanEvent.SHENG_JI, (talent) => talent.id !== undefined && this.onRaised(talent));
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.drawCells);
    this.on(WanJieEvent.WORLD_DATA, () => this.showMap(this.mapId));
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => name === 'lyLPTianFuDetail' && this.fillPendingLine());
    fill(this, { btnLeft: () => this.showMap(this.mapId - 1), btnRight: () => this.showMap(this.mapId + 1) });
    this.showMap(this.mapId);
    this.schedule(this.buildCell);
  }

  /** Builds one cell a frame in the hidden container, and shows the tree when it is complete. */
  private buildCell(): void {
    // The number of children is the build's only progress counter, so nothing else may be added to
    // the container. With a branch length of 5, for example, seven children lead to row 1, column
    // 2.
    const index = this.nContainer.children.length;
    const [row, col] = [Math.floor(index / BRANCH_LENGTH), index % BRANCH_LENGTH];
    if (row < CELL_COUNT) {
      const cell = instantiate(talentCell);
      assign(cell, { name: `${row}-${col}`, position: TALENT_PLACES[row]![col], parent: this.nContainer });
      return;
    }
    this.unschedule(this.buildCell);
    // Earlier draws reached only the cells built by then, so the complete set is filled before it
    // becomes visible.
    this.drawCells();
    for (const node of [this.nContainer, this.lineArr])
      tween(node).set({ active: true, opacity: 0 }).to(0.3, { opacity: 255 }).start();
  }

  private showMap(mapId: number): void {
    const last = Math.max(1, wanJieMgr.worldIdMax);
    // The buttons simply ask for one world more or less, and the clamp stops them at the ends.
    // `last` is at least 1, so the range is valid even when no world is open.
    this.mapId = clamp(mapId, 1, last);
    this.playBarIdx = NONE;
    fill(this, {
      lbMapName: worldName(this.mapId),
      btnLeft: { grey: this.mapId <= 1 },
      btnRight: { grey: this.mapId >= last },
    });
    this.drawCells();
    const lit = luoPanMgr.getTianFuLineArr();
    this.lineArr.children.forEach((line, index) => {
      const sprite = part(line, '.', Sprite);
      // A line that is still filling would otherwise overwrite the value set next.
      stopTweens(sprite);
      sprite.fillRange = Number(lit.includes(index));
    });
  }

  private drawCells(): void {
    const grid = luoPanMgr.getTianFuItems(this.mapId);
    const dots = luoPanMgr.getRedPointInfo();
    this.nContainer.children.forEach((cell, index) => {
      const [row, col] = [Math.floor(index / BRANCH_LENGTH), index % BRANCH_LENGTH];
      const talent = grid[row]?.[col];
      // A place without a talent hides its cell but keeps it, since removing it would shift the
      // index of all cells after it.
      cell.active = !!talent;
      if (!talent) return;
      part(cell, '.', PfLPTianFuCellItem).init({ ...talent, cb: openDetail });
      setNodeRedPoint(cell, dots[row]!.red && dots[row]!.col === col, 30, 30);
    });
  }

  private onRaised({ row, col, lv }: RaisedTalent): void {
    this.drawCells();
    // Only the first level lights a line, as later ones find it lit. The index counts row by row:
    // with a branch length of 5, row 2 and column 3 give 13.
    if (lv === 1) this.playBarIdx = BRANCH_LENGTH * row + col;
  }

  private fillPendingLine(): void {
    const line = this.lineArr.children[this.playBarIdx];
    // Resetting the index makes the line play once, so closing the dialog again without a raise
    // animates nothing.
    this.playBarIdx = NONE;
    if (line)
      tween(part(line, '.', Sprite))
        .to(1, { fillRange: 1 }, { easing: 'expoIn' })
        .start();
  }
}
