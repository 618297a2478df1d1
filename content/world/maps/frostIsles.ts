import { t } from '../../table';
import type { WorldDescription } from './description';

/** Four snowy islands in a dark sea, joined by bridges in a zigzag from south to north. */
// prettier-ignore
export const frostIsles: WorldDescription = {
  id: 3,
  name: t('霜月海', 'Frostmoon Isles'),
  climate: 'snow',
  areas: [
    {
      name: t('落雪渡', 'Snowfall Landing'),
      sites: { start: [-11, -15], hall1: [-16, -10], array: [-6, -18], field: [-8, -9] },
      spots: [[-12, -11], [-16, -16], [-12, -7], [-5, -13]],
    },
    {
      name: t('寒灯洲', 'Lantern Isle'),
      sites: { city: [13, -12], hall2: [7, -5], mine: [17, -4] },
      spots: [[6, -12], [9, -16], [17, -15], [12, -4]],
    },
    {
      name: t('梅影岛', 'Plum Shadow Isle'),
      sites: { spring: [-10, 2], tower: [-17, 6], hall3: [-12, 13] },
      spots: [[-4, 3], [-15, 1], [-11, 8], [-6, 11]],
    },
    {
      name: t('广寒峰', 'Moon Palace Peak'),
      sites: { cave: [18, 8], lair: [10, 8], hall4: [12, 15] },
      spots: [[4, 13], [7, 17], [14, 11], [17, 15]],
    },
  ],
  roads: [
    ['hall1', [-14, -13], 'start', [-6, -14], [-2, -13], [3, -13], [8, -14], 'city'],
    ['start', [-9, -18], 'array'], ['start', [-10, -12], 'field'],
    [[8, -14], [8, -10], [10, -7], [14, -6], 'mine'],
    [[10, -7], [6, -7], [3, -4], [0, -1], [-3, 2], [-7, 6], [-10, 10], 'hall3'],
    [[6, -7], 'hall2'], [[-3, 2], [-7, 1], 'spring'], [[-7, 6], [-13, 5], 'tower'],
    [[-10, 10], [-5, 12], [-1, 12], [3, 12], [8, 13], 'hall4'],
    [[8, 13], [8, 10], 'lair'], [[8, 13], [13, 10], [15, 7], 'cave'],
  ],
  rivers: [],
  lakes: [],
  islands: [
    [-12, -13, 9.6, 8.6], [-6, -17, 4.4, 4.4],
    [12, -10, 9.6, 9], [16, -4, 5.4, 4.6], [6, -5, 4.4, 4],
    [-13, 8, 9, 10.4], [-7, 3, 5.4, 4.4], [-12, 17, 7, 5],
    [12, 14, 10, 8.6], [17, 9, 5.4, 5], [0, 21, 1.8, 1.4], [4, 3, 1.8, 1.4], [-21, -3, 1.6, 1.2],
  ],
  ranges: [
    { through: [[-18, 15], [-15, 19], [-8, 19]], width: 3 },
    { through: [[8, 21], [14, 21], [20, 18]], width: 3 },
    { through: [[20, -8], [20, -11]], width: 2.4 },
  ],
  woods: [[-20, -13, 1.6, 2], [-12, -20, 2.4, 1.2], [13, -18, 2.2, 1.2], [-19, 11, 1.6, 1.6], [-7, 16, 1.8, 1.4], [0, 21, 1.2, 1], [4, 3, 1.2, 1]],
};
