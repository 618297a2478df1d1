/*
 * Looks up the text for an item id. For two effects it fills the text with a gain worked out from
 * the player's present state, so one id can give different texts at different times. Other items
 * get their table text as it stands.
 */
import { convertNum, EMgr, EXlsName, getTxt, gmgr, gxls, sprintf } from '@/game';
import { userMgr } from '@/player/userMgr';
import { travelPillGain } from '@/world/godTravel/godTravelRules';
import { EBagUseType } from '../itemTypes';

/** An item's description. For a pill whose gain grows with the player, it names the current gain. */
export function itemDescription(id: number): string {
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
  const text = getTxt(EXlsName.TXT_ITEM, row?.txtItem, 'desc');
  if (row?.effect === EBagUseType.PAY_XIU_WEI_DAN) {
    // The parameter counts in tenths: 25 with a xiuWei of 400 gives 2.5 × 400 = 1000. Without a
    // row for the level the gain is 0.
    const perLevel = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.lv)?.xiuWei ?? 0;
    return sprintf(text, convertNum((Number(row.effectPara ?? 0) / 10) * perLevel));
  }
  if (row?.effect === EBagUseType.SHEN_YOU_PROMOTE) {
    const [, num] = travelPillGain(row, gmgr.get(EMgr.SHEN_YOU).getCurXlx().regularReward);
    return sprintf(text, convertNum(num));
  }
  return text;
}
