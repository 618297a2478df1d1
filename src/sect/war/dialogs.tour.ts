import { open, type TourNotes } from '#play';
import { gui } from '@/game';
import { zMWarMgr } from './zMWarMgr';

export default {
  lyZMWarBuid: {
    // It shows a place of the open map.
    async open() {
      await open('lyZMWarMap');
      gui.openLayer('lyZMWarBuid', zMWarMgr.selfKey);
    },
  },
  lyZMWarRoundSettle: {
    // Only the open map knows the round.
    async open() {
      await open('lyZMWarMap');
      gui.openLayer('lyZMWarRoundSettle');
    },
  },
} satisfies TourNotes;
