import { t } from '../../table';
import type { WorldDescription } from './description';

/** A desert of red cliffs. The road starts at an oasis in the south and winds clockwise through three canyons. */
// prettier-ignore
export const emberSands: WorldDescription = {
  id: 2,
  name: t('赤霞漠', 'Ember Sands'),
  climate: 'desert',
  areas: [
    {
      name: t('月牙泉', 'Crescent Oasis'),
      sites: { start: [5, -15], hall1: [15, -12], array: [11, -18], field: [0, -18] },
      spots: [[9, -13], [17, -17], [11, -8], [-1, -13], [7, -19], [-4, -14], [12, -13], [4, -11], [4, -18], [2, -13]],
    },
    {
      name: t('鸣沙道', 'Singing Dunes'),
      sites: { city: [-14, -12], hall2: [-17, -2], mine: [-8, -3] },
      spots: [[-7, -15], [-11, -18], [-18, -17], [-13, -4], [-12, 0], [-9, -10], [-11, -7], [-8, -7], [-16, -6], [-14, -8]],
    },
    {
      name: t('胡杨海', 'Sea of Poplars'),
      sites: { spring: [-18, 9], tower: [-14, 15], hall3: [-4, 14] },
      spots: [[-12, 6], [-7, 8], [-9, 12], [-1, 9], [-12, 10], [-4, 10], [-15, 7], [-10, 8], [-9, 5], [-12, 13]],
    },
    {
      name: t('焚天峡', 'Skyfire Gorge'),
      sites: { cave: [17, 3], lair: [8, 2], hall4: [15, 14] },
      spots: [[6, 11], [9, 16], [12, 7], [18, 9], [12, 11], [8, 8], [13, 2], [15, 9], [9, 11]],
    },
  ],
  roads: [
    ['hall1', [11, -14], 'start', [0, -14], [-5, -14], [-10, -15], 'city'],
    ['start', [8, -18], 'array'], ['start', [3, -18], 'field'],
    [[-10, -15], [-9, -10], [-12, -5], [-12, 1], [-12, 6], [-8, 10], 'hall3'],
    [[-12, -5], [-15, -4], 'hall2'], [[-12, -5], [-10, -5], 'mine'],
    [[-12, 6], [-15, 7], 'spring'], [[-12, 6], [-12, 11], 'tower'],
    [[-8, 10], [-3, 10], [2, 11], [7, 10], [12, 11], 'hall4'],
    [[7, 10], [10, 6], 'lair'], [[10, 6], [14, 3], 'cave'],
  ],
  rivers: [{ through: [[4, 27], [2, 19], [3, 14], [2, 8], [0, 3], [1, -3], [4, -8]], width: 2.2 }],
  lakes: [[4, -9, 4.2, 2.4], [-20, 14, 2, 1.6]],
  ranges: [
    { through: [[5, -3], [11, -3], [17, -4], [26, -3]], width: 3.6 },
    { through: [[-3, 2], [-3, -4], [-4, -10]], width: 2.8 },
    { through: [[-4, -19], [-5, -26]], width: 2.6 },
    { through: [[-26, 3], [-16, 4]], width: 2.6 },
    { through: [[-8, 3], [-3, 3]], width: 2.8 },
  ],
  woods: [[-9, 18, 2.4, 2], [-1, 19, 2, 2], [-3, 6, 1.6, 1.2], [20, -9, 2, 2], [-20, -8, 1.8, 1.8], [5, 6, 1.4, 1.6], [5, -21, 2.4, 1.2]],
};
