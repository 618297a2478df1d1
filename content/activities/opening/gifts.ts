import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { CORE, ELIXIR, JADE, LAMP, LANTERN, ROOT_PILL, STONES } from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { activityParameters, hubCards } from '../define';

const id = idsOf('activities');
const [ONLINE, SUMMONS] = [8602, 2104];

/** Minutes in the game since the character was created. */
const online: [id: number, minutes: number, goods: Goods[]][] = [
  [1, 10, [[STONES, 5000], [ROOT_PILL, 2]]],
  [2, 30, [[LANTERN, 3]]],
  [3, 60, [[JADE, 50], [CORE, 200]]],
  [4, 120, [[LAMP, 1]]],
  [5, 240, [[LANTERN, 5], [JADE, 80]]],
  [6, 480, [[LAMP, 3], [ELIXIR, 1]]],
]; // prettier-ignore

/** The day's summons. */
const summons: [number: number, count: number, goods: Goods[]][] = [
  [4020, 10, [[STONES, 10000]]],
  [4021, 30, [[CORE, 300]]],
  [4022, 60, [[LANTERN, 3]]],
  [4023, 100, [[JADE, 80]]],
  [4024, 150, [[LAMP, 3]]],
]; // prettier-ignore

export default table(
  EXlsName.ONLINE_REWARD,
  online.map(([gift, time]) => ({ id: gift, time, reward: id(3999 + gift) })),
  { reward: EXlsName.GLOBAL_REWARD },
);
export const prizes = rewards([
  ...online.map(([gift, , goods]) => ({ id: id(3999 + gift), goods })),
  ...summons.map(([number, , goods]) => ({ id: id(number), goods })),
]);
export const terms = activityParameters({
  infiniteCallReward: summons.map(([number, count]) => [count, id(number)]),
});

export const ways = links([
  { id: ONLINE, key: 'lyXSOnlineReward', level: 6, name: t('炉中香', 'The incense clock') },
  { id: SUMMONS, key: 'lyInfinteCallMain', level: 36, name: t('无限招魂', 'Endless summons') },
]);
export const frames = layers([layer('lyXSOnlineReward', ONLINE), layer('lyInfinteCallMain', SUMMONS)]);
export const card = hubCards([
  { id: 102, page: 'fuYuan', link: ONLINE, icon: 'incense', desc: t('坐看香尽，礼自来。', 'Stay while the incense burns, and gifts appear.'), reward: [JADE, LAMP] },
]); // prettier-ignore

export const words = texts({
  ONLINE_GIFT_MINUTES: t('%s分钟', '%s min'),
  ONLINE_GIFT_TEXT: t('自入世以来，已在线%s分钟', 'In the game for %s minute{s} so far'),
  ONLINE_GIFT_NEXT: t('下一份礼：%s', 'Next gift in %s'),
  ONLINE_GIFT_ALL: t('香已燃尽，礼已备齐', 'The incense has burnt down. All gifts are here'),
  SUMMONS_TITLE: t('魂灯长明', 'Lamps for the called'),
  SUMMONS_TEXT: t('今日已召唤%s次。次数每日零点重新计算。', 'You have summoned %s time{s} today. The count starts over at midnight.'),
  SUMMONS_TASK: t('今日召唤%s次', 'Summon %s time{s} today'),
  SUMMONS_GO: t('前往招魂台', 'To the summoning terrace'),
}); // prettier-ignore
