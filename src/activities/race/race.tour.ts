import { startAtLevel, type TourNotes } from '#play';
import { addCard } from '#realm/cards/ownCards';

export default {
  // It runs in a server's first days only.
  lyActivityXFCB: {
    account: 'new',
    arrange(player) {
      startAtLevel(player, 30);
      for (const card of [3101, 7101, 7201]) addCard(player, card, { star: 12 });
    },
  },
} satisfies TourNotes;
