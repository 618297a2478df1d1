import type { TourNotes } from '#play';

export default {
  lyShenYuanAllTeams: { allow: [[/over midnight/, 'The rich player has a team already, which closes the list.']] },
  lyShenYuanTeamSetting: { avoid: { btnCopy: 'It needs the browser’s clipboard.' } },
} satisfies TourNotes;
