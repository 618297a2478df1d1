/*
 * Works out the price and the refund of a magic's reset from the sect tables and the magic's
 * present state, and draws both in a dialog. A countdown holds the button back; a tap after it
 * checks the costs, closes the layer and runs the caller's cb. Nothing is spent or sent here, so
 * the reset itself is up to cb.
 */
import { type Goods, gui, gutil_char, gxls, iconNameOf, isItemsEnough, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import type { EJmMagicId } from '@/battle/attributes/sources/magic';
import { colorStr } from '@/core/text/richText';
import { GoodsRowView } from '@/items/kit';
import { zongMenMgr } from '../zongMenMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `name` is the magic's title; `cb` runs once the reset is confirmed. */
    lyZMMagicReset: { id: EJmMagicId; name: string; cb(): void };
  }
}

/** Seconds before a reset can be confirmed. */
const PAUSE = 5;

/** Asks whether to take a magic back to its first level, and shows the cost and what is returned. */
export class LyZMMagicReset extends UIBase {
  content!: Node;

  private _secondsLeft = PAUSE;

  override init({ id, name, cb }: Layers['lyZMMagicReset']): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMMAGIC_2' });
    // A magic without stored info counts as level 1 with no steps and no resets.
    const { resetNum = 0, lv = 1, subLv = 0 } = zongMenMgr.getMagicInfo(id) ?? {};
    const costs = gxls.getter
      .getJmMagicResetSpend(id, resetNum, lv, subLv)
      .map(({ id: item, num }): Goods => [item, num]);
    const refund = gxls.getter
      .getJmMagicResetReturn(id, lv, subLv)
      .map(({ id: item, num }): Goods => [item, num])
      .sort(([a], [b]) => a - b);
    const price = costs.map(
      ([item, num]) => `<img src='${iconNameOf(item)}' width=34 height=34 align=center/>${colorStr(num, '#0f7b34')}`,
    );
    // LYZMMAGIC_4 leads the text only before the first reset, which has a price of its own in the
    // tables.
    fill(this, {
      desc:
        (resetNum ? '' : gutil_char('LYZMMAGIC_4')) + sprintf_g('LYZMMAGIC_5', price.join(' '), name, '100%', '50%'),
      btnOk: () => {
        // A tap during the pause does nothing, whatever the button looks like.
        if (this._secondsLeft > 0) return;
        if (!isItemsEnough(costs)) return gui.tidTip('sameless_121');
        gui.closeLayer(this);
        cb();
      },
    });
    part(this, 'goods', GoodsRowView).show(refund);
    this.schedule(this.countDown, 1);
    // Draws the label with the full 5 seconds at once, since the first tick comes a second later.
    this.showButton();
  }

  private countDown(): void {
    this._secondsLeft--;
    // Stops the ticking at 0; otherwise the count would run on below zero.
    if (this._secondsLeft <= 0) this.unschedule(this.countDown);
    this.showButton();
  }

  private showButton(): void {
    const left = this._secondsLeft;
    const label = gutil_char('LYZMMAGIC_2');
    const isOver = left <= 0;
    fill(this, { btnOk: { text: isOver ? label : `${label} (${left})`, grey: !isOver } });
  }
}
