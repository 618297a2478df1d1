import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import type { ShenTongRow } from '@/growth/spells/spellTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { fragmentsOnSale } from '../treasures/shop';

const powers: [id: number, icon: string, name: string, desc: string][] = [
  [1, 'fluffy-cloud.azure', t('腾云驾雾', 'Cloud riding'), t('朝游北海，暮宿苍梧。', 'The northern sea at dawn, the southern hills by dusk.')],
  [2, 'footsteps.jade', t('缩地成寸', 'Shrinking roads'), t('千里之遥，一步而至。', 'A thousand miles in a single step.')],
  [3, 'gold-nuggets.gold', t('点石成金', 'Golden touch'), t('顽石点头，化作真金。', 'The dullest stone turns to gold.')],
  [4, 'lightning-storm.violet', t('呼风唤雨', 'Calling storms'), t('一声令下，风雨皆至。', 'Wind and rain come at a word.')],
  [5, 'giant.ember', t('法天象地', 'Giant form'), t('头顶青天，脚踏黄泉。', 'Your head in the sky, your feet in the deep.')],
  [6, 'star-swirl.gold', t('移星换斗', 'Moving stars'), t('星辰易位，命数可改。', 'Move the stars, and fate moves with them.')],
]; // prettier-ignore

export const fragmentOf = (power: number): number => idsOf('growth')(5009 + power);
/** The first four powers are the lesser ones, which rise by level. The others take further fragments for each star. */
const isLesser = (power: number) => power <= 4;
const qualityOf = (power: number) => (isLesser(power) ? 4 : 5);
const POWER_POINTS = 214;

const STEPS = 5;

/** Each step costs twice the one before, and gives twice the cultivation. */
const steps = (item: number, firstCost: number, firstReward: number): Pick<ShenTongRow, 'levelSpend' | 'rewards'> => ({
  levelSpend: range(1, STEPS - 1).map((step) => [item, firstCost * 2 ** (step - 1)]),
  rewards: range(1, STEPS).map((step) => [EResourceId.XIU_WEI, firstReward * 2 ** (step - 1)]),
});

export default table(
  EXlsName.SHEN_TONG,
  powers.map(([id, icon]): ShenTongRow => ({
    id,
    name: fragmentOf(id),
    fragmentId: fragmentOf(id),
    icon,
    ...(isLesser(id)
      ? { type: 1, maxLevel: STEPS, ...steps(POWER_POINTS, 100, 10_000) }
      : { type: 2, maxStar: STEPS, ...steps(fragmentOf(id), 60, 60_000) }),
  })),
  { name: EXlsName.TXT_ITEM, fragmentId: EXlsName.GLOBAL_ITEM },
);

export const fragments = items(
  powers.map(([id, icon, name, desc]) => ({
    id: fragmentOf(id), type: EBagType.OTHER, quality: qualityOf(id), icon, effectSpend: 20, name, desc,
  })),
); // prettier-ignore

export const powerFragments = powers.map(([id]) => fragmentOf(id));

export const onSale = fragmentsOnSale(powers.map(([id]) => [fragmentOf(id), qualityOf(id)]));
