import { foundAt } from '../items/sources';
import { layer, layers, links } from '../shell/link';
import { t } from '../table';

const WORLD = 3;

export default links([
  { id: WORLD, key: 'lyWJMain', name: t('万界', 'World') },
  { id: 2107, key: 'lyWJRenWu', name: t('万界任务', 'World tasks') },
]);

export const frames = layers([layer('lyWJMain', WORLD), layer('lyWJRenWu', 2107)]);

/** Monsters and herb patches return every day. */
export const sources = foundAt(WORLD, [3001, 3104]);
