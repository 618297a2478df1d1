/*
 * Takes a new name and sends it if it passes the checks made here. The price is worked out once,
 * when the dialog opens, and the same list is shown in the cost line and checked by `rename`.
 */
import { type Goods, gui, gutil_char, gxls, hasEnoughSpends, sprintf_g } from '@/game';
import { createDialog, type EditBox, fill, type Node, UIBase } from '@/ui';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import type { CostLineView } from '@/items/kit';
import { userMgr } from '../userMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingUserName: void;
  }
}

/** Renames the player, for free while free changes remain. */
export class LySettingUserName extends UIBase {
  content!: Node;
  editName!: EditBox;
  cost!: CostLineView;

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'LYSETTINGUSERNAME_3' });
    const free = userMgr.getUserDataByKey('freeChange') ?? 0;
    // While free changes remain the price is an empty list, so neither the cost line nor the check
    // asks for goods.
    const price = free > 0 ? [] : (gxls.getter.getGlobalParamById('nameChangeSpend') ?? []);
    this.editName.placeholder = gutil_char('LYSETTINGUSERNAME_0');
    this.cost.show(price);
    fill(this, {
      lbtips: free > 0 ? sprintf_g('LYSETTINGUSERNAME_2', free) : gutil_char('LYSETTINGUSERNAME_1'),
      btnOK: () => this.rename(price),
      btnCancle: () => gui.closeLayer(this),
    });
  }

  private rename(price: readonly Goods[]): void {
    const name = this.editName.text.trim();
    // The name is trimmed first, so spaces alone count as empty, and the current name with spaces
    // around it counts as unchanged.
    if (!name || name === userMgr.name) return gui.tidTip('LYSETTINGUSERNAME_0');
    // The goods come first: if they fall short, the words aren't checked. Either failure leaves
    // the dialog open with the typed name.
    if (!hasEnoughSpends(price) || !sensitiveWordsCheck(name)) return;
    userMgr.reName(name);
    // Closes without waiting for an answer, so a name that is refused later has to be typed again.
    gui.closeLayer(this);
  }
}
