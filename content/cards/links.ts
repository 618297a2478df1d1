import { layer, layers, links, tab } from '../shell/link';
import { t } from '../table';

/** Opens the cards with the offer of more room. */
export const MORE_ROOM = 46;

export default links([
  { id: 4, key: 'lySMMain', name: t('神魔', 'Cards') },
  {
    id: MORE_ROOM,
    key: 'lySMMain',
    param: tab(1),
    name: t('扩充神魔容量', 'Room for cards'),
    source: t('在神魔界面扩充容量', 'Make more room among your cards'),
  },
]);

export const frames = layers([layer('lySMMain', 4, 3)]);
