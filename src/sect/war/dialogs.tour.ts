import { open, type TourNotes } from '#play';
import { gui } from '@/game';
import { zMWarMgr } from './zMWarMgr';

export default {
  lyZMWarMap: {
    allow: [
      [/21:00\n *texts: -Enemy/, 'The sect has moved. Opened anew, the map shows the new gate and its surroundings.'],
    ],
  },
  lyZMWarBuid: {
    allow: [
      [/after [^]*Nobody here/, 'The sect has moved elsewhere, and the panel shows the gate for which it was opened.'],
      [/after Sun [^]*-Gate/, 'Between two wars, the sect has no gate for which it could open.'],
    ],
    // It shows a place of the open map.
    async open() {
      await open('lyZMWarMap');
      gui.openLayer('lyZMWarBuid', zMWarMgr.selfKey);
    },
  },
  lyZMWarRoundSettle: {
    allow: [[/after [^]*(Round \d|Nobody fell)/, 'It tells of the night after which it came.']],
    // Only the open map knows the round.
    async open() {
      await open('lyZMWarMap');
      gui.openLayer('lyZMWarRoundSettle');
    },
  },
} satisfies TourNotes;
