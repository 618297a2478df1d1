/**
 * These rules check the requirements of a breakthrough. Both of its screens, the red dots and the realm call
 * `obstacleOf`.
 */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { levelRow } from './cultivationRules';

/** The player as the rule sees them. */
export interface Candidate {
  lv: number;
  canPay: (costs: readonly Goods[]) => boolean;
  isReached: (point: number, target: number) => boolean;
  /** Whether the reward of each condition of the realm has been claimed. */
  received: readonly boolean[];
}

/** A condition of a realm. Once its reward is claimed it stays met, even if the point falls again. */
export interface Condition {
  point: number;
  target: number;
  reward?: Goods;
  link?: number;
  isMet: boolean;
  isReceived: boolean;
}

export type Obstacle = 'topLevel' | 'cultivation' | 'conditions' | 'rewards' | 'items';

const realmRow = (lv: number) => gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, lv);

/** The last level of the realm that a level belongs to. */
const realmEndOf = (lv: number): number => 10 * Math.ceil(lv / 10);

/** The level within its realm, from 1 to 10. */
export const stepOf = (lv: number): number => ((lv - 1) % 10) + 1;

export const isTribulation = (lv: number): boolean => !!realmRow(lv)?.conditions?.length;

/** The items that leaving a level costs besides cultivation. */
export const breakSpendOf = (lv: number): Goods[] => levelRow(lv)?.breakSpend ?? [];

export const costsOf = (lv: number): Goods[] => [...(levelRow(lv)?.levelSpend ?? []), ...breakSpendOf(lv)];

/** The conditions of the player's realm. They can be met and claimed at any of its levels. */
export function conditionsOf({ lv, isReached, received }: Candidate): Condition[] {
  const { conditions = [], rewards, linkId } = realmRow(realmEndOf(lv)) ?? {};
  return conditions.map(([point, target], index) => ({
    point,
    target,
    reward: rewards?.[index],
    link: linkId?.[index],
    isMet: !!received[index] || isReached(point, target),
    isReceived: !!received[index],
  }));
}

/** The first thing that keeps the player from the next level. */
export function obstacleOf(candidate: Candidate): Obstacle | undefined {
  const { lv, canPay } = candidate;
  const conditions = isTribulation(lv) ? conditionsOf(candidate) : [];
  if (!levelRow(lv + 1)) return 'topLevel';
  if (!canPay(levelRow(lv)?.levelSpend ?? [])) return 'cultivation';
  if (!conditions.every(({ isMet }) => isMet)) return 'conditions';
  if (!conditions.every(({ isReceived }) => isReceived)) return 'rewards';
  return canPay(breakSpendOf(lv)) ? undefined : 'items';
}
