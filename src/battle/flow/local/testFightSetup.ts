import { gd } from '@/game';
import type { TestCard } from '@/battle/sim/kinds/testFight';
import type { ECardSimpleType } from '../flowTypes';

/** Where the developers' panel stores the test battle on the device; the own side comes first. */
export const TestFightKeys = {
  cards: ['左边阵容', '右边阵容'],
  role: ['左边主角', '右边主角'],
  seed: '随机种子',
} as const;

export interface TestLineUpCard extends TestCard {
  /** An extra skill. */
  skill?: number;
}

export interface TestRole {
  lv?: number;
  name?: string;
  simple?: ECardSimpleType | 0;
  /** `id` holds artifact ids joined by "&". */
  shenqi?: { id?: string | number; lv?: number; star?: number };
}

/** Writes the default back if the key is missing, so that the panel finds something to edit. */
function stored<Value extends object>(key: string, fallback: Value): Value {
  const value = gd.local.get<Value | null>(key, null);
  if (!value) gd.local.set(key, fallback);
  return value ?? fallback;
}

export const testCardsOf = (side: 0 | 1) => stored<TestLineUpCard[]>(TestFightKeys.cards[side], []);
export const testRoleOf = (side: 0 | 1) => stored<TestRole>(TestFightKeys.role[side], { lv: 1, name: '' });
export const testSeed = (): number => gd.local.get(TestFightKeys.seed, 0) || Date.now();
