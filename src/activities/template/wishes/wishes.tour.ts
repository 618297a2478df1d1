import type { TourNotes } from '#play';

export default {
  lyXinYuanRecruitAction: { during: 'shenKa' },
  lyIPLinkRecruit: { during: 'ldhd' },
  lyIPLinkRecruitAction: { during: 'ldhd' },
} satisfies TourNotes;
