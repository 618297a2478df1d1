import { colorStr, EMgr, gmgr, gutil_char } from '@/game';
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
};
