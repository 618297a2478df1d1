import type { JadeRow } from '@/cards/gear/gearRows';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { JADE_LOCK, JADE_MARROW, STONES, UNCUT_JADE } from './materials';

const id = idsOf('gear');

/** The unquenched jade of a quality from 2 to 6. The red one is followed by its three quenched forms. */
export const jadeOf = (quality: number): number => id(2000 + 10 * quality);

type JadeContent = JadeRow & { name: string; icon: string };

const common = (scale: number): JadeRow['commonProperties'] =>
  [[1, 20], [2, 160], [3, 14], [4, 14]].map(([attribute, value]) => [attribute, value * scale, 1.5 * value * scale]); // prettier-ignore

/** Attack, health, accuracy, dodge, critical chance and tenacity. */
const high: JadeRow['highProperties'] = [5, 6, 9, 10, 11, 12].map((attribute) => [attribute, 300, 600]);
const ANY: [number[]] = [[1, 2, 3, 4]];

const recast = (quality: number): Partial<JadeRow> => ({
  recastSpend: [[UNCUT_JADE, 2 * (quality - 2)]],
  unlockRecastSpend: [[STONES, 1000 * (quality - 2)]],
  ...(quality >= 4 && { lockRecastSpend: [[JADE_LOCK, quality - 3]] }),
  ...(quality >= 5 && { luckyTime: 20, luckyRecast: 1 }),
});

/** A red jade and its three quenched forms, of which the last is coloured. Their ids count from `firstId`. */
export const redForms = (
  firstId: number,
  names: readonly string[],
  icon: string,
  more: Partial<JadeRow> = {},
): JadeContent[] =>
  range(0, 4).map((quenched) => ({
    id: firstId + quenched,
    quality: quenched < 3 ? 6 : 7,
    name: names[quenched]!,
    icon,
    commonProperties: common(36),
    highProperties: high,
    passiveSkill1: 1,
    passiveSkill2: ANY,
    ...more,
    ...(quenched < 3 && {
      quenchingSpend: [
        [JADE_MARROW, 5 * (quenched + 1)],
        [STONES, 50000 * (quenched + 1)],
      ] satisfies JadeRow['quenchingSpend'],
    }),
  }));

const redNames = [t('赤霞玉符', 'Sunset jade'), t('赤霞玉符·凝', 'Tempered sunset jade'), t('赤霞玉符·华', 'Radiant sunset jade'), t('混元玉符', 'Jade of the origin')]; // prettier-ignore

const jades: JadeContent[] = [
  { id: jadeOf(2), quality: 2, name: t('青苔玉符', 'Moss jade'), icon: 'tribal-pendant.jade', commonProperties: common(2), recastShow: 1 },
  { id: jadeOf(3), quality: 3, name: t('碧波玉符', 'Ripple jade'), icon: 'tribal-pendant.azure', commonProperties: common(5), passiveSkill1: [[1, 2]], ...recast(3) },
  { id: jadeOf(4), quality: 4, name: t('紫烟玉符', 'Haze jade'), icon: 'gem-pendant.violet', commonProperties: common(10), passiveSkill1: ANY, ...recast(4) },
  { id: jadeOf(5), quality: 5, name: t('流金玉符', 'Amber jade'), icon: 'gem-pendant.gold', commonProperties: common(20), passiveSkill1: 1, passiveSkill2: ANY, ...recast(5) },
  ...redForms(jadeOf(6), redNames, 'emerald-necklace.gold', recast(6)),
]; // prettier-ignore

/** Jades with their items. */
export const jadeRows = (list: readonly JadeContent[], desc: string) => [
  table(
    EXlsName.JADE_BASE,
    list.map(({ name: _name, icon: _icon, ...row }) => row),
    { recastSpend: EXlsName.GLOBAL_ITEM, lockRecastSpend: EXlsName.GLOBAL_ITEM, quenchingSpend: EXlsName.GLOBAL_ITEM },
  ),
  ...items(
    list.map(({ id, quality, name, icon }) => ({
      id,
      type: EBagType.JADE,
      quality,
      icon,
      name,
      desc,
      sellPrice: [[STONES, 50 * 3 ** (quality - 1)]],
    })),
  ),
];

export default jadeRows(
  jades,
  t('玉上天然生纹，世间无两枚相同。', 'Its runes grew by themselves, so no two are alike.'),
);
