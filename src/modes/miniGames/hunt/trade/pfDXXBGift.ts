import { EXlsName, type Goods, goodsOf, gui, gxls, rowsOf, sprintf_g } from '@/game';
import { type ETileListView, fill, part, showRows, TapPage, type TileNode } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { isSoldOut, soldOutLast } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { priceText } from '@/recharge/rechargeUtils';
import { choicesOf } from '../huntRules';
import { PfDXXBStyle, type StyleParams } from './pfDXXBStyle';

interface Gift {
  id: number;
  name: string;
  money: number;
  reward: readonly Goods[];
  bgIdx: number;
  /** The goods to pick from, by slot. */
  rewards: readonly Goods[][];
  /** What was picked at the purchase. */
  selectReward: readonly Goods[];
  limit: number;
  bought: number;
}

const SLOTS = 3;

/** Packs in which the player picks three of the goods. */
export class PfDXXBGift extends TapPage<StyleParams> {
  list!: ETileListView<Gift>;

  /** The index of each slot's choice, by pack. */
  private readonly picks = new Map<number, (number | undefined)[]>();

  override init(params: StyleParams): void {
    part(this, 'pfDXXBStyle', PfDXXBStyle).init(params);
    this.on(ChongZhiEvent.RECHARGE_SUCCEED, () => this.refresh());
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    const gifts = rowsOf(EXlsName.DXXB_OPTIONAL_RECHARGE).flatMap((choice): Gift[] => {
      const row = gxls.getter.getByIdAndName(EXlsName.RECHARGE, choice.id);
      if (!row) return [];
      const { num: bought, options = [] } = chongZhiMgr.getRecordInfoByPayId(choice.id);
      return [
        {
          ...{ id: choice.id, name: row.name, money: row.money ?? 0, reward: goodsOf(row.reward), bgIdx: choice.bg },
          ...{ rewards: choicesOf(choice), limit: Number(row.limit), bought },
          selectReward: options.map(({ id, num }): Goods => [id, num]),
        },
      ];
    });
    this.list.setRows(soldOutLast(gifts), this.drawGift, { keepPos });
  }

  private drawGift(cell: TileNode, gift: Gift): void {
    const { id, name, money, reward, bgIdx, rewards, selectReward, limit, bought } = gift;
    const isDone = isSoldOut(gift);
    const picks = this.picks.get(id) ?? [];
    const [item, num] = reward[0] ?? [0, 0];
    setItemInfo({ item: part(cell, 'reward'), id: item, num });
    showRows(part(cell, 'slots'), rewards, (slot, goods, index) => {
      const picked = isDone ? selectReward[index] : goods[picks[index] ?? -1];
      const choose = isDone ? undefined : () => this.choose(gift, index);
      fill(slot, { empty: { show: !picked, click: () => choose?.() }, goods: !!picked });
      if (picked) setItemInfo({ item: part(slot, 'goods'), id: picked[0], num: picked[1], cb: choose });
    });
    fill(cell, {
      title: name,
      art: { frame: `hunt:pack-${Math.min(4, bgIdx + 1)}`, grey: isDone },
      left: sprintf_g('sameless_191', limit - bought),
      btnBuy: { show: !isDone, text: priceText(money), click: () => this.buy(id) },
      soldOut: isDone,
    });
  }

  private choose({ id, rewards }: Gift, slot: number): void {
    const picks = this.picks.get(id) ?? [];
    gui.openLayer('lySelectItem', {
      items: rewards[slot]!,
      defaultIdx: picks[slot],
      callback: (index) => {
        const now = [...picks];
        now[slot] = index;
        this.picks.set(id, now);
        this.refresh();
      },
    });
  }

  private buy(id: number): void {
    const picks = Array.from({ length: SLOTS }, (_, slot) => this.picks.get(id)?.[slot] ?? -1);
    if (picks.includes(-1)) gui.tidTip('PFDXXBGIFT_4');
    else chongZhiMgr.chong(id, id, picks);
  }
}
