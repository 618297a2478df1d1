import type { TourNotes } from '#play';

export default {
  lyQXDifficulty: { allow: [[/over midnight/, 'The player has chosen long ago, so that news of the run close it.']] },
  lyQXFangShi: { allow: [[/over midnight/, 'The player is not at a market, so that news of the run close it.']] },
} satisfies TourNotes;
