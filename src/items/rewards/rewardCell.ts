/*
 * Draws a reward of any kind into one cell layout. `drawReward` picks a function from
 * `rewardLooks` by the reward's `$type`; that function draws into the item or the card part and
 * returns a name and quality. These then decide the text, the colour and which part is visible.
 */
import { EMgr, ESpecialRewardType, EXlsName, getTxt, gmgr, gui, gxls, qualityColorHex, type RewardItem } from '@/game';
import { fill, part, type TileNode } from '@/ui';
import { cardMgr } from '@/cards/cardMgr';
import { setInfoLittleCard } from '@/cards/cells';
import { EBagType } from '@/core/constants/bagTypes';
import { ELBDETAILENTERTYPE } from '@/growth/lingBao/lingBaoTypes';
import { bagMgr } from '../bag/bagMgr';
import { getItemNameByID } from '../cells/itemLooks';
import { setItemInfo } from '../cells/setItemInfo';
import type { ItemDetail } from '../cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '../itemTypes';

/** Draws a reward and returns its name and quality; nothing if there is no such thing. */
type RewardLook = (cell: TileNode, reward: RewardItem) => { name: string; quality?: number } | undefined;

/** An artifact or treasure is shown by its fragment. */
function drawTreasure(
  cell: TileNode,
  { name, quality }: { name: number; quality: number },
  star: number,
  detail: ItemDetail,
) {
  // The tap opens the details with the same `detail` that the cell is drawn from, so both show the
  // same fragment and star.
  const cb = () => gui.openLayer('lyItemDetail2', detail);
  setItemInfo({ item: part(cell, 'pfItem'), id: detail.id, star, ext: detail.ext, cb });
  return { name: getTxt(EXlsName.TXT_ITEM, name), quality };
}

const rewardLooks: Record<ESpecialRewardType, RewardLook> = {
  [ESpecialRewardType.ITEM](cell, { id, num, _id }) {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    // Only a reward with an `_id` refers to one particular bag entry; the others are drawn from
    // the table and `num` alone.
    const bagInfo = _id ? bagMgr.getItemBy_id(row?.type ?? 0, _id) : undefined;
    // A level is passed on for `NEI_DAN` items alone, and only if the bag entry was found.
    const lv = row?.type === EBagType.NEI_DAN ? bagInfo?.lv : undefined;
    setItemInfo({ item: part(cell, 'pfItem'), id: Number(id), num, bagInfo, lv });
    return { name: getItemNameByID(Number(id)), quality: row?.quality };
  },
  [ESpecialRewardType.CARD](cell, { id }) {
    // Here `id` is the card's uuid, not a table id, so the table row has to be looked up through
    // `card.id`.
    const card = cardMgr.getCardByUuid(String(id));
    const row = card && gxls.getter.getByIdAndName(EXlsName.CARD_BASE, card.id);
    if (!card || !row) return undefined;
    setInfoLittleCard(part(cell, 'pfCardLittle'), card);
    return { name: getTxt(EXlsName.TXT_CARD, row.txtCard), quality: row.initialStar };
  },
  [ESpecialRewardType.SHEN_QI](cell, { id }) {
    const row = gxls.getter.getByIdAndName(EXlsName.SHEN_QI, id);
    if (!row) return undefined;
    // Where the manager has no data for it, the treasure is drawn at level 0 and star 0.
    const sqInfo = gmgr.get(EMgr.SHEN_QI).getData(row.id) ?? { id: row.id, lv: 0, star: 0 };
    const detail = { id: row.fragmentId, ext: { sqInfo }, detailType: ITEM_DETAIL_TYPE.SHENQI };
    return drawTreasure(cell, row, sqInfo.star, detail);
  },
  [ESpecialRewardType.LING_BAO](cell, { id }) {
    const row = gxls.getter.getByIdAndName(EXlsName.LING_BAO, id);
    if (!row) return undefined;
    const lbInfo = gmgr.get(EMgr.LING_BAO).getOneData(row.id) ?? { id: row.id, lv: 0, star: 0 };
    const ext = { lbInfo, lbEnterType: ELBDETAILENTERTYPE.WITHOUTBTNS };
    return drawTreasure(cell, row, lbInfo.star, { id: row.fragmentId, ext, detailType: ITEM_DETAIL_TYPE.LINGBAO });
  },
};

/** Fills the cell "pfRewardItem" with a reward of any kind. */
export function drawReward(cell: TileNode, reward: RewardItem): void {
  // A reward without a `$type` counts as an item.
  const type = reward.$type ?? ESpecialRewardType.ITEM;
  const look = rewardLooks[type](cell, reward);
  const isCard = type === ESpecialRewardType.CARD;
  // A missing look or quality counts as quality 0, and a quality without a colour of its own gets
  // the grey.
  const color = qualityColorHex[look?.quality ?? 0] ?? '#d2d2d2';
  // Both parts are set on every draw, so a cell that held a card before drops it when it gets an
  // item. Without a look both are hidden.
  fill(cell, {
    itemSK: { color },
    pfItem: !!look && !isCard,
    pfCardLittle: !!look && isCard,
    name: { text: look?.name, color },
  });
}
