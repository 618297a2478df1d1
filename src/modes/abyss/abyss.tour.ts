import type { TourNotes } from '#play';

export default {
  lyShenYuanTeamSetting: { avoid: { btnCopy: 'It needs the browser’s clipboard.' } },
} satisfies TourNotes;
