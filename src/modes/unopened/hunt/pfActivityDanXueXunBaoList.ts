/*
 * Fills the hunt's shared list page with tasks, packs, gift packs or shop goods, as the tab's
 * `ext` selects. init prepares the packs and shop goods once, and show displays the list of the
 * current kind, both at the start and after a tab change. Gift packs are rebuilt for each drawing,
 * because they depend on picks that the player saves in gd.user. Payments go through chongZhiMgr,
 * and shop goods through the buy dialog.
 */
import { EXlsName, gd, type Goods, goodsOf, gui, gxls, hasEnoughSpends, rowsOf, sprintf_g } from '@/game';
import { type ETileListView, fill, TapPage, type TileNode } from '@/ui';
import type { OptionalRechargeRow } from '@/activities/template/packs/packRules';
import type { FigureView } from '@/cards/kit';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EShopId } from '@/core/constants/shops';
import { drawShopCell } from '@/items/kit';
import { openBuyDialog } from '@/items/shop/buy/purchaseKinds';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { goodsOnSale, type ShopGood } from '@/items/shop/shopTerms';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { type ChoiceGift, drawChoiceGift } from '@/modes/miniGames/hunt/trade/giftCell';
import { drawPack, type Pack } from '@/modes/miniGames/hunt/trade/packCell';
import './draftRows';

/** The kinds of lists, which the tabs pass as `ext`. */
enum Kind {
  /**
   * Starting at 1 matches the index of the first list tab and leaves 0 free, since `ext ||
   * Kind.TASKS` would swallow a kind of 0.
   */
  TASKS = 1,
  PACKS,
  GIFTS,
  SHOP,
}

/** Who stands above each list. */
const CARDS: Record<Kind, number> = { [Kind.TASKS]: 7101, [Kind.PACKS]: 4201, [Kind.GIFTS]: 3101, [Kind.SHOP]: 7201 };
const HIGHLIGHTS = 4;
/**
 * The default for a slot without a saved choice; the choice dialog also reads id 0 as none.
 */
const NO_PICK = { id: 0, num: 0 };

/**
 * Pay 7 and slot 2 give `CANGBAOMIJING_7_2`. Choices are saved under this form, so changing it
 * would lose them.
 */
const keyOf = (pay: number, slot: number) => `CANGBAOMIJING_${pay}_${slot}`;
const pickOf = (pay: number, slot: number) => gd.user.get(keyOf(pay, slot), NO_PICK);

/** One of four lists: tasks, packs, packs of choice and a shop. What it lists is read once. */
export class PfActivityDanXueXunBaoList extends TapPage<unknown, number> {
  taskSv!: ETileListView<unknown>;
  bzSv!: ETileListView<Pack>;
  giftSv!: ETileListView<ChoiceGift>;
  specialSv!: ETileListView<ShopGood>;
  figure!: FigureView;

  private _type = Kind.TASKS;
  /** Whether each kind's list has been filled. */
  private readonly _initTips: Partial<Record<Kind, boolean>> = {};
  private packs: Pack[] = [];
  private goods: ShopGood[] = [];

  override init(_data: unknown, _index?: number, ext?: Kind): void {
    this._type = ext || Kind.TASKS;
    this.packs = rowsOf(EXlsName.BZ_RECHARGE).flatMap(({ id, pay, reward, limit }): Pack[] => {
      const row = gxls.getter.getByIdAndName(EXlsName.RECHARGE, pay);
      // A pack whose RECHARGE row is missing is left out: flatMap drops the empty array.
      if (!row) return [];
      const { money, xianYu = [] } = row;
      const isSoldOut = limit <= 0;
      const buy = () => {
        // A pack with a money price goes straight to payment; without one, the player must first
        // have enough to cover `xianYu`.
        if (isSoldOut) gui.tidTip('LYACTIVITYSYXSGIFT_0');
        else if (money || hasEnoughSpends(xianYu)) chongZhiMgr.chong(pay, id);
      };
      const left = sprintf_g('PFACTIVITYCANGBAOLIST_1', limit);
      return [{ iconIdx: 2, money, price: xianYu[0], reward: goodsOf(reward), isSoldOut, left, onBuy: buy }];
    });
    this.goods = goodsOnSale(shangHuiMgr.getShop(EShopId.DXXB1));
    this.show();
  }

  override onTap(_data: unknown, _index: number, ext: Kind): void {
    // Tapping the tab already shown changes nothing. A missing `ext` passes this check and falls
    // back to the tasks.
    if (ext && ext === this._type) return;
    this._type = ext || Kind.TASKS;
    this.show();
  }

  private show(): void {
    const { _type: type } = this;
    // A kind's first showing asks for the effect and does not keep the position; later ones do the
    // reverse. Both must be read before the flag is raised below.
    const options = { keepPos: !!this._initTips[type], effect: !this._initTips[type] };
    fill(this, {
      taskSv: type === Kind.TASKS,
      bzSv: type === Kind.PACKS,
      giftSv: type === Kind.GIFTS,
      specialSv: type === Kind.SHOP,
    });
    if (type === Kind.TASKS) this.taskSv.setRows([], () => {}, options);
    else if (type === Kind.PACKS) this.bzSv.setRows(this.packs, drawPack, options);
    else if (type === Kind.GIFTS) this.giftSv.setRows(this.giftsOnSale(), drawChoiceGift, options);
    else this.specialSv.setRows(this.goods, this.drawGood, options);
    this._initTips[type] = true;
    this.figure.show(CARDS[type], { folder: ECardSpineUrl.BIG });
  }

  private drawGood(cell: TileNode, good: ShopGood, index: number): void {
    const { row, isSoldOut } = good;
    const buy = () => (isSoldOut ? gui.tidTip('LYSHANGHUISELECT_13') : openBuyDialog(row.shopId, row.id));
    drawShopCell(cell, good, buy, sprintf_g('PFACTIVITYCANGBAOLIST_0', row.maxNum ?? 0));
    fill(cell, { special: index < HIGHLIGHTS });
  }

  // --- Packs of choice

  private giftsOnSale(): ChoiceGift[] {
    return rowsOf(EXlsName.OPTIONAL_RECHARGE).flatMap((row) => this.giftOf(row));
  }

  private giftOf({ id, pay, reward, limit = 0, ...row }: OptionalRechargeRow): ChoiceGift[] {
    const sale = gxls.getter.getByIdAndName(EXlsName.RECHARGE, pay);
    // Returns one gift or none, so that flatMap skips rows without a payment id or a matching
    // RECHARGE row.
    if (!pay || !sale) return [];
    const lists = [row.optionalReward1, row.optionalReward2, row.optionalReward3].map((goods) =>
      gxls.getter.accIdNumByXlsGoods(goods),
    );
    // Turns saved goods into indexes of the present lists, by id and amount. With 1101 x5 and 1102
    // x5 on offer, a saved 1102 x5 gives 1; goods no longer offered give -1, and the slot counts
    // as unfilled.
    const picks = lists.map((list, slot) => {
      const saved = pickOf(pay, slot);
      return list.findIndex((item) => item.id === saved.id && item.num === saved.num);
    });
    const isSoldOut = limit <= 0;
    const choose = (slot: number) => {
      if (isSoldOut) return gui.tidTip('LYACTIVITYSYXSGIFT_0');
      // The dialog does not close itself on confirming, so it is closed here. The pick must be
      // saved before the redraw, because giftsOnSale reads it back from gd.user.
      const surecb = (idx: number, picked: { id: number; num: number }) => {
        gui.closeLayer('lyActivityCangBaoChoose');
        gd.user.set(keyOf(pay, idx), picked);
        this.giftSv.setRows(this.giftsOnSale(), drawChoiceGift, { keepPos: true });
      };
      const [optionalReward, chooseData] = [lists[slot]!, pickOf(pay, slot)];
      gui.openLayer('lyActivityCangBaoChoose', { idx: slot, optionalReward, chooseData, surecb });
    };
    return [
      {
        name: sale.name,
        bgIdx: id,
        reward: goodsOf(reward)[0],
        money: sale.money ?? 0,
        isSoldOut,
        left: sprintf_g('PFACTIVITYCANGBAOLIST_4', limit),
        slots: lists.map((list, slot): Goods | undefined => {
          // An unfilled slot has index -1, which finds nothing, so undefined is handed on for it.
          const picked = list[picks[slot]!];
          return picked && [picked.id, picked.num];
        }),
        onChoose: choose,
        // One unfilled slot is enough to refuse the purchase. The payment gets the indexes as they
        // were when this row was built, so a new choice must rebuild the rows.
        onBuy: () => (picks.includes(-1) ? gui.tidTip('PFACTIVITYCANGBAOLIST_3') : chongZhiMgr.chong(pay, id, picks)),
      },
    ];
  }
}
