/** The compounding recipes of equipment and jades, and the items that can be smelted. */
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { type CompoundRow, EMakeLink, type JadeMakeRow } from '@/items/crafting/makeTypes';
import { equipmentOf, equipmentTiers } from '../../cards/gear/equipment';
import { jadeOf } from '../../cards/gear/fuBao';
import { JADE_LOCK, JADE_MARROW, STONES } from '../../cards/gear/materials';
import { range, roughly } from '../../numbers';
import { parameters } from '../../parameters';
import { addTo, table } from '../../table';
import { foundAt } from '../sources';

const [POWER_POINTS, SAND_OF_TIME] = [214, 1201];
const SAND_SECONDS = 15 * 60;
const item = EXlsName.GLOBAL_ITEM;

const compounds = range(1, 4).flatMap((type) =>
  equipmentTiers.slice(1).map(({ tier }, step): CompoundRow => ({
    id: 100 * type + tier,
    type,
    needEquip: equipmentOf(type, equipmentTiers[step]!.tier),
    num: step < 6 ? 3 : 2,
    finalEquip: equipmentOf(type, tier),
    spend: [[STONES, roughly(300 * 1.8 ** step)]],
  })),
);

const fusions = range(2, 4).map((quality): JadeMakeRow => ({
  id: quality - 1,
  needJade: jadeOf(quality),
  finalJade: jadeOf(quality + 1),
  spend: [[STONES, 500 * 3 ** (quality - 2)]],
  // The plainest jade has no skill to pass on.
  ...(quality > 2 && { lockSpend: [[JADE_LOCK, 2 * (quality - 2)]] }),
  probability2: 25,
  probability3: 50,
  probability4: 75,
  probability5: 100,
}));

/** Items with the power points that one of them yields. Each point takes half a minute. */
const smeltable: [item: number, points: number][] = [
  [1001, 1], [1002, 4], [1003, 15], [1004, 60],
  [3101, 1], [3102, 3], [3103, 10], [3104, 1], [3105, 10], [3106, 4],
  ...range(1, 4).flatMap((slot) => range(0, 6).map((tier): [number, number] => [equipmentOf(slot, tier), 4 * 2 ** tier])),
]; // prettier-ignore

export default [
  table(EXlsName.EQUIP_MAKE_NEW, compounds, { needEquip: item, finalEquip: item }),
  table(EXlsName.JADE_MAKE, fusions, { needJade: item, finalJade: item, lockSpend: item }),
  addTo(
    item,
    smeltable.map(([id, points]) => ({ id, consume: 30 * points, acquire: [[POWER_POINTS, points]] })),
  ),
  foundAt(
    EMakeLink.REFINING,
    compounds.map(({ finalEquip }) => finalEquip),
  ),
  foundAt(EMakeLink.JADE, [...fusions.map(({ finalJade }) => finalJade), JADE_MARROW]),
  foundAt(EMakeLink.SMELTING, [POWER_POINTS]),
  parameters({
    makeSpeedExchange: [[SAND_OF_TIME, 1]],
    makeSpeedUp: SAND_SECONDS,
    stSpeedExchange: [[SAND_OF_TIME, 1]],
    stSpeedUp: SAND_SECONDS,
    stSpendTabs: [[EBagType.MATERIAL, EBagType.EQUIPMENT, EBagType.PROP]],
    makeJadeJiFen: 100,
    makeJadeItem: [[JADE_MARROW, 2]],
  }),
];
