import type { TourNotes } from '#play';
import { ask } from '#realm/server/testing';
import { FestivalActivityBPProto } from '../festivalProto';
import { levelRows } from './roadRules';

export default {
  lyFestivalActivityYunYou: {
    during: 'dxjrhd',
    arrange: (player) => void ask(player, FestivalActivityBPProto.MINIGAME_FIGHT, { id: levelRows()[0]!.id }),
  },
} satisfies TourNotes;
