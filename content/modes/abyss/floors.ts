import { EXlsName } from '@/config/xlsName';
import { t, table } from '../../table';
import { guardianOf, hearts, id } from './define';

/**
 * From the top down. Crystals buy entry; beating the guardian above `wins` times is the other way in. Crystals last from
 * season to season, so the whole way costs more of them than a week of exploring brings in.
 */
const floors = [
  { name: t('灯岸', 'Lantern Shore'), stamina: 2, crystals: 0, wins: 0 },
  { name: t('悬骨廊', 'Gallery of Bones'), stamina: 2, crystals: 80, wins: 1 },
  { name: t('沉钟湖', 'Sunken Bell'), stamina: 3, crystals: 200, wins: 1 },
  { name: t('熔心窟', 'Molten Heart'), stamina: 3, crystals: 400, wins: 2 },
  { name: t('倒悬林', 'Hanging Wood'), stamina: 4, crystals: 700, wins: 2 },
  { name: t('无光底', 'Lightless Floor'), stamina: 4, crystals: 1100, wins: 3 },
];

export default [
  table(
    EXlsName.SYMY_MAP,
    floors.map(({ stamina, crystals, wins }, index) => ({
      id: index + 1,
      txtDesc: id(101 + index),
      stamina,
      ...(index && {
        condition1: [hearts(crystals)],
        condition2: [[guardianOf(index), wins]] as [number, number][],
      }),
    })),
    { txtDesc: EXlsName.TXT_DESC, condition1: EXlsName.GLOBAL_ITEM },
  ),
  table(
    EXlsName.TXT_DESC,
    floors.map(({ name }, index) => ({ id: id(101 + index), name })),
  ),
];
