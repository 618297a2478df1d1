import { seed } from '@/battle/sim/random';
import { EFormationAssistType } from '@/cards/cardTypes';
import '@/cards/cardData';
import { FormationLength } from '@/cards/formation/formationTypes';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { getRandomItems } from '@/core/math/random';
import type { Player } from '../server/player';
import { type Newcomer, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    cards: CardItem[];
  }
}

/** Who stands by a new player: a guard, a healer and a blade. */
const COMPANIONS = [2301, 1401, 3201];
const RICH = { lv: 100, star: 10 };

/** The cards that may stand in a formation, by whose they are. A mode that lends cards adds its own. */
export const cardsOf: Partial<Record<EFormationAssistType, (player: Player) => readonly CardItem[]>> = {
  [EFormationAssistType.SELF]: ({ view }) => view.cards,
};

/** The same for a player whenever it is asked, since the first formation names them. */
export function firstCards({ rich, standIn }: Pick<Newcomer, 'rich' | 'standIn'>): CardItem[] {
  const rows = Object.values(gxls.getter.getConfigByName(EXlsName.CARD_BASE) ?? {});
  if (standIn) {
    const { lv } = standIn;
    const count = Math.min(FormationLength, 2 + Math.floor(lv / 4));
    const fitting = rows.filter(({ initialStar }) => initialStar <= 3 + lv / 10);
    return getRandomItems(fitting, count, seed(standIn.seed)).map(({ id, initialStar }) => ({
      uniqueId: `first-${id}`,
      id,
      lv,
      star: Math.max(initialStar, Math.floor(lv / 10)),
    }));
  }
  const mine = rich ? rows : rows.filter(({ id }) => COMPANIONS.includes(id));
  return mine.map(({ id, initialLevel, initialStar }) => ({
    uniqueId: `first-${id}`,
    id,
    lv: initialLevel,
    star: initialStar,
    ...(rich && RICH),
  }));
}

export default system({
  start: (newcomer) => ({ cards: firstCards(newcomer) }),
  login: ({ data }) => ({ card: { cardItems: data.cards } }),
});
