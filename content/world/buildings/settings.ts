// The numbers and texts of revives, daily entries and the mini-games.
import { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import { EXlsName } from '@/config/xlsName';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { parameters } from '../../parameters';
import { privileges } from '../../recharge/privilege';
import { jade, starSouls } from '../../social/tasks/goods';
import { t, table } from '../../table';

export default [
  table(EXlsName.WORLD_BASE, [{ id: 'buildingRevival', content: [jade(10), jade(20), jade(40)] }]),
  parameters({ zhenRongCha: 7000, fishTime: 30, txtFishTime: 5 }),
  ...privileges([
    {
      id: 2006,
      privilegeType: EPrivilegeType.DONG_TIAN,
      para: 1,
      name: t('洞天令', 'Token of the caves'),
      desc: t('30天内，每座洞天每日可多进入1次。', 'For 30 days: one more entry a day to every cave heaven.'),
      price: [jade(300)],
      limitType: ELimitTimeType.MONTH,
      days: 30,
      levelLimit: 10,
      goods: [starSouls(1)],
    },
  ]),
];

/** The boxes on the winning cards of each round. The rest of the nine are ghosts. */
const ROUNDS = [
  [1, 1, 1, 1, 1, 1, 2, 2],
  [1, 1, 1, 2, 2, 3],
  [2, 2, 3, 3, 4],
  [4, 5, 6],
];
const FACES = [3101, 5301, 4301, 6201, 3301, 5101, 4401, 5201, 4201];

export const cardFlip = table(
  EXlsName.COMPASS_GAMES,
  ROUNDS.map((boxes, index) => ({
    id: index + 1,
    cardGame: FACES.map((card, place): [number, number] => [card, boxes[place] ?? 0]),
    guarantees: index,
  })),
);

const lines: [id: number, prizes: number, desc: string, result: string][] = [
  [1, 0, t('水面平得像一面镜子。', 'The water lies as flat as a mirror.'), t('钩上的饵还是干的。', 'The bait has hardly got wet.')],
  [2, 0, t('一只蜻蜓落在了浮漂上。', 'A dragonfly settles on the float.'), t('蜻蜓飞走了，有些扫兴。', 'The dragonfly leaves, offended.')],
  [3, 0, t('浮漂动了一下。是风。', 'The float stirs. It is the wind.'), t('你钓起了一阵风。', 'You have caught some wind.')],
  [4, 0, t('远处有条鱼跳起来，看了你一眼。', 'Far off, a fish jumps and looks at you.'), t('它好像在笑。', 'It seems to be laughing.')],
  [5, 1, t('浮漂轻轻点了两下。', 'The float dips twice, lightly.'), t('一条小鱼，嘴里衔着：%s', 'A small fish, and in its mouth: %s')],
  [6, 2, t('一串气泡正朝鱼钩靠近。', 'A trail of bubbles closes in on the hook.'), t('一只老蚌，壳里藏着：%s', 'An old mussel, and in its shell: %s')],
  [7, 3, t('鱼线绷直了，嗡嗡作响！', 'The line goes taut and hums!'), t('好大一条！它用这些赎了身：%s', 'A big one! It buys its freedom with: %s')],
  [8, 5, t('金光一闪，浮漂整个沉了下去！', 'A flash of gold, and the float is gone!'), t('金鲤！它留下了：%s', 'A golden carp! It leaves you: %s')],
]; // prettier-ignore

export const fishing = table(
  EXlsName.TXT_WORLD_FISH,
  lines.map(([id, prizes, desc, result]) => ({ id, desc, result, catch: prizes })),
);

/** The mini-games' screens name these rows by their ids. */
export const rules = table(EXlsName.TXT_DESC, [
  {
    id: 9000,
    desc: t('抛竿之后，留意水面的动静。\n只能起竿一次，动静越大，收获越多。', 'Cast, and watch the water.\nYou can lift the rod only once. The bigger the stir, the better the catch.'),
    rule: t('时辰到了，你收起了钓竿。', 'Time is up, and you reel in the line.'),
  },
  {
    id: 1000001,
    desc: t('第%s/%s轮：最多可得%s只宝箱，藏着%s只鬼。\n翻到鬼，只能带走%s只宝箱。', 'Round %s of %s. Best card: %s boxes. Ghosts: %s.\nA ghost leaves you with only %s of your boxes.'),
  },
  {
    id: 1000002,
    desc: t('你有%s只宝箱作本钱。\n每轮从九张牌里翻一张：翻到神魔，宝箱增加；翻到鬼，游戏结束，只留保底。\n每赢一轮，都可以见好就收。', 'Boxes to begin with: %s.\nTurn one of nine cards each round. A god adds boxes. A ghost ends the game and takes most of them.\nAfter each win you may stop and keep them all.'),
  },
]); // prettier-ignore
