import type { MonsterRow } from '@/config/rows/monsters';
import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

interface Monster {
  id: number;
  card: number;
  name: string;
  attr?: MonsterRow['attr'];
}

/** A boss has two and a half times the health of its kind and hits a tenth harder. */
const BOSS: MonsterRow['attr'] = [[1, 11000], [2, 25000]]; // prettier-ignore

/** 1001 to 1999 are common, from 2001 on they are bosses. */
const monsters: Monster[] = [
  { id: 1001, card: 1401, name: t('游魂', 'Wandering soul') },
  { id: 1002, card: 1101, name: t('忘川船婆', 'Ferrywoman') },
  { id: 1003, card: 1301, name: t('鬼卒', 'Ghost soldier') },
  { id: 1004, card: 2301, name: t('石魈', 'Stone imp') },
  { id: 1005, card: 2201, name: t('逐日客', 'Sun Chaser') },
  { id: 1006, card: 3101, name: t('狐妖', 'Fox spirit') },
  { id: 1007, card: 3201, name: t('夜枭', 'Night owl') },
  { id: 1008, card: 3301, name: t('风鹿', 'Wind deer') },
  { id: 1009, card: 4101, name: t('赤蛛', 'Red spider') },
  { id: 1010, card: 4401, name: t('火鸦', 'Fire crow') },
  { id: 1011, card: 4301, name: t('炎狮', 'Flame lion') },
  { id: 1012, card: 5101, name: t('鲛人', 'Merfolk') },
  { id: 1013, card: 5301, name: t('老鼋', 'Old turtle') },
  { id: 1014, card: 5201, name: t('蛟', 'Flood dragon') },
  { id: 1015, card: 6101, name: t('土蟒', 'Earth python') },
  { id: 1016, card: 6201, name: t('虎妖', 'Tiger spirit') },
  { id: 1017, card: 6301, name: t('蛮牛', 'Wild bull') },
  { id: 1018, card: 6401, name: t('木魅', 'Wood spirit') },
  { id: 2001, card: 4201, name: t('烛九之影', 'Shadow of Zhujiu'), attr: BOSS },
  { id: 2002, card: 6201, name: t('黑风山君', 'Lord Blackwind'), attr: BOSS },
  { id: 2003, card: 3101, name: t('九尾妖后', 'Nine-tailed queen'), attr: BOSS },
  { id: 2004, card: 5201, name: t('覆海龙王', 'Sea Dragon King'), attr: BOSS },
  { id: 2005, card: 1201, name: t('罗刹鬼王', 'Rakshasa king'), attr: BOSS },
  { id: 2006, card: 7301, name: t('无首战神', 'The Headless God'), attr: BOSS },
];

/** The card of each monster. */
export const monsterCards: Partial<Record<number, number>> = Object.fromEntries(
  monsters.map(({ id, card }) => [id, card]),
);

export default table(
  EXlsName.GLOBAL_MONSTER,
  monsters.map(({ id, card, attr }): MonsterRow => ({ id, card, txtmonster: id, ...(attr && { attr }) })),
  { card: EXlsName.CARD_BASE, txtmonster: EXlsName.TXT_MONSTER },
);

export const names = table(
  EXlsName.TXT_MONSTER,
  monsters.map(({ id, name }) => ({ id, name })),
);
