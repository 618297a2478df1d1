import type { Deed } from '../../server/life';
import type { Abyss } from './teams';

/** What the stand-ins in the abyss do each hour. */
export const abyssDeeds: Deed<Abyss>[] = [];
