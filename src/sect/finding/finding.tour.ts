import type { TourNotes } from '#play';
import { leaveSect } from '#realm/sect/sects';

export default {
  // The rich account leads a sect; whoever looks for one has none.
  lyZMSearch: { arrange: leaveSect },
} satisfies TourNotes;
