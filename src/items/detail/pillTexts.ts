import { colorStr, convertNum, EMgr, EXlsName, gmgr, gutil_char, gxls, sprintf } from '@/game';
import { userMgr } from '@/player/userMgr';
import { travelPillGain } from '@/world/godTravel/godTravelRules';
import { EBagUseType } from '../itemTypes';
import { pillsToday } from '../playerStanding';
import type { detailTexts } from './detailTables';

const usesText = (taken: number, limit: number) => `${colorStr(taken, taken < limit ? '#64cb88' : '#ff7358')}/${limit}`;

export const pillTexts: typeof detailTexts = {
  [EBagUseType.DAN_YAO]({ id, plainText }) {
    const { cur, max } = gmgr.get(EMgr.ADDITIONAL)?.getDanYaoProgress(id) ?? { cur: 0, max: 1 };
    return `${plainText}\n\n${gutil_char('LYITEMDETAIL_TAKEN')}${usesText(cur, max)}`;
  },
  [EBagUseType.XIU_LIAN]({ plainText }) {
    const { taken, limit } = pillsToday();
    return `${plainText}\n\n${gutil_char('LYITEMDETAIL_30')}${usesText(taken, limit)}\n${gutil_char('LYITEMDETAIL_29')}`;
  },
  [EBagUseType.PAY_XIU_WEI_DAN]({ plainText, xlsItem }) {
    const perLevel = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.lv)?.xiuWei ?? 0;
    return sprintf(plainText, convertNum((Number(xlsItem.effectPara ?? 0) / 10) * perLevel));
  },
  [EBagUseType.SHEN_YOU_PROMOTE]({ plainText, xlsItem }) {
    const [, num] = travelPillGain(xlsItem, gmgr.get(EMgr.SHEN_YOU).getCurXlx().regularReward);
    return sprintf(plainText, convertNum(num));
  },
};
