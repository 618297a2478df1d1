import { EXlsName, getTxt, goodsOf, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { payMultiPoint } from '@/recharge/rechargeRules';
import type { TaskRow } from '@/social/tasks/taskRows';
import { taskRowsOf } from '@/social/tasks/taskRules';
import type { ETaskType } from '@/social/tasks/taskTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNewSeverGiftReward: { taskType: ETaskType };
  }
}

/** What the recharge tasks of a week give. */
export class LyNewSeverGiftReward extends UIBase {
  content!: Node;
  list!: ETileListView<TaskRow>;

  override init({ taskType }: { taskType: ETaskType }): void {
    createDialog({ content: this.content, host: this, tid: 'LYNEWSEVERGIFTREWARD_0' });
    const rows = taskRowsOf(taskType).filter(({ point }) => point === payMultiPoint());
    this.list.setRows(
      rows.sort((a, b) => a.id - b.id),
      (cell, { txtDesc, day = 0, reward }) => {
        fill(cell, { text: `${getTxt(EXlsName.TXT_DESC, txtDesc, 'desc')} (${sprintf_g('sameless_130', day)})` });
        part(cell, 'goods', GoodsRowView).show(goodsOf(reward));
      },
    );
  }
}
