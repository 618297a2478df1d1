import { colorStr, convertNum, EMgr, EXlsName, gmgr, gutil_char, gxls, sprintf } from '@/game';
import { userMgr } from '@/player/userMgr';
import { EBagUseType } from '../itemTypes';
import { pillsToday } from '../neighbours';
import type { detailTexts } from './detailTables';

/** A travel pill is worth eight hours of the reward that comes every minute. */
const TRAVEL_MINUTES = 60 * 8;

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
  [EBagUseType.SHEN_YOU_PROMOTE]({ plainText, xlsItem: { effectPara } }) {
    const itemId = Array.isArray(effectPara) ? effectPara[0]?.[1] : undefined;
    const rewards = gmgr.get(EMgr.SHEN_YOU)?.getCurXlx()?.regularReward;
    return sprintf(plainText, convertNum(TRAVEL_MINUTES * (rewards?.find(([id]) => id === itemId)?.[1] ?? 1)));
  },
};
