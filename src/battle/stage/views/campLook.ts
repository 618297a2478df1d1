import { CAMPTYPE } from '@/cards/cardTypes';

const colors: Record<number, string> = {
  [CAMPTYPE.YIN]: '#a877f0',
  [CAMPTYPE.YANG]: '#f5c451',
  [CAMPTYPE.FENG]: '#58d69a',
  [CAMPTYPE.HUO]: '#ff7440',
  [CAMPTYPE.SHUI]: '#4fb0ff',
  [CAMPTYPE.DI]: '#d6a05c',
  [CAMPTYPE.SHENG]: '#f29ab8',
};

/** The colour of a card's light, by its camp. */
export const campColor = (camp: number | undefined): string => colors[camp ?? 0] ?? '#e3c98c';
