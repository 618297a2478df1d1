import { type ETileListView, part, type TileNode, UIBase, UIType } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import type { ListRecord } from '../records/taskLists';
import { renWuMgr, type TaskClaim } from '../renWuMgr';
import { RenWuEvent } from '../taskEvents';
import type { ETaskType } from '../taskTypes';

/** A screen that lists one kind of tasks. */
export abstract class GrowthList extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  sv!: ETileListView<ListRecord>;

  protected abstract readonly type: ETaskType;
  protected abstract readonly showsProgress: boolean;
  protected abstract claimOf(task: ListRecord): TaskClaim;

  override onInit(): void {
    this.on([PointEvent.CHANGE, RenWuEvent.UPDATE_ALL], () => this.loadList(true));
    this.loadList(false);
  }

  private loadList(keepPos: boolean): void {
    this.sv.setRows(renWuMgr.getRWItems(this.type), this.onItemSetter, { keepPos });
  }

  private onItemSetter(cell: TileNode, task: ListRecord): void {
    const { detail, rwd, cur, total, status, linkId } = task;
    part(cell, '.', TaskRowView).show({
      text: detail,
      rewards: rwd,
      status,
      ...(this.showsProgress && { cur, total }),
      onClaim: () => {
        if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks(this.claimOf(task)));
      },
      onGo: linkId ? () => uiLink.open(linkId) : undefined,
    });
  }
}
