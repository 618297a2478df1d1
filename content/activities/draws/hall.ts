// The hall of return: three turns with their tasks, packs and ways, and its texts.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import type { EPointKey } from '@/shell/points/pointKeys';
import { DRAGON_SAND } from '../../cards/gear/materials';
import { DEW, SPADE, STAKE } from '../../cards/gear/xiRang/soils';
import { SWAP_MIRROR } from '../../cards/recruit/items';
import { idsOf } from '../../ids';
import { CHOICE, CORE, ELIXIR, JADE, STAR_SOUL, STONES } from '../../recharge/goods';
import { layer, layers, links, tab } from '../../shell/link';
import { t, texts } from '../../table';
import { parametersIn } from '../define';
import { packs, pointTasks } from './turns';

const id = idsOf('activities');

interface Turn {
  id: number;
  /** The one deed that all tasks of the turn count. */
  deed: EPointKey;
  link: number;
  tasks: [number: number, target: number, goods: Goods[]][];
  /** What the packs bring beside jade. */
  material: (amount: number) => Goods;
}

const turns: Turn[] = [
  { id: 1,
    deed: 'sixShenQiCount',
    link: 3044,
    tasks: [[0, 30, [[DRAGON_SAND, 20], [JADE, 100]]], [1, 80, [[DRAGON_SAND, 30], [CHOICE, 1]]], [2, 150, [[DRAGON_SAND, 40], [JADE, 300]]], [3, 250, [[CHOICE, 2], [JADE, 400]]]],
    material: (amount) => [DRAGON_SAND, 5 * amount],
  },
  { id: 2,
    deed: 'sixXinYuanCount',
    link: 3060,
    tasks: [[0, 1, [[SWAP_MIRROR, 3], [JADE, 100]]], [1, 2, [[STAR_SOUL, 8], [CHOICE, 1]]], [2, 3, [[SWAP_MIRROR, 10], [JADE, 300]]], [3, 4, [[CHOICE, 2], [JADE, 400]]]],
    material: (amount) => [STAR_SOUL, amount],
  },
  { id: 3,
    deed: 'sixXiRangCount',
    link: 3099,
    tasks: [[0, 1, [[DEW, 20], [JADE, 50]]], [1, 2, [[STAKE, 8], [JADE, 100]]], [2, 4, [[SPADE, 2], [CHOICE, 1]]], [3, 6, [[CHOICE, 1], [JADE, 300]]]],
    material: (amount) => [DEW, 6 * amount],
  },
]; // prettier-ignore

export default parametersIn(EXlsName.MINI_ACTIVITY, {
  sixJump: turns.map(({ id: turn, link }): [number, number] => [turn, link]),
  sixRound: 3,
});

export const tasks = turns.flatMap(({ id: turn, deed, link, tasks }) =>
  pointTasks(
    turn,
    id(8690 + 10 * turn),
    tasks.map(([number, para, goods]) => ({ number, point: deed, para, goods, link })),
  ),
);

const { DAY, ACTIVITY } = ELimitTimeType;

export const gifts = turns.flatMap(({ id: turn, material }) =>
  packs(turn, id(8590 + 10 * turn), ERechargeType.LUN_HUI_DIAN, [
    { number: 0, name: t('一炷清香', 'A stick of incense'), money: 0, limit: 1, limitType: DAY, goods: [material(1), [STONES, 25_000]] },
    { number: 1, name: t('前尘', 'What has been'), money: 6, limit: 1, limitType: DAY, goods: [[JADE, 60], material(2)] },
    { number: 2, name: t('今朝', 'What is'), money: 30, limit: 3, limitType: ACTIVITY, goods: [[JADE, 300], material(8), [CORE, 5000]] },
    { number: 3, name: t('来世', 'What will be'), money: 98, limit: 3, limitType: ACTIVITY, goods: [[JADE, 980], material(24), [ELIXIR, 2]] },
  ]),
); // prettier-ignore

const rule = t(
  '轮回殿每次开启七日，所问之功各不相同。\n完成全部轮回礼后，任务重新开始，至多三轮；多出的次数计入下一轮。\n关殿之后，未领取的轮回礼随信寄出。',
  'The hall opens for seven days and asks for another deed each time.\nWhen all its gifts are claimed, the list starts over, for three rounds at most. What you did beyond it counts for the next round.\nGifts that are unclaimed when the hall closes come by mail.',
);
const shared = { key: 'lyLunHuiDianMain', level: 46, openDay: 22, rule };

export const ways = links([
  { ...shared, id: 3063, name: t('轮回殿', 'Hall of return') },
  { ...shared, id: 3163, name: t('轮回礼', 'Hall gifts'), param: tab(0) },
]);
export const frame = layers([{ ...layer('lyLunHuiDianMain', [3163, 3063]), linkId: 3063, lowestLinkId: 3063 }]);

export const words = texts({
  LYLUNHUI_02: t('第%s轮', 'Round %s'),
  LYLUNHUI_03: t('剩余%s', '%s left'),
  HALL_GIFTS: t('轮回礼', 'Gifts'),
  HALL_SHOP: t('商铺', 'Shop'),
  HALL_TITLES: [
    t('神器归位', 'Artifacts return'),
    t('心愿成真', 'Wishes come true'),
    t('大地回春', 'The earth returns'),
  ],
  HALL_GO: t('前往', 'Go there'),
});
