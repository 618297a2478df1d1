import { open, type TourNotes, wait } from '#play';

export default {
  lyCreateUserForVideo: {
    // Its controls come to life once the figures have appeared.
    async open() {
      await open('lyCreateUserForVideo');
      await wait(5);
    },
  },
} satisfies TourNotes;
