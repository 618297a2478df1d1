/*
 * Shows a tool at its present and next level and raises it for the price in between. The dialog
 * keeps only the place of the tool, not the tool itself, so each draw reads the card afresh. A
 * raise goes to cardMgr, and the card update event then draws the new level, ready for another
 * raise.
 */
import { gui, gutil_char, hasEnoughSpends } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { numToChn } from '@/core/text/chineseNumber';
import { CostLineView } from '@/items/kit';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { showNewFaQi } from '../../cardReplies';
import type { SkillDetailExt } from '../../skills/skillTypes';
import type { FaQiEntry } from '../gearTypes';
import { faQiGoods } from './faQiRules';
import { toolLook } from './tools';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFaQiUpLv: SkillDetailExt;
  }
}

/** Raises a magic tool. */
export class LyFaQiUpLv extends UIBase {
  content!: Node;

  /**
   * The card and the slot, in the shape that lvUpFaQi takes.
   */
  private _place = { uniqueId: '', idx: 0 };

  override init({ cardUid = '', idx = 0 }: Layers['lyFaQiUpLv']): void {
    createDialog({ content: this.content, host: this, tid: 'LYFAQIUPLV_1' });
    this._place = { uniqueId: cardUid, idx };
    this.on(SMCardEvent.COMM_UPDATECARD, this.draw);
    this.draw();
  }

  private draw(): void {
    const tool = cardMgr.getCardByUuid(this._place.uniqueId)?.faQi[this._place.idx];
    if (!tool?.id) return;
    // No price means that the highest level is reached: the next block is hidden and the button
    // merely closes the dialog.
    const cost = faQiGoods(tool, 'levelSpend');
    this.drawLevel('now', tool);
    // A tool at level 2 is shown beside the same tool at level 3. An entry without a level counts
    // as level 1.
    if (cost) this.drawLevel('next', { id: tool.id, lv: (tool.lv ?? 1) + 1 });
    part(this, 'cost', CostLineView).show(cost ?? []);
    // While a request is pending, further taps do nothing, so one level isn't paid for twice.
    const raise = () => {
      if (!cost) gui.closeLayer(this);
      else if (!this.isWaiting && hasEnoughSpends(cost)) this.waitFor(cardMgr.lvUpFaQi(this._place), showNewFaQi);
    };
    fill(this, { rising: !!cost, atTop: !cost, btnBaoLiu: { tid: cost ? 'LYFAQIUPLV_0' : 'OK', click: raise } });
  }

  private drawLevel(block: string, tool: FaQiEntry): void {
    const { icon, name, desc } = toolLook(tool);
    fill(part(this, block), {
      icon: { frame: icon },
      skillName: name,
      desc,
      title: gutil_char('sameless_67') + numToChn(tool.lv ?? 1),
    });
  }
}
