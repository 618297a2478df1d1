import { layer, layers, links } from '../shell/link';
import { t } from '../table';

export default links([
  {
    id: 4,
    key: 'lySMMain',
    name: t('神魔', 'Cards'),
    source: t('在神魔界面扩充容量', 'Make more room among your cards'),
  },
]);

export const frames = layers([layer('lySMMain', 4, 3)]);
