/*
 * Gives the tour its notes on the main screen: patterns of findings to accept, each with its
 * reason, and a way to open the screen, which logs in again before it closes whatever is open.
 */
import { closeAll, relogin, type TourNotes } from '#play';

export default {
  scmain: {
    home: true,
    allow: [
      [/overlaps light\//, 'The selected tab shows its caption once more, in gold.'],
      [/^name\/txt .* overlaps /, 'On the world tab, the name plates scroll beneath the buttons.'],
      [/cut text chatStripLine\/line/, 'The chat strip shows only the beginning of a long message.'],
      [/over midnight|layers: \+lyDFMain/, 'The tour closes the home page, and a reconnection brings it back.'],
      [/dead button bar\/btnEffect/, 'It is the light under the selected tab.'],
    ],
    async open() {
      await relogin();
      closeAll();
    },
  },
} satisfies TourNotes;
