import type { TourNotes } from '#play';
import { exampleRival } from './xldc.examples';

export default {
  lyXLDCFightReady: { variants: { 'two hidden teams': () => ({ pkInfo: exampleRival(3) }) } },
  lyXLDCRivalInfo: { variants: { 'only to look': () => ({ info: exampleRival(0), isShowInfo: true }) } },
} satisfies TourNotes;
