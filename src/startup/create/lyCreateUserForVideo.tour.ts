import { open, type TourNotes, wait } from '#play';

export default {
  lyCreateUserForVideo: {
    // The controls are enabled only after the figures have appeared.
    async open() {
      await open('lyCreateUserForVideo');
      await wait(5);
    },
  },
} satisfies TourNotes;
