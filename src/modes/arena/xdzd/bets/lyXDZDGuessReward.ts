import { EXlsName, getTxt, gui } from '@/game';
import { createDialog, type ETileListView, type Node, part, type TileNode, UIBase } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { xdzdMgr } from '../xdzdMgr';
import type { GuessReward } from '../xdzdStore';
import { XdzdEvent } from '../xdzdProto';
import { XdzdUtils } from '../xdzdUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXDZDGuessReward: void;
  }
}

/** The bet tasks, which pay in chips. */
export class LyXDZDGuessReward extends UIBase {
  content!: Node;
  list!: ETileListView<GuessReward>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'PFXDZDGUESS_12' });
    this.on([XdzdEvent.RECEIVE_TASK_REWARD, XdzdEvent.GET_INFO], this.showTasks);
    this.showTasks();
  }

  private showTasks(): void {
    this.list.setRows(xdzdMgr.getGuessRewards(), this.drawTask, { keepPos: true });
  }

  private drawTask(cell: TileNode, { id, txt, reward, cur, point, status }: GuessReward): void {
    part(cell, '.', TaskRowView).show({
      text: getTxt(EXlsName.TXT_DESC, txt, 'desc'),
      rewards: [[XdzdUtils.getGuessSpend(), reward]],
      cur,
      total: point,
      status,
      onClaim: () => {
        if (!this.isWaiting) this.waitFor(xdzdMgr.receiveTaskReward(id));
      },
      onGo: () => gui.closeLayer(this),
    });
  }
}
