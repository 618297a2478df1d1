import type { TourNotes } from '#play';

export default {
  lyWJMain: {
    allow: [
      [/^name\/txt .* overlaps /, 'The map and its name plates scroll beneath the buttons.'],
      [/over midnight|Cultivation \+/, 'The cultivation that has been gained rises from the figure.'],
    ],
  },
} satisfies TourNotes;
