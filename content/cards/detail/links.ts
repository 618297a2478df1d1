import { layer, layers, links, tab } from '../../shell/link';
import { t } from '../../table';

const key = 'lySMCardDetail';

export default links([
  { id: 4011, key, name: t('属性', 'Level') },
  { id: 4012, key, name: t('装备', 'Gear'), param: tab(1) },
  { id: 4013, key, name: t('升星', 'Stars'), param: tab(2), level: 9, showLocked: 1 },
  { id: 4035, key, name: t('法器', 'Tools'), param: tab(3), level: 35 },
  { id: 4036, key, name: t('息壤', 'Soils'), param: tab(4), level: 43 },
  { id: 4040, key, name: t('潜能', 'Potential'), param: tab(5), level: 60 },
  { id: 4043, key, name: t('内丹', 'Pills'), param: tab(6), level: 53 },
]);

export const frames = layers([layer(key, [4011, 4012, 4013, 4035, 4036, 4040, 4043], 3)]);
