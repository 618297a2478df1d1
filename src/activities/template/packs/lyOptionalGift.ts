import { convertNum, getItemIconByID, type Goods, gui, gutil_char, hasEnoughSpends, sprintf, sprintf_g } from '@/game';
import { type CountdownView, fill, type Node, part, showRows, stopTweens, tween, UIBase, UIType } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { showItemDetail } from '@/items/cells/showItemDetail';
import type { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { priceText } from '@/recharge/rechargeUtils';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { EBezierListView } from '@/ui/controls/list/eBezierListView';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { type ChoicePack, choicePacksOf } from './choicePacks';
import { isShowOptionGift, noteVisit } from './packDots';
import { JrzxActivityEvent } from './packEvents';
import { forgetPicks, NO_PICK, type Picks, picksOf } from './picks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyOptionalGift: void;
  }
}

const [SOLD_OUT, ON_SALE] = ['ff7358', '63e172'];
/** The labels of a pack's tag: chosen, and not. */
const [CHOSEN, OTHER] = ['#fefdcb', '#b09665'];

/** The price in money, or the number of the item that is asked for. */
function priceOf({ money, xianYu }: ChoicePack): string {
  if (money) return priceText(money);
  return xianYu?.[0] ? convertNum(xianYu[0][1]) : gutil_char('FREE');
}

const coinOf = ({ money, xianYu }: ChoicePack) => ({
  show: !money && !!xianYu?.[0],
  frame: xianYu?.[0] ? getItemIconByID(xianYu[0][0]) : null,
});

/** The merchant's baskets. The player fills the empty places and buys the whole. */
export class LyOptionalGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: EBezierListView<ChoicePack>;
  timeL!: CountdownView;
  /** The places that the player fills. */
  slots!: Node;
  rewards!: GoodsRowView;

  private _index = 0;

  override init(): void {
    this.on(JrzxActivityEvent.SELECT, this.refresh);
    this.on([TemplateActivityEvent.CHANGE, TemplateActivityEvent.CHANGE_INFO], this.refresh);
    this.on(TimeTriggerEvent.H_24, this.onMidnight);
    fill(this, { btnBuy: () => this.buy() });
    this.on(TemplateActivityEvent.BEREADY, this.begin);
    noteVisit();
    this.begin();
  }

  /** Begins with the first basket that is still on sale. */
  private begin(): void {
    const { packs } = this;
    this._index = Math.max(
      0,
      packs.findIndex(({ isSoldOut }) => !isSoldOut),
    );
    this.refresh();
    if (packs.length) this.list.select_item(this._index);
  }

  private get activityId(): number {
    return tempActivityMgr.getActivityIdByType(ETemplateActivity.JRZX);
  }
  private get packs(): ChoicePack[] {
    const { activityId, subId } = tempActivityMgr.getActivityIdsByName(ETemplateActivity.JRZX, 'lyOptionalGift');
    return choicePacksOf(activityId, subId);
  }

  /** Yesterday's picks are dropped, and at the end of the visit the boat sails. */
  private onMidnight(): void {
    if (isShowOptionGift()) {
      forgetPicks(
        this.activityId,
        this.packs.map(({ id }) => id),
      );
      return this.refresh();
    }
    gui.closeLayer('lyOptionalGiftSelect');
    gui.closeLayer(this);
    gui.tidTip('sameless_178');
  }

  private refresh(): void {
    const { packs } = this;
    const pack = packs[this._index];
    const { endTs = 0 } = tempActivityMgr.getInfoByType(ETemplateActivity.JRZX);
    this.timeL.until(endTs, { template: gutil_char('LYOPTIONALGIFT_9') });
    this.list.setRows(packs, (cell, each, index) => {
      const isChosen = index === this._index;
      fill(cell, {
        '.': () => this.choose(index),
        img_select: isChosen,
        price: { text: priceOf(each), color: isChosen ? CHOSEN : OTHER },
          coin: coinOf(each),
      });
    }, { keepPos: true, effect: false }); // prettier-ignore
    fill(this, {
      gift: !!pack,
      empty: !pack,
      btnLeft: { show: this._index > 0, click: () => this.choose(this._index - 1) },
      btnRight: { show: this._index < packs.length - 1, click: () => this.choose(this._index + 1) },
    });
    if (pack) this.showPack(pack);
  }

  private choose(index: number): void {
    if (index === this._index) return;
    this._index = index;
    this.refresh();
    this.list.select_item(index);
    const gift = part(this, 'gift');
    stopTweens(gift);
    Object.assign(gift, { scale: 0.9, opacity: 120 });
    tween(gift).to(0.3, { scale: 1, opacity: 255 }, { easing: 'quartOut' }).start();
  }

  private showPack(pack: ChoicePack): void {
    const picks = picksOf(this.activityId, pack.id);
    showRows(this.slots, pack.groups, (slot, group, index) =>
      this.drawSlot(slot, pack, index, group[picks[index] ?? NO_PICK]),
    );
    this.rewards.show(pack.goods);
    const limited = pack.limitType !== ELimitTimeType.NONE;
    const period = gutil_char<string[]>('LYOPTIONALGIFT_11')[pack.limitType] ?? '';
    const counts = [period, pack.isSoldOut ? SOLD_OUT : ON_SALE, pack.bought, pack.limit];
    fill(this, {
      name: pack.name,
      limit: limited ? sprintf(gutil_char('LYOPTIONALGIFT_10'), ...counts) : '',
      soldOut: pack.isSoldOut,
      discount: !pack.isSoldOut && pack.multiple > 100,
      'discount/txt': sprintf_g('LYOPTIONALGIFT_8', pack.multiple),
      btnBuy: { show: !pack.isSoldOut, text: buyText(pack) },
      'btnBuy/coin': coinOf(pack),
    }); // prettier-ignore
  }

  private drawSlot(slot: Node, pack: ChoicePack, index: number, picked: Goods | undefined): void {
    const choose = () => {
      if (!pack.isSoldOut) gui.openLayer('lyOptionalGiftSelect', { index, data: pack, activityId: this.activityId });
    };
    fill(slot, {
      '.': () => (picked ? showItemDetail(picked[0]) : choose()),
      vacant: !picked,
      icon: { frame: picked ? getItemIconByID(picked[0]) : null },
      num: picked ? sprintf_g('LYOPTIONALGIFT_0', convertNum(picked[1])) : '',
      btnChange: { show: !!picked && !pack.isSoldOut, click: choose },
    });
  }

  private buy(): void {
    const pack = this.packs[this._index];
    if (!pack || pack.isSoldOut) return;
    const picks: Picks = picksOf(this.activityId, pack.id);
    if (pack.groups.some((group, index) => !group[picks[index] ?? NO_PICK])) return gui.tidTip('LYOPTIONALGIFT_7');
    if (!pack.money && !hasEnoughSpends(pack.xianYu ?? [])) return;
    chongZhiMgr.chong(pack.id, this.activityId, [...picks]);
  }
}

function buyText(pack: ChoicePack): string {
  if (pack.money) return sprintf_g('LYOPTIONALGIFT_2', pack.money);
  return pack.xianYu?.[0] ? sprintf_g('LYOPTIONALGIFT_3', priceOf(pack)) : gutil_char('LYOPTIONALGIFT_1');
}
