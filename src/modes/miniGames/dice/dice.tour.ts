import type { TourNotes } from '#play';

const during = 'mat';

export default { lyMATMain: { during }, lyMATEntrance: { during }, lyMATRewardPreview: { during } } satisfies TourNotes;
