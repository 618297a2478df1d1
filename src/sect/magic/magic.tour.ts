/*
 * Lets the tour accept a text difference that names the button's countdown, such as "Reset (5)".
 */
import type { TourNotes } from '#play';

export default {
  lyZMMagicReset: { allow: [[/texts: -Reset \(\d\)/, 'The button can be tapped some seconds after the opening.']] },
} satisfies TourNotes;
