import type { TourNotes } from '#play';

const ENDS: [RegExp, string] = [/after \w{3} /, 'The map below it closes it when the run ends.'];

export default {
  lyQXDifficulty: { allow: [[/over midnight/, 'The player has chosen long ago, so that news of the run close it.']] },
  lyQXFangShi: {
    allow: [ENDS, [/over midnight/, 'The player is not at a market, so that news of the run close it.']],
  },
  lyQXZhaoXian: { allow: [ENDS] },
  lyQXPass: { allow: [ENDS] },
  lyQXShengYiWu: { allow: [ENDS] },
} satisfies TourNotes;
