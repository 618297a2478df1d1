/*
 * Draws two signs into the matching cards of a dialog and leaves the replacing itself to the
 * opener's callback, which only the button runs.
 */
import { convertNum, gui } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import type { SignData } from '../explore/eventLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanReplace: { curSignData: SignData; oldSignData: SignData; cb: () => void };
  }
}

/** Compares a new request for help with the last one, whose place it would take. */
export class LyShenYuanReplace extends UIBase {
  content!: Node;

  override init({ curSignData, oldSignData, cb }: Layers['lyShenYuanReplace']): void {
    createDialog({ content: this.content, host: this, tid: 'LYSHENYUANREPLACE_0' });
    drawSign(part(this, 'new'), curSignData);
    drawSign(part(this, 'old'), oldSignData);
    fill(this, {
      btnReplace: () => {
        cb();
        gui.closeLayer(this);
      },
    });
  }
}

/**
 * The bar is kept between 0 and 1: 150 of 100 fills it, and a maxHp of 0 is divided by as 1. The
 * text beside it shows the numbers unclamped.
 */
function drawSign(card: Node, { name, icon, hp, maxHp, reward }: SignData): void {
  fill(card, {
    name,
    icon: { frame: icon },
    bar: { progress: Math.min(1, Math.max(0, hp / Math.max(1, maxHp))) },
    'bar/txt': `${convertNum(hp)}/${convertNum(maxHp)}`,
  });
  part(card, 'goods', GoodsRowView).show(reward);
}
