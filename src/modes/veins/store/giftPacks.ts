import { EXlsName, getTxt, type Goods, goodsOf, rowsOf } from '@/game';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { rechargeRow } from '@/recharge/rechargeRules';

export interface GiftItem {
  id: number;
  payID: number;
  title: string;
  titleBgIdx: number;
  items: Goods[];
  money: number;
  openDay: number;
  sort: number;
}

/** The packs of the mountain, in the order in which they are listed. */
export const giftPacks = (): GiftItem[] =>
  rowsOf(EXlsName.SHANG_GU_LING_MAI_GIFT)
    .map(({ id, pay, txtDesc, colour, openDay, sort }) => ({
      id,
      payID: pay,
      openDay: Number(openDay),
      sort,
      title: getTxt(EXlsName.TXT_DESC, txtDesc),
      titleBgIdx: colour - 1,
      items: goodsOf(rechargeRow(pay)?.reward),
      money: rechargeRow(pay)?.money ?? 0,
    }))
    .sort((a, b) => (a.sort && b.sort ? a.sort - b.sort : a.id - b.id));

/** How often a pack can still be bought. */
export const giftsLeft = (payID: number): number =>
  Math.max(0, (rechargeRow(payID)?.limit ?? 0) - chongZhiMgr.getRecordInfoByPayId(payID).num);
