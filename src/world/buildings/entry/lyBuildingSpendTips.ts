/*
 * Shows one cost and lets the player pay it through the caller's `cb`. The button is redrawn
 * whenever the bag or the player's data changes, so goods that arrive while the dialog is open
 * count at once.
 */
import { getNumById, type Goods, gui, gutil_char, type PendingRequest, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { CostLineView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { BuildingEvent } from '../buildingProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Only the first cost counts. `cb` pays it. */
    lyBuildingSpendTips: { buildLockSpend: readonly Goods[]; cb(): PendingRequest | undefined };
  }
}

/** Asks for the cost of unlocking a building's button. */
export class LyBuildingSpendTips extends UIBase {
  content!: Node;

  override init({ buildLockSpend, cb }: Layers['lyBuildingSpendTips']): void {
    createDialog({ content: this.content, host: this, tid: 'BUILDING_UNLOCK' });
    // An empty list gives id 0 and amount 0, so the code below always has a pair to work with.
    const [id = 0, num = 0] = buildLockSpend[0] ?? [];
    const name = getItemNameByID(id);
    // A function and not a value, because the amount held is read anew for each drawing and each
    // click.
    const canPay = () => getNumById(id) >= num;
    const pay = () => {
      if (this.isWaiting) return;
      // Too little leads to a tip and to the item's sources, and `cb` is not called.
      if (canPay()) return this.waitFor(cb());
      gui.showTips(`${name} ${gutil_char('sameless_121')}`);
      gotoItemSource({ id });
    };
    const drawButton = () => fill(this, { btnPay: { grey: !canPay(), dot: canPay(), click: pay } });

    fill(this, { lbDesc: sprintf_g('LYBUILDINGSPENDTIPS_0', num, name, name) });
    part(this, 'cost', CostLineView).show([[id, num]]);
    drawButton();
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], drawButton);
    // Closes on the unlock itself, so the dialog stays open if the payment does not lead to one.
    this.on(BuildingEvent.UNLOCK_NPC_BTN, () => gui.closeLayer(this));
  }
}
