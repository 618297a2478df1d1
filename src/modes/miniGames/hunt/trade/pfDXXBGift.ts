/*
 * Shows the packs whose goods the player picks, and sells them once each slot has a choice. Each
 * refresh builds the rows anew from the tables, the recharge record and picks, so a choice is
 * first stored in picks and then drawn. The choices live only as long as this page object.
 */
import { EXlsName, type Goods, goodsOf, gui, gxls, rowsOf, sprintf_g } from '@/game';
import { type ETileListView, part, TapPage } from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { choicesOf } from '../huntRules';
import type { HuntGiftRow } from '../huntTypes';
import { type ChoiceGift, drawChoiceGift } from './giftCell';
import { PfDXXBStyle, type StyleParams } from './pfDXXBStyle';

const NONE = -1;

/** Packs in which the player picks three of the goods. */
export class PfDXXBGift extends TapPage<StyleParams> {
  list!: ETileListView<ChoiceGift>;

  /** The place of each slot's choice in its list, by pack. */
  private readonly picks = new Map<number, number[]>();

  override init(params: StyleParams): void {
    endWithRows(this.list);
    part(this, 'pfDXXBStyle', PfDXXBStyle).init(params);
    this.on(ChongZhiEvent.RECHARGE_SUCCEED, () => this.refresh());
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    const gifts = rowsOf(EXlsName.DXXB_OPTIONAL_RECHARGE).flatMap((row) => this.giftOf(row));
    // False counts as 0 and true as 1, so sold-out packs sink to the end. The sort is stable, and
    // packs of the same kind keep the order of the table.
    gifts.sort((a, b) => Number(a.isSoldOut) - Number(b.isSoldOut));
    this.list.setRows(gifts, drawChoiceGift, { keepPos });
  }

  private giftOf(choice: HuntGiftRow): ChoiceGift[] {
    const { id, bg: bgIdx } = choice;
    const row = gxls.getter.getByIdAndName(EXlsName.RECHARGE, id);
    if (!row) return [];
    const lists = choicesOf(choice);
    const picks = this.picks.get(id) ?? lists.map(() => NONE);
    const { num, options = [] } = chongZhiMgr.getRecordInfoByPayId(id);
    const left = (row.limit ?? 0) - num;
    const isSoldOut = left <= 0;
    return [
      {
        name: row.name,
        bgIdx,
        reward: goodsOf(row.reward)[0],
        money: row.money ?? 0,
        isSoldOut,
        left: sprintf_g('sameless_191', left),
        slots: lists.map((list, slot): Goods | undefined => {
          const bought = options[slot];
          // A sold-out pack shows what was bought. Otherwise a slot without a choice reads
          // list[-1], which is undefined, and so has no goods.
          return isSoldOut ? bought && [bought.id, bought.num] : list[picks[slot]!];
        }),
        onChoose: (slot) =>
          gui.openLayer('lySelectItem', {
            items: lists[slot]!,
            defaultIdx: picks[slot],
            callback: (index) => {
              // The copy made by with has to be stored: on the first choice [-1, -1, -1] becomes
              // [-1, 4, -1] for slot 1 and index 4, and the old array was never in the map.
              this.picks.set(id, picks.with(slot, index));
              this.refresh();
            },
          }),
        onBuy: () => (picks.includes(NONE) ? gui.tidTip('PFDXXBGIFT_4') : chongZhiMgr.chong(id, id, picks)),
      },
    ];
  }
}
