import { gui, gxls, sprintf_g } from '@/game';
import { BagEvent } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { fill, type Node, part, UIBase } from '@/ui';
import { AlertStackEvent } from '@/ui/frame/stacks/alertStack';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';

const DEFAULT_SECONDS = 10;

const isCovered = () => gui.getLayerCount() - Number(gui.checkLayer('lyGuideLow')) + gui.getAlertCount() > 0;

/** Offers to use caskets and looks that have just arrived, one kind after another, when nothing covers the world. */
export class RandomBox extends UIBase {
  randomBox!: Node;

  private readonly waiting = new Set<number>();
  private shownId: number | undefined;
  private secondsLeft = 0;

  override onInit(): void {
    const itemIds = gxls.getter.xlxItem2Array(gxls.getter.getWorldConfig().convenientUseItems);
    this.on(BagEvent.BAG_CHANGE, ({ changes }) => {
      for (const { id = 0, num } of changes)
        if (num > 0 && itemIds.includes(id) && id !== this.shownId) this.waiting.add(id);
      // The pop-up of the reward that brought the item may be about to open.
      this.scheduleOnce(this._updateRandomBox, 0.3);
    });
    this.on(BagEvent.ITEM_USE, ({ body }) => body?.items?.some(({ id }) => id === this.shownId) && this.next());
    this.on([LayerStackEvent.UI_CLOSE, AlertStackEvent.ALERT_CLOSE], () => this.scheduleOnce(this._updateRandomBox));
    fill(this, {
      btnOpen: () => this.use(),
      btnClose: () => {
        this.waiting.clear();
        this.next();
      },
    });
  }

  private use(): void {
    const id = this.shownId;
    if (id && !this.isWaiting) this.waitFor(bagMgr.sendUse([{ id, num: bagMgr.getItemNumById(id) }]), () => {});
  }

  private next(): void {
    this.shownId = undefined;
    this.randomBox.active = false;
    this.unschedule(this.countDown);
    this._updateRandomBox();
  }

  private _updateRandomBox(): void {
    if (this.shownId || !this.node.activeInHierarchy || isCovered()) return;
    for (const id of this.waiting) {
      this.waiting.delete(id);
      if (bagMgr.getItemNumById(id)) return this.show(id);
    }
  }

  private show(id: number): void {
    this.shownId = id;
    this.randomBox.active = true;
    setItemInfo({ item: part(this, 'pfItem'), id, num: bagMgr.getItemNumById(id) });
    fill(this, { lbTitle: getItemNameByID(id) });
    this.secondsLeft = (gxls.getter.getWorldConfig().convenientUseTime || DEFAULT_SECONDS) + 1;
    this.countDown();
    this.schedule(this.countDown, 1);
  }

  private countDown(): void {
    // The offer doesn't run out behind a pop-up that has opened since.
    if (isCovered()) return;
    if (--this.secondsLeft <= 0) return this.next();
    fill(this, { btnOpen: sprintf_g('LYWJMAIN_14', this.secondsLeft) });
  }
}
