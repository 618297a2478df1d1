import { EXlsName, getTxt, gutil_char } from '@/game';
import {
  ActivityHeaderView,
  fill,
  type Layers,
  type Node,
  part,
  type ScrollView,
  type TileNode,
  UIBase,
  UIType,
} from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import { FoldingList } from '@/ui/controls/list/foldingList';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { renWuMgr } from '../renWuMgr';
import { RenWuEvent } from '../taskEvents';
import { rewardOf } from '../taskRules';
import type { Chest } from '../taskStore';
import { ETaskType } from '../taskTypes';
import { TaskLinesView } from './chapterRow';
import { type ExploreGroup, exploreGroups } from './exploration';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `id` is the world. */
    lyExploreTask: { id: number };
  }
}

/** A world's exploration tasks, which are completed on the map, and the boxes that their value unlocks. */
export class LyExploreTask extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  SV!: ScrollView;
  svItemP!: Node;
  itemBox!: MilestoneBarView;

  private _worldId = 0;
  private _list!: FoldingList<ExploreGroup>;

  override onInit(): void {
    this._list = new FoldingList({
      scrollview: this.SV,
      item_tpl: this.svItemP,
      host: this,
      draw: drawGroup,
      drawDetail: (detail, { lines }) => part(detail, '.', TaskLinesView).show(lines),
    });
    this.on([RenWuEvent.UPDATE_BAOXIANG, RenWuEvent.UPDATE_ALL], this.refresh);
    this.SV.node.on('scrolling', this.drawArrow, this);
    this.SV.content?.on('size-changed', this.drawArrow, this);
    fill(this, { btnDown: () => this.SV.scrollTo({ y: this.SV.maxOffset.y }, 0.3) });
  }

  override init({ id }: Layers['lyExploreTask']): void {
    this._worldId = id;
    const title = getTxt(EXlsName.TXT_DESC, getTxt(EXlsName.MAP_AREA, id, 'txtDesc')) || undefined;
    part(this, 'header', ActivityHeaderView).show({ title, text: gutil_char('LYEXPLORETASK_1') });
    this.refresh();
    this.drawArrow();
  }

  private refresh(): void {
    const groups = exploreGroups(this._worldId);
    const next = groups.findIndex(({ lines, receivedNum }) => receivedNum < lines.length);
    this._list.update(groups, Math.max(0, next));
    fill(this, { empty: !groups.length });
    this.drawBoxes();
  }

  private drawBoxes(): void {
    const { cur } = renWuMgr.getExploreByWorldId(this._worldId);
    fill(this, { exploreL: cur });
    this.itemBox.show(cur, renWuMgr.getChests(ETaskType.EXPLORE, this._worldId), (cell, box) =>
      this.drawBox(cell, box),
    );
  }

  /** A box that can't be claimed shows its item's details, as any cell does. */
  private drawBox(cell: Node, box: Chest): void {
    const isClaimable = box.status === EReceiveStatus.FINISHED;
    part(cell, 'goods', GoodsRowView).show(rewardOf(box).slice(0, 1), {
      received: box.status === EReceiveStatus.RECEIVED,
      onTap: isClaimable ? () => this.claimBoxes() : undefined,
    });
    fill(cell, { num2: box.activity, dot: isClaimable });
  }

  private claimBoxes(): void {
    if (!this.isWaiting) this.waitFor(renWuMgr.claimChests({ type: ETaskType.EXPLORE, subType: this._worldId }));
  }

  private drawArrow(): void {
    fill(this, { btnDown: this.SV.offset.y < this.SV.maxOffset.y - 1 });
  }
}

function drawGroup(cell: TileNode, { title, lines, receivedNum }: ExploreGroup): void {
  fill(cell, { name: `${title} (${receivedNum}/${lines.length})`, finished: receivedNum === lines.length });
}
