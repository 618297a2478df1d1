/*
 * Asks before a bulk compound is carried out. The opener passes the cost, the rewards and optional
 * callbacks; init draws them, and either button closes the layer and then runs its callback. The
 * dialog itself sends no request.
 */
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { convertNum, gui, iconNameOf, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '../../kit/goodsRow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMakeTips: { spend: GoodsItem; reward: GoodsItem[]; surecb?: () => void; cancelcb?: () => void };
  }
}

/** Shows what compounding all equipment of a kind costs and gives, and asks for a confirmation. */
export class LyMakeTips extends UIBase {
  content!: Node;

  /**
   * Takes a single cost item, since the text has room for one icon and one amount.
   */
  override init({ spend, reward, surecb, cancelcb }: Layers['lyMakeTips']): void {
    createDialog({ content: this.content, host: this, tid: 'LYLDLQMain_19' });
    part(this, 'goods', GoodsRowView).show(reward);
    const icon = iconNameOf(spend.id);
    fill(this, {
      lbTxt: sprintf_g('LYMAKETIPS_0', icon, convertNum(spend.num)),
      btnCancel: () => this.answer(cancelcb),
      btnSure: () => this.answer(surecb),
    });
  }

  private answer(callback?: () => void): void {
    // Closing comes first, so the callback is free to open another layer. Without a callback the
    // button just closes.
    gui.closeLayer(this);
    callback?.();
  }
}
