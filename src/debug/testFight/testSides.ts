/*
 * Keeps the two sides of a test fight in the local store, cards and role under separate keys
 * picked by the side's index. Filling in defaults touches a side only while its card list is
 * empty, so a side with cards keeps its role too.
 */
import { EXlsName, gd, gxls } from '@/game';
import { testCardsOf, TestFightKeys, type TestLineUpCard, type TestRole } from '@/battle/flow/local/testFightSetup';

export type SideIndex = 0 | 1;

export interface TestSide {
  cards: TestLineUpCard[];
  role: TestRole;
}

export const SIDES: readonly SideIndex[] = [0, 1];
export const plainRole = (): TestRole => ({ lv: 1, name: '' });

export function storeSide(side: SideIndex, { cards, role }: TestSide): void {
  gd.local.set(TestFightKeys.cards[side], cards);
  gd.local.set(TestFightKeys.role[side], role);
}

/** Gives each side that has no cards the first two cards and the first artifact of the tables. */
export function storeDefaultSides(): void {
  const idsOf = (name: typeof EXlsName.CARD_BASE | typeof EXlsName.SHEN_QI) =>
    Object.keys(gxls.getter.getConfigByName(name) ?? {});
  // Object keys are strings, so ids become numbers here. The first card gets pos 2 and the second
  // pos 1.
  const cards = idsOf(EXlsName.CARD_BASE)
    .slice(0, 2)
    .map((id, index) => ({ id: Number(id), lv: 10, star: 1, pos: 2 - index }));
  const role: TestRole = { ...plainRole(), shenqi: { id: idsOf(EXlsName.SHEN_QI)[0], lv: 10, star: 1 }, simple: 0 };
  for (const side of SIDES) if (!testCardsOf(side).length) storeSide(side, { cards, role });
}
