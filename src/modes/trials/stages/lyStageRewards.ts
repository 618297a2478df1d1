import { sortByStatus } from '@/game';
import { type ETileListView, type Layers, part, type TileNode, UIBase, UIType } from '@/ui';
import { TaskRowView } from '@/items/kit';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { MAIN_TOWER, type StageGroup, stagesOf } from './stageTasks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyStageRewards: { idx?: number; data: StageGroup };
    lyStageRewardsXInMo: Layers['lyStageRewards'];
  }
}

/** Lists and claims the stage rewards of a tower or of the heart demons. */
export class LyStageRewards extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<ListRecord>;

  private _group = MAIN_TOWER;

  override init({ data }: Layers['lyStageRewards']): void {
    this._group = data;
    this.on(RenWuEvent.UPDATE_ALL, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    this.list.setRows(sortByStatus(stagesOf(this._group)), this.drawStage, { keepPos: true });
  }

  private drawStage(cell: TileNode, { id, detail, rwd, cur, total, status }: ListRecord): void {
    const onClaim = () => this.isWaiting || this.waitFor(renWuMgr.claimTasks({ id }));
    part(cell, '.', TaskRowView).show({ text: detail, rewards: rwd, cur, total, status, onClaim });
  }
}
