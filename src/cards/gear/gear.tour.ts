import type { TourNotes } from '#play';
import { cardMgr } from '../cardMgr';

export default {
  lySMCardDetail: {
    variants: { 'a card that wears everything': () => ({ card: cardMgr.getCardByUuid('first-7201') }) },
  },
} satisfies TourNotes;
