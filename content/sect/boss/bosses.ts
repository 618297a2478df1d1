import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { idsOf } from '../../ids';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { jade, rewards, stones } from '../../modes/trials/define';

const id = idsOf('sect');
const merit = (num: number): Goods => [211, Math.round(num)];

const prize = (reward: number, ...goods: Goods[]): [number, Goods[]] => [reward, goods];

interface Beast {
  lv: number;
  card: number;
  name: string;
}

/** The training ground's beasts. A sect of members at a beast's level fells it in about a day. */
const beasts: Beast[] = [
  { lv: 22, card: 6201, name: t('巡山虎君', 'Tiger of the Ridge') },
  { lv: 28, card: 4202, name: t('吞火祸斗', 'Ember Hound') },
  { lv: 34, card: 6101, name: t('盘岩腾蛇', 'Coiled Serpent') },
  { lv: 40, card: 6301, name: t('独足夔王', 'One-Legged Kui') },
  { lv: 46, card: 5301, name: t('负山玄龟', 'Mountain Turtle') },
  { lv: 52, card: 4301, name: t('金鬃狻猊', 'Golden Suanni') },
  { lv: 58, card: 5202, name: t('九首相柳', 'Nine-Headed Xiangliu') },
  { lv: 66, card: 7301, name: t('无首刑天', 'Headless Xingtian') },
  { lv: 74, card: 5201, name: t('覆海蛟王', 'Dragon of the Deep') },
  { lv: 82, card: 3202, name: t('蔽日大鹏', 'Sky-Hiding Peng') },
  { lv: 90, card: 4201, name: t('衔烛之龙', 'Candle Dragon') },
  { lv: 100, card: 7201, name: t('太古应龙', 'Ancient Yinglong') },
];

/** The damage of one fight by a team of this level. */
const harmAt = (lv: number) => 350 * lv ** 2;
const HITS_TO_FELL = 14;
/** The last beast rises every Monday, and stands for most of a week. */
const HITS_TO_FELL_THE_LAST = 80;
const hitsToFell = (index: number) => (index < beasts.length - 1 ? HITS_TO_FELL : HITS_TO_FELL_THE_LAST);

/** A beast's monster, team, attributes and rewards share the offset. */
const rowOf = (index: number) => id(400 + index);
const fellingOf = (index: number) => id(420 + index);

export default table(
  EXlsName.JIE_MENG_DC,
  beasts.map(({ card }, index) => ({
    id: index + 1,
    monsterTeam: rowOf(index),
    reward: rowOf(index),
    killReward: fellingOf(index),
    cardSprite: card,
  })),
  {
    monsterTeam: EXlsName.MONSTER_TEAM,
    reward: EXlsName.GLOBAL_REWARD,
    killReward: EXlsName.GLOBAL_REWARD,
    cardSprite: EXlsName.CARD_BASE,
  },
);

export const monsters = table(
  EXlsName.GLOBAL_MONSTER,
  // Nearly all hit points are those of the team's row, so that a beast has a round number of them.
  beasts.map(({ card }, index) => ({ id: rowOf(index), card, txtmonster: rowOf(index), attr: [[1, 16_000], [2, 1]] })), // prettier-ignore
  { card: EXlsName.CARD_BASE },
);
export const names = table(
  EXlsName.TXT_MONSTER,
  beasts.map(({ name }, index) => ({ id: rowOf(index), name })),
);
export const hitPoints = table(
  EXlsName.GLOBAL_ATTR,
  beasts.map(({ lv }, index) => ({ id: rowOf(index), attr: [[2, hitsToFell(index) * harmAt(lv)]] })),
);
export const teams = table(
  EXlsName.MONSTER_TEAM,
  beasts.map(({ lv }, index) => ({
    id: rowOf(index),
    lv,
    star: 2 + Math.floor(lv / 12),
    rate: 10_000,
    isBoss: 1 as const,
    cards: [0, rowOf(index), 0, 0, 0, 0],
    attr: [[2, rowOf(index)]] as [number, number][],
    bossId: rowOf(index),
  })),
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);

export const spoils = rewards([
  ...beasts.map(({ lv }, index) => prize(rowOf(index), merit(15 + lv / 4), stones(120 * lv))),
  ...beasts.map(({ lv }, index) => prize(fellingOf(index), merit(60 + lv), jade(20 + lv / 5))),
]);

/** The last rank of each band, and what it gets, in parts of the first one's. */
const bands: [last: number, share: number][] = [[1, 1], [2, 0.8], [3, 0.7], [5, 0.5], [10, 0.35], [30, 0.2]]; // prettier-ignore
/** Four beasts in a row have the same rank rewards. */
const GROUP = 4;
const groups = range(0, Math.ceil(beasts.length / GROUP));
const prizeOf = (group: number, band: number) => id(440 + 10 * group + band);

export const ranks = table(
  EXlsName.JIE_MENG_DC_REWARD,
  groups.flatMap((group) =>
    bands.map(([rankMax], band) => ({
      id: 1 + group * bands.length + band,
      dcMin: 1 + group * GROUP,
      dcMax: (group + 1) * GROUP,
      rankMin: (bands[band - 1]?.[0] ?? 0) + 1,
      rankMax,
      reward: prizeOf(group, band),
    })),
  ),
  { reward: EXlsName.GLOBAL_REWARD },
);
export const prizes = rewards(
  groups.flatMap((group) =>
    bands.map(([, share], band) =>
      prize(prizeOf(group, band), merit(150 * share * (group + 1)), jade(60 * share * (group + 1))),
    ),
  ),
);

export const mail = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_SECT_BOSS,
    title: t('界盟道场战功', 'Muster ground'),
    _desc: t('妖王伏诛，道友战功位列同门第%s名。', 'The beast has fallen, and you finished at rank %s among us.'),
  },
  {
    id: ELogId.SECT_BOSS_FELLED,
    _desc: t('%s给了%|txtMonster_name%|最后一击！', '%s has felled the %|txtMonster_name%|!'),
  },
]);
