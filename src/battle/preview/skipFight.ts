import type { EFormationType } from '@/cards/formation/formationTypes';

/** The key in `gd.user` of the preview's skip toggle. The mode reads it and passes it on as `isJump`. */
export const skipFightKey = (formationType: EFormationType): string => `lyMonster_skip_fight_${formationType}`;
