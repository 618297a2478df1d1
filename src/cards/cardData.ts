import type { CardItem } from './store/cardItem';

/** The member `card` of a login and of pushes; a push has only what changed. Open: what belongs to cards adds its own. */
export interface CardData {
  cardItems?: CardItem[];
}

declare module '@/net/loginData' {
  interface LoginData {
    card: CardData;
  }
}
