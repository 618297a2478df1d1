import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import type { BigLevelRow } from '@/player/playerRows';
import { foundAt } from '../../items/sources';
import { range, roughly } from '../../numbers';
import { pointId } from '../../shell/points';
import { bubbleItem, headFrameItem, titleItem } from '../looks';
import { MEDITATION, PILL_PANEL } from './links';
import { attributePill, BREAK_PILL, HOUR_PILL } from './pills';

const CARDS = 4;
const ROOT_PILL = 1001;

/** The look that each realm gives. */
export const trialLooks = [
  titleItem(0), headFrameItem(1), titleItem(1), bubbleItem(1), headFrameItem(2),
  titleItem(2), bubbleItem(3), titleItem(4), titleItem(3), headFrameItem(4),
  bubbleItem(5), headFrameItem(5), headFrameItem(6), headFrameItem(7), titleItem(5),
]; // prettier-ignore

/** The cost of the tribulation at the end of a realm. Realms count from 1. */
export const breakSpendOf = (realm: number): Goods[] =>
  realm < 3
    ? [[BREAK_PILL, 1]]
    : [
        [BREAK_PILL, 1],
        [EResourceId.XIAN_SHI, roughly(5000 * realm ** 2)],
      ];

/**
 * The four trials of a realm. They pay the pills that the next realm asks for, and the pearl for the tribulation, or jade
 * where no realm follows.
 */
export const trialsOf = (realm: number): Pick<BigLevelRow, 'conditions' | 'rewards' | 'linkId'> => ({
  conditions: [
    [pointId('cardLevel'), 10 * realm - 5],
    [pointId('xiuWeiDan'), 3 * realm],
    [pointId('loginDay'), Math.ceil(realm ** 2 / 8)],
    [pointId('actorLevel'), 10 * realm],
  ],
  rewards: [
    [ROOT_PILL + Math.min(3, Math.floor((realm + 1) / 3)), 5],
    realm % 3 ? [attributePill(((realm - 1) % 4) + 1), 5] : [HOUR_PILL, 2],
    [trialLooks[realm - 1]!, 1],
    realm < trialLooks.length ? [BREAK_PILL, 1] : [EResourceId.XIAN_YU, 1000],
  ],
  linkId: [CARDS, PILL_PANEL, 0, 0],
});

export default foundAt(MEDITATION, [BREAK_PILL, HOUR_PILL, ...range(ROOT_PILL, 4), ...range(1, 4).map(attributePill)]);
