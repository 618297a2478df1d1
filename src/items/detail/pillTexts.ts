/*
 * Adds to the description of two kinds of pill how many were taken and how many are allowed. The
 * dialog prefers these texts to those of context and kind, but an entry in detailTexts for the
 * same effect comes first.
 */
import { colorStr, gutil_char } from '@/game';
import { EBagUseType } from '../itemTypes';
import { pillsTaken, pillsToday } from '../playerStanding';
import type { detailTexts } from './detailTables';

/**
 * The count changes colour once the limit is reached: with a limit of 20, 19 is green and 20 is
 * red.
 */
const usesText = (taken: number, limit: number) => `${colorStr(taken, taken < limit ? '#64cb88' : '#ff7358')}/${limit}`;

export const pillTexts: typeof detailTexts = {
  [EBagUseType.DAN_YAO]({ id, plainText }) {
    const { taken, limit } = pillsTaken(id);
    return `${plainText}\n\n${gutil_char('LYITEMDETAIL_TAKEN')}${usesText(taken, limit)}`;
  },
  [EBagUseType.XIU_LIAN]({ plainText }) {
    const { taken, limit } = pillsToday();
    return `${plainText}\n\n${gutil_char('LYITEMDETAIL_30')}${usesText(taken, limit)}\n${gutil_char('LYITEMDETAIL_29')}`;
  },
};
