import { open, type TourNotes } from '#play';
import { gui } from '@/game';

export default {
  lyWJMiniMap: {
    // It closes at once unless a world is shown.
    async open() {
      await open('lyWJMain');
      gui.openLayer('lyWJMiniMap');
    },
    allow: [[/name\/txt .* overlaps|overlaps name\/txt/, 'Names on the map scroll beneath the buttons.']],
  },
} satisfies TourNotes;
