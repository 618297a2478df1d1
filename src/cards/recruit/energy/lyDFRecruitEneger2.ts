import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Layers, type Node, UIBase } from '@/ui';
import { formatColor } from '@/core/text/richText';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { hasRoomFor } from '../askToDraw';
import { ENERGY_ITEM, entriesOf, FIRST_ENERGY_POOL, poolOf } from '../drawRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The pool to select. */
    lyDFRecruitEneger2: number | void;
  }
}

/** Lets the player choose the pool that the energy is spent on. */
export class LyDFRecruitEneger2 extends UIBase {
  /** Holds a button for each pool, named after its id. */
  btns!: Node;
  selectID = FIRST_ENERGY_POOL;

  override init(id: Layers['lyDFRecruitEneger2']): void {
    this.on(SMCardEvent.DFRECRUIT_EXTRACT, () => gui.closeLayer(this));
    fill(this, { btnGo: () => this.draw() });
    for (const button of this.btns.children) {
      const each = Number(button.name);
      fill(button, {
        '.': () => this.select(each),
        price: poolOf(each)?.spendPower ?? 0,
        btnDetail: () => this.preview(each),
      });
    }
    this.select(id || FIRST_ENERGY_POOL);
  }

  private select(id: number): void {
    this.selectID = id;
    const { spendPower = 0, vipLv = 0 } = poolOf(id) ?? {};
    for (const button of this.btns.children) fill(button, { selectNode: Number(button.name) === id });
    fill(this, {
      tTip: vipLv ? sprintf_g('LYDFRECRUITENEGER_3', vipLv) : '',
      tNumber: sprintf_g('LYDFRECRUITENEGER_4', formatColor(spendPower, cardMgr.PowerNum, 2), spendPower),
    });
  }

  private preview(id: number): void {
    gui.openLayer('lyCardSelectSpend3', {
      opener: this,
      hasSelectList: [],
      list: entriesOf(poolOf(id)).map(([card]) => card),
      tTile: gutil_char('LYDFRECRUITENEGER_5'),
      ext: { showStr: sprintf_g('LYDFRECRUITENEGER_1', poolOf(id)?.spendPower ?? 0) },
    });
  }

  private draw(): void {
    if (this.isWaiting) return;
    const { spendPower = 0, vipLv = 0 } = poolOf(this.selectID) ?? {};
    if (chongZhiMgr.vipLv < vipLv) gui.tidTip('LYDFRECRUITENEGER_3', vipLv);
    else if (cardMgr.PowerNum < spendPower) gotoItemSource({ id: ENERGY_ITEM });
    else if (hasRoomFor(1)) this.waitFor(cardMgr.recurit({ id: this.selectID, num: 1 }));
  }
}
