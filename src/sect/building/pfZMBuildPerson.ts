import { gxls } from '@/game';
import { type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView, TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import type { ChestRow } from '@/social/tasks/taskRows';
import { chestRowsOf, rewardOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { PfBaoXiangItem } from '@/ui/controls/chests/pfBaoXiangItem';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import type { RisingHallView } from './risingHall';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMBuild: TapParams | void;
  }
}

const type = ETaskType.JZ;
const { FINISHED, RECEIVED, UNFINISHED } = EReceiveStatus;
/** How far above its chest the preview of a reward stands. */
const ABOVE = 230;
/** The last chest is the largest. Its threshold stays in line with the others. */
const LAST_SCALE = 1.1;
const VALUE_Y = -54;

/** The building tasks of the week. Claiming them adds to the activity of the whole sect, which opens the chests. */
export class PfZMBuildPerson extends TapPage {
  hall!: RisingHallView;
  chests!: MilestoneBarView;
  list!: ETileListView<ListRecord>;

  private _lastTapped = -1;

  override init(): void {
    fill(this, { preview: false, btnClaimAll: () => this.claim() });
    this.on(RenWuEvent.UPDATE_ALL, () => {
      this.showPoints();
      this.showTasks(true);
    });
    this.on([RenWuEvent.UPDATE_BAOXIANG, PointEvent.CHANGE], this.showPoints);
    this.showPoints();
    this.showTasks(false);
  }

  override onTap(): void {
    fill(this, { preview: false });
  }

  private get points(): number {
    return pointMgr.get(gxls.getter.getPointType(EPointKey.JM_ACTIVITY_PUBLIC, EPointCycleType.WEEKLY));
  }

  private showPoints(): void {
    const { points } = this;
    const rows = chestRowsOf(type);
    const most = rows.at(-1)?.activity ?? 0;
    fill(this, { points: `${points}/${most}` });
    this.hall.show(most ? Math.min(1, points / most) : 0);
    this.chests.show(points, rows, (cell, row, index) => this.drawChest(cell, row, index, row === rows.at(-1)));
  }

  private statusOf({ id, activity }: ChestRow): EReceiveStatus {
    if (renWuMgr.getRankIds(type).includes(id)) return RECEIVED;
    return activity > this.points ? UNFINISHED : FINISHED;
  }

  private drawChest(cell: Node, row: ChestRow, idx: number, end: boolean): void {
    const scale = end ? LAST_SCALE : 1;
    cell.scale = scale;
    Object.assign(part(cell, 'lbValue'), { y: VALUE_Y / scale, scale: 1 / scale });
    const cb = () => this.tapChest(cell, row, idx);
    part(cell, '.', PfBaoXiangItem).init({ idx, end, value: row.activity, status: this.statusOf(row), cb });
  }

  private tapChest(cell: Node, row: ChestRow, index: number): void {
    const isReady = this.statusOf(row) === FINISHED;
    const preview = part(this, 'preview');
    const isOpen = !isReady && !(index === this._lastTapped && preview.active);
    this._lastTapped = index;
    preview.active = isOpen;
    if (isReady && !this.isWaiting) this.waitFor(renWuMgr.claimChests({ type }));
    if (!isOpen) return;
    part(preview, 'goods', GoodsRowView).show(rewardOf(row));
    const edge = (this.chests.node.width - preview.width) / 2 + 30;
    const { x, y } = this.chests.node;
    preview.setPosition(Math.max(-edge, Math.min(edge, x + cell.x)), y + cell.y + ABOVE - preview.height);
  }

  private showTasks(keepPos: boolean): void {
    this.list.setRows(renWuMgr.getRWItems(type), this.drawTask, { keepPos });
    fill(this, { btnClaimAll: renWuMgr.getRWItemsNum(type) > 0 });
  }

  private drawTask(cell: TileNode, { id, title, rwd, cur, total, status, linkId }: ListRecord): void {
    part(cell, '.', TaskRowView).show({
      text: title,
      rewards: rwd,
      cur,
      total,
      status,
      onClaim: () => this.claim(id),
      onGo: linkId ? () => uiLink.goto(linkId) : undefined,
    });
  }

  private claim(id?: number): void {
    if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks({ type, id }));
  }
}
