import { t } from '../../table';
import type { WorldDescription } from './description';

/** A green valley around a lake. The road circles it anticlockwise and crosses the river twice. */
// prettier-ignore
export const jadeVale: WorldDescription = {
  id: 1,
  name: t('青岚谷', 'Jademist Vale'),
  climate: 'meadow',
  areas: [
    {
      name: t('桃溪', 'Peach Brook'),
      // This is the game's first view. To keep their plaques from under the button columns, the places that show from
      // the beginning lie at most two columns from the start, or at least eight. The first and seventh spots share a
      // cell: the side task begins only after the chapter's guide has left.
      sites: { start: [-12, -14], hall1: [-12, -10], array: [-4, -18], field: [-4, -7] },
      spots: [[-10, -16], [-16, -16], [-12, -5], [-5, -13], [-14, -13], [-20, -9], [-10, -16], [-20, -18], [-8, -8], [-16, -10]],
    },
    {
      name: t('临江原', 'Riverside Plain'),
      sites: { city: [12, -13], hall2: [7, -6], mine: [18, -6] },
      spots: [[5, -14], [9, -18], [17, -17], [13, -4], [8, -10], [15, -8], [5, -18], [11, -7], [8, -15], [16, -11]],
    },
    {
      name: t('听松岭', 'Whispering Pines'),
      sites: { spring: [8, 7], tower: [18, 11], hall3: [9, 14] },
      spots: [[13, 3], [18, 5], [13, 9], [14, 16], [5, 12], [6, 4], [14, 6], [12, 12], [10, 4], [9, 9]],
    },
    {
      name: t('云门山', 'Cloudgate Heights'),
      sites: { cave: [-17, 5], lair: [-7, 16], hall4: [-16, 14], crossing: [-17, 9] },
      spots: [[-4, 11], [-8, 6], [-11, 11], [-12, 4], [-2, 14], [-8, 13], [-11, 15], [-8, 10], [-11, 8]],
    },
  ],
  roads: [
    ['hall1', [-12.4, -12], 'start', [-8, -14], [-4, -14], [0, -14], [4, -14], [8, -15], 'city'],
    [[-8, -14], [-7, -17], 'array'],
    [[-8, -14], [-7, -10], 'field'],
    [[8, -15], [7, -11], [10, -8], [13, -5], [13, 0], [13, 5], [12, 10], 'hall3'],
    [[10, -8], [8, -7], 'hall2'], [[10, -8], [14, -8], 'mine'],
    [[13, 5], [10, 5], 'spring'], [[13, 5], [16, 8], 'tower'],
    [[12, 10], [7, 11], [2, 11], [-2, 11], [-7, 10], [-12, 11], 'hall4'],
    [[-7, 10], [-8, 13], 'lair'], [[-7, 10], [-10, 6], [-14, 4], 'cave'],
  ],
  rivers: [
    { through: [[3, 26], [0, 19], [2, 14], [1, 8], [0, 2]], width: 2.4 },
    { through: [[0, 0], [1, -6], [-1, -10], [0, -15], [2, -20], [0, -27]], width: 2.6 },
  ],
  lakes: [[0, 1, 5, 3.6], [-20, -13, 2.4, 1.8], [21, -12, 2.6, 2]],
  ranges: [
    { through: [[-26, 0], [-18, -1], [-12, 0], [-7, -1]], width: 3.4 },
    { through: [[7, 0], [10, 0]], width: 3 },
    { through: [[16, 0], [20, -1], [26, 1]], width: 3.4 },
  ],
  woods: [[-4, -20, 2, 2], [-13, -20, 3, 1.6], [-3, -5, 1.6, 2], [4, -9, 1.5, 2], [14, -20, 2, 1.4], [5, 18, 2.4, 2.4], [-3, 6, 2, 1.6], [-20, 10, 2, 2], [-12, 18, 2, 2]],
};
