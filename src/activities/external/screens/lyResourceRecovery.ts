/*
 * Fills the dialog once, in `onInit`, from `externalMgr.resFindBack`, and keeps the joint cost for
 * the press of the button. `buyBack` checks that cost against what the player owns and either
 * sends the request or leads to a source of the lacking item. The layer doesn't close itself after
 * sending: the events it listens to do that.
 */
import { convertNum, getNumById, gui, gutil_char, gxls, iconNameOf, sprintf_g } from '@/game';
import { fill, type Node, type RichText, tween, UIBase } from '@/ui';
import { setDayLocalData } from '@/core/data/dayData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { ExternalEvent, type MissedXiuWei } from '../externalData';
import { externalMgr } from '../externalMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyResourceRecovery: void;
  }
}

/** Offers to buy back the cultivation that was missed; once a day it comes by itself. */
export class LyResourceRecovery extends UIBase {
  /** The node that scales and fades in when the layer appears. */
  content!: Node;
  itemShenYou!: Node;
  itemLianDan!: Node;
  btnGo!: Node;
  cost!: RichText;

  /**
   * The cost of both rows together, the same list that is shown and later checked.
   */
  private _costs: MissedXiuWei['spend'] = [];

  override onInit(): void {
    this.on([ExternalEvent.EXTERNAL_NOTIFY_RES_FIND_BACK, ExternalEvent.GET_FIND_BACK_REWARD], () =>
      gui.closeLayer(this),
    );
    gui.onclick(this.btnGo, () => this.buyBack(), true);

    // A source without a record becomes an empty object, which `fillRow` draws with zeros.
    const { shenYou = {}, xiuWeiDan = {} } = externalMgr.resFindBack;
    fillRow(this.itemShenYou, shenYou);
    fillRow(this.itemLianDan, xiuWeiDan);
    this._costs = gxls.getter.accGoodsItem([...(shenYou.spend ?? []), ...(xiuWeiDan.spend ?? [])], 'id', 'num');
    // An empty list joins to an empty string, and `||` then puts the text for free in its place.
    this.cost.text = this._costs.map(costText).join('  ') || gutil_char('FREE');

    const content = this.content;
    // The start values must stand before the tween begins, since it runs from the current ones.
    content.scale = 0.6;
    content.opacity = 0;
    tween(content).to(0.5, { scale: 1, opacity: 255 }, { easing: 'quartOut' }).start();
  }

  private buyBack(): void {
    // The first item that falls short decides: owning 5 of 8 opens its source and sends nothing,
    // owning exactly 8 passes. With no costs nothing is found and the request goes out.
    const missing = this._costs.find(({ id, num }) => getNumById(id) < num);
    if (missing) gotoItemSource({ id: missing.id });
    else externalMgr.sendGetFindBackReward();
  }

  override onClose(): void {
    // Marks the day on closing, whether or not anything was bought.
    setDayLocalData('lyResourceRecovery', true);
  }
}

function fillRow(row: Node, { free = 0, add = 0, xiuWei = 0 }: Partial<MissedXiuWei>): void {
  const write = (name: string, text: string) => {
    fill(row, { [name]: text });
  };
  write('free', String(free));
  write('pay', String(add));
  write('xiuWei', `+${convertNum(xiuWei)}`);
}

const costText = ({ id, num }: { id: number; num: number }): string =>
  sprintf_g('LYRESOURCERECOVERY_1', iconNameOf(id), convertNum(num));
