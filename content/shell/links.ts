import { treasureLinks } from '../growth/treasures/links';
import { t } from '../table';
import { godTravelLink } from '../world/godTravel/link';
import { layer, layers, type Link, links } from './link';

/** The links of the shell and its neighbouring systems. A system may add its own beside its tables. */
export const shellLinks: Link[] = [
  // The tabs of the main screen
  { id: 1, key: 'lyDFMain', name: t('洞府', 'Home') },
  { id: 2, key: 'lyLLMain', notice: 1, news: t('前路的试炼，先睹为快。', 'Have a look at the trials ahead.'), name: t('历练', 'Trials'), level: 5 },
  { id: 5, key: 'lyXLMain', name: t('修炼', 'Training') },

  // Home
  { id: 2005, key: 'lyBag', name: t('背包', 'Bag') },

  // The player's own growth
  ...treasureLinks,
  godTravelLink,
]; // prettier-ignore

export default links(shellLinks);

export const frames = layers([
  layer('lyDFMain', 1),
  layer('lyLLMain', 2),
  layer('lyXLMain', 5, 2),
  layer('lyBag', 2005),
]);
