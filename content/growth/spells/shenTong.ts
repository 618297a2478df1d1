import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import type { ShenTongRow } from '@/growth/spells/spellTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { t, table } from '../../table';

const powers: [icon: string, name: string, desc: string][] = [
  ['fluffy-cloud.azure', t('腾云驾雾', 'Cloud riding'), t('朝游北海，暮宿苍梧。', 'The northern sea at dawn, the southern hills by dusk.')],
  ['footsteps.jade', t('缩地成寸', 'Shrinking roads'), t('千里之遥，一步而至。', 'A thousand miles in a single step.')],
  ['gold-nuggets.gold', t('点石成金', 'Golden touch'), t('顽石点头，化作真金。', 'The dullest stone turns to gold.')],
  ['lightning-storm.violet', t('呼风唤雨', 'Calling storms'), t('一声令下，风雨皆至。', 'Wind and rain come at a word.')],
  ['giant.ember', t('法天象地', 'Giant form'), t('头顶青天，脚踏黄泉。', 'Your head in the sky, your feet in the deep.')],
  ['star-swirl.gold', t('移星换斗', 'Moving stars'), t('星辰易位，命数可改。', 'Move the stars, and fate moves with them.')],
]; // prettier-ignore

const fragmentOf = (index: number) => idsOf('growth')(5010 + index);
const BY_LEVEL = 4;

export default table(
  EXlsName.SHEN_TONG,
  powers.map(([icon], index): ShenTongRow => ({
    id: index + 1,
    name: fragmentOf(index),
    fragmentId: fragmentOf(index),
    icon,
    ...(index < BY_LEVEL ? { type: 1, maxLevel: 5 } : { type: 2, maxStar: 3 }),
  })),
  { name: EXlsName.TXT_ITEM, fragmentId: EXlsName.GLOBAL_ITEM },
);

export const fragments = items(
  powers.map(([icon, name, desc], index) => ({
    id: fragmentOf(index), type: EBagType.OTHER, quality: index < BY_LEVEL ? 4 : 5, icon, effectSpend: 400, name, desc,
  })),
); // prettier-ignore
