/*
 * Adds a tour variant of the formation screen for XLDC1.
 */
import type { TourNotes } from '#play';
import { EFormationType } from '../formationTypes';

export default {
  lyFormationMain: { variants: { 'three teams': { formationType: EFormationType.XLDC1 } } },
} satisfies TourNotes;
