/*
 * Lists the controls that the tour avoids, each with its reason.
 */
import type { TourNotes } from '#play';

export default {
  lySettingUser: { avoid: { btnCopy: 'The clipboard needs a browser.' } },
  lySettingSys: { avoid: { exit: 'It restarts the game.' } },
} satisfies TourNotes;
