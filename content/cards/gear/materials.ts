import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { t } from '../../table';

const id = idsOf('gear');

export const [STONES, JADE, SOUL_STONE] = [201, 202, 215];
export const [IRON, FROST, DRAGON_SAND, UNCUT_JADE] = [3101, 3102, 3103, 3106];
export const [JADE_LOCK, JADE_MARROW, WEAPON_SHARD] = [id(1), id(2), id(3)];

const type = EBagType.MATERIAL;

export default items([
  { id: JADE_LOCK, type, quality: 4, icon: 'padlock.jade', name: t('定纹锁', 'Rune lock'), desc: t('重铸玉符时，可保一条词条不变。', 'Keeps one entry of a jade as it is during a recast.') },
  { id: JADE_MARROW, type, quality: 5, icon: 'cut-diamond.ember', name: t('玉髓', 'Jade marrow'), desc: t('玉中之精，淬炼红品玉符所用。', 'The heart of jade. Red jades are quenched in it.') },
  { id: WEAPON_SHARD, type, quality: 5, icon: 'shard-sword.gold', name: t('万用器魂', 'Weapon spirit'), desc: t('进阶魂器时，可代替一件同名魂器。', 'Stands in for one copy of any soul weapon.') },
]); // prettier-ignore
