/*
 * Lists the buttons a tour should leave alone, each with its reason.
 */
import type { TourNotes } from '#play';

const RESTARTS = 'It restarts the game.';

export default {
  lyXlsCache: { avoid: { btnLocalHost: RESTARTS, Button: RESTARTS, ok: RESTARTS } },
  lyFightTest: { avoid: { btn_fight: 'It needs a running test battle.' } },
} satisfies TourNotes;
