/*
 * Lists the goals for matches won and lets the player claim their rewards. init draws the rows
 * once and again on either of two ladder events. Both the goals' status and the progress in each
 * row come from the same win count.
 */
import { goodsOf, gui, sortByStatus, sprintf_g } from '@/game';
import { createDialog, type ETileListView, type Node, part, type TileNode, UIBase } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { lLArenaMgr } from '../../lLArenaMgr';
import { xldcMgr } from '../xldcMgr';
import { XldcEvent } from '../xldcProto';
import { type Goal, goalsOf } from '../xldcRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDCTask: void;
  }
}

/** The rewards for the matches won this week. */
export class LyXLDCTask extends UIBase {
  content!: Node;
  list!: ETileListView<Goal>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYXLDC_10' });
    this.on([XldcEvent.XLDC_DATA_CHANGE, XldcEvent.GET_XLDC_OPEN], this.showTasks);
    this.showTasks();
  }

  /**
   * Counts as 0 until the data has a number.
   */
  private get wins(): number {
    return lLArenaMgr.getXldcData().totalFightWinNum ?? 0;
  }

  private showTasks(): void {
    const goals = goalsOf('xldcWinTimeRewards', this.wins, lLArenaMgr.getXldcData().task?.receivedIds);
    // Sorts a copy by the wins needed, so 5, 1, 3 becomes 1, 3, 5; sortByStatus then has the last
    // word.
    const inOrder = goals.toSorted((a, b) => a.need - b.need);
    this.list.setRows(sortByStatus(inOrder), this.drawTask, { keepPos: true });
  }

  private drawTask(cell: TileNode, { idx, need, reward, status }: Goal): void {
    const row = part(cell, '.', TaskRowView);
    row.show({
      text: sprintf_g('LYXLDC_11', need),
      rewards: goodsOf(reward),
      cur: this.wins,
      total: need,
      status,
      // The goal's own idx is sent, since sorting has moved the rows. A tap while a request is
      // under way does nothing.
      onClaim: () => {
        if (!this.isWaiting) this.waitFor(xldcMgr.receiveTask(idx));
      },
      onGo: () => gui.closeLayer(this),
    });
    gui.onclick(row.claim.received, () => gui.tidTip('LYXLDC_33'));
  }
}
