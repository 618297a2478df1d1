import { type ETileListView, part, type TileNode } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { wcDataMgr } from '../wcDataMgr';
import { ScorePage } from './scorePage';

export function drawWishTask(cell: TileNode, task: ListRecord, onClaim: () => void): void {
  const { detail, rwd, cur, total, status, linkId } = task;
  const onGo = linkId ? () => uiLink.goto(linkId) : undefined;
  part(cell, '.', TaskRowView).show({ text: detail, rewards: rwd, cur, total, status, onClaim, onGo });
}

/** The event's daily tasks. */
export class PfDFWishCardTask extends ScorePage {
  list!: ETileListView<ListRecord>;

  override init(): void {
    this.on(RenWuEvent.UPDATE_ALL, (names) => {
      if (names.includes('xinYuanDaily')) this.showTasks(true);
    });
    this.onTap();
  }

  override onTap(): void {
    this.showTasks(false);
    this.showScore();
  }

  private showTasks(keepPos: boolean): void {
    const claim = (id: number) => void (this.isWaiting || this.waitFor(wcDataMgr.receiveReward(id)));
    this.list.setRows(wcDataMgr.drawItems, (cell, task) => drawWishTask(cell, task, () => claim(task.id)), { keepPos });
  }
}
