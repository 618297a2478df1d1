import { gui, gxls } from '@/game';
import { createDialog, fill, type Node, part, showRows, type Toggle, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { zongMenMgr } from '../zongMenMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMAssistSelect: void;
  }
}

const GAP = 110;

/** Chooses the item of a new request for help. */
export class LyZMAssistSelect extends UIBase {
  content!: Node;
  notify!: Toggle;
  private _picked = 0;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMASSIST_7' });
    fill(this, { btnAsk: () => this.ask() });
    this.showItems();
  }

  private showItems(): void {
    const [items = []] = gxls.getter.getJmConfig().assistSelectId ?? [];
    const asked = (zongMenMgr.getAssistInfo()?.tasks ?? []).map(({ id }) => id);
    showRows(part(this, 'items'), items, (cell, id, index) => {
      const isAsked = asked.includes(id);
      cell.x = GAP * (index - (items.length - 1) / 2);
      const cb = () => (isAsked ? gui.tidTip('LYZMASSIST_26') : this.pick(id));
      setItemInfo({ item: part(cell, 'itemCell'), id, cb });
      fill(cell, {
        itemCell: { grey: isAsked },
        picked: id === this._picked,
      });
    });
  }

  private pick(id: number): void {
    this._picked = id === this._picked ? 0 : id;
    this.showItems();
  }

  private ask(): void {
    if (!this._picked) return gui.tidTip('LYZMASSIST_10');
    zongMenMgr.publishAssistTask(this._picked, this.notify.isChecked);
    gui.closeLayer(this);
  }
}
