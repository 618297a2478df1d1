import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { FU_DI_SHOPS } from '@/items/shop/shopTypes';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { jade, stones } from '../../social/tasks/goods';
import { addTo, t, table } from '../../table';
import { worlds } from '../maps/sites';
import { taskBefore } from '../story/chapters';
import { landmarkId } from '../story/landmarks';

const SPIRIT_ENERGY = 204;
const POOLS = 7700;
const HOUR = 3600;

const producer = (id: number, type: number, yields: Goods) => ({
  id,
  type,
  timeReward: [yields],
  timeCycle: 60,
  timeMax: 8 * HOUR,
});

export default table(
  EXlsName.MAP_BUILDING,
  worlds.flatMap(({ id }) => [
    producer(landmarkId(id, 'field'), 2, [SPIRIT_ENERGY, id]),
    producer(landmarkId(id, 'mine'), 3, stones(10 * id)),
  ]),
  { timeReward: EXlsName.GLOBAL_ITEM },
);

export const quickCollection = table(EXlsName.WORLD_BASE, [
  { id: 'speedTime', content: 2 * HOUR },
  { id: 'speedFree', content: 1 },
  { id: 'speedPay', content: 3 },
  { id: 'speedPrice', content: [jade(30)] },
  { id: 'speedPriceAdd', content: [jade(20)] },
  { id: 'speedPriceMax', content: [jade(60)] },
]);

const keepers = worlds.flatMap(({ id: worldId }) =>
  (['field', 'mine', 'spring'] as const).map((name) => ({
    buildingId: landmarkId(worldId, name),
    levelTasks: [taskBefore(worldId, 4), taskBefore(worldId + 1, 1)],
  })),
);

/** Each field, mine and spring keeps a FuDi shop. It grows when its world's last area opens, and when that is won. */
export const stores = addTo(
  EXlsName.SHOP_GROUP,
  FU_DI_SHOPS.map(({ shopId }, index) => ({ id: shopId, ...keepers[index] })),
);

export const doors = [
  ...links([{ id: POOLS, key: 'lyWJResPool', name: t('万界资源', 'Harvest'), level: 2 }]),
  layers([{ ...layer('lyWJResPool', POOLS), itemMonitor: [] }]),
  foundAt(POOLS, [EResourceId.XIAN_SHI, SPIRIT_ENERGY]),
];
