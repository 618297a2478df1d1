/*
 * Lists the steps of the ceremony's ladder with their progress and rewards. It only displays:
 * claims are made elsewhere, and CHANGE_INFO redraws the list while the dialog is open.
 */
import { colorStr, type Goods, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Node, part, UIBase } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import type { PointTask } from '../../kit/pointTasks';
import { TemplateActivityEvent } from '../templateEvents';
import { tasksOfPart } from '../templateLists';
import { ceremonyPart } from './ceremonyPage';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyKFQDRewardPreview: void;
  }
}

/** All steps of the terrace at a glance. */
export class LyKFQDRewardPreview extends UIBase {
  content!: Node;
  list!: ETileListView<PointTask>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    this.on(TemplateActivityEvent.CHANGE_INFO, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    // The dialog's node name is the key to its part, so renaming the node would lose the steps.
    const { activityId, subId } = ceremonyPart(this.node.name);
    this.list.setRows(
      tasksOfPart(activityId, subId),
      (cell, { cur, total, rewards, status }) => {
        // Progress is capped at the goal: 120 of 60 reads as 60 of 60. The colour compares the
        // uncapped value and turns good once the goal is reached.
        const progress = sprintf_g('LYKFQDREWARDPREIEW_0', Math.min(cur, total), total);
        fill(cell, {
          title: sprintf_g('CEREMONY_STEP', total) + colorStr(progress, cur < total ? ink.darkBad : ink.darkGood),
        });
        part(cell, 'goods', GoodsRowView).show(gxls.getter.accIdNumByXlsGoods(rewards as Goods[]), {
          received: status === EReceiveStatus.RECEIVED,
        });
      },
      { keepPos: true },
    );
  }
}
