import { EFormationAssistType } from '@/cards/cardTypes';
import '@/cards/cardData';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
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
export function firstCards({ rich }: Pick<Newcomer, 'rich'>): CardItem[] {
  const rows = Object.values(gxls.getter.getConfigByName(EXlsName.CARD_BASE) ?? {});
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
