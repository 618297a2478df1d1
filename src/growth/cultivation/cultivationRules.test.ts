import { expect, it } from 'vitest';
import '#content/testing';
import type { Goods } from '@/config/tables';
import { obstacleOf } from './breakthrough';
import { gainPerInterval, secondsToNextLevel, shownBonus } from './cultivationRules';

const XIU_WEI = 203;
const all = [true, true, true, true];

it.each([
  { lv: 9, lacks: 'items', isReached: false, received: [], obstacle: undefined },
  { lv: 9, lacks: 'cultivation', isReached: true, received: all, obstacle: 'cultivation' },
  { lv: 10, lacks: '', isReached: false, received: [true], obstacle: 'conditions' },
  { lv: 10, lacks: '', isReached: true, received: [true, true, true], obstacle: 'rewards' },
  { lv: 10, lacks: 'items', isReached: true, received: all, obstacle: 'items' },
  { lv: 10, lacks: '', isReached: false, received: all, obstacle: undefined },
  { lv: 150, lacks: '', isReached: true, received: all, obstacle: 'topLevel' },
])('level $lv, lacking "$lacks": $obstacle', ({ lv, lacks, isReached, received, obstacle }) => {
  const canPay = (costs: readonly Goods[]) =>
    costs.every(([id]) => lacks !== (id === XIU_WEI ? 'cultivation' : 'items'));
  expect(obstacleOf({ lv, canPay, isReached: () => isReached, received })).toBe(obstacle);
});

it('drops the fraction of a gain, rounds the shown bonus, and never divides by a gain of 0', () => {
  // Level 1 gains 26 and needs 160.
  const bonus = { allJc: 2500, allJcAbs: 3 };
  expect([gainPerInterval(1, bonus), shownBonus(1, bonus), secondsToNextLevel(1, 10, bonus)]).toEqual([35, 10, 50]);
  expect(secondsToNextLevel(1, 10, { allJc: -10000, allJcAbs: 0 })).toBeUndefined();
  expect(secondsToNextLevel(150, 0, bonus)).toBe(0);
});
