import { goodsOf, gui, sortByStatus, sprintf_g } from '@/game';
import { createDialog, type ETileListView, type Node, part, type TileNode, UIBase } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { QiuXianEvent, QiuXianProto } from '../qiuXianProto';
import { boxStatusOf, qiuXianMgr } from '../qiuXianMgr';
import { roadBoxes } from '../qiuXianRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyqxBoxReward: void;
  }
}

const chests = () => sortByStatus(roadBoxes().map((box) => ({ ...box, status: boxStatusOf(box) })));

/** The star chests with their rewards. */
export class LyqxBoxReward extends UIBase {
  content!: Node;
  list!: ETileListView<ReturnType<typeof chests>[number]>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'LYQXMAIN_0' });
    this.on([QiuXianEvent.BAO_XIANG, QiuXianEvent.NOTIFY, QiuXianEvent.QING_QIU_SHU_JU], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    this.list.setRows(chests(), this.drawChest, { keepPos: true });
  }

  private drawChest(cell: TileNode, { boxStar, reward, status }: ReturnType<typeof chests>[number]): void {
    part(cell, '.', TaskRowView).show({
      text: sprintf_g('LYQXMAIN_21', boxStar),
      rewards: goodsOf(reward),
      status,
      onClaim: () => this.isWaiting || this.waitFor(qiuXianMgr.ask(QiuXianProto.BAO_XIANG, {})),
      onGo: () => gui.closeLayer(this),
    });
  }
}
