import { gnet, gui, thisHour } from '@/game';
import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { zMWarMgr } from '../zMWarMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarJmBag: void;
  }
}

/** What the sect's boxes have held. It is shared out after the war. */
export class LyZMWarJmBag extends UIBase {
  content!: Node;
  svList!: ETileListView<GoodsItem>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMWARJMBAG_0', rows: this.svList });
    this.on(ZMWarEvent.GETJMTROVE, () => {
      const held = zMWarMgr.trove.filter(({ id, num }) => id && num > 0);
      this.svList.setRows([...held], (cell, { id, num }) => setItemInfo({ item: cell, id, num }), {
        keepPos: true,
      });
    });
    this.followTime(thisHour, this.ask);
    this.ask();
  }

  private ask(): void {
    this.waitFor(gnet.query(ZMWarProto.GETJMTROVE, {}), undefined, () => gui.closeLayer(this));
  }
}
