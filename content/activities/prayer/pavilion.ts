// The treasure pavilion, which trades jade tallies for treasures, and the way into it and to the prayers.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { TALLY } from '../../modes/miniGames/tally';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  PILL,
  SAND,
  SOUL_STONE,
  STAR_SOUL,
  THRESHOLD,
} from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { t, table, texts } from '../../table';
import { INCENSE } from './prayers';

const id = idsOf('activities');
const LINK = 3019;
const BAR = id(5400);

/** The names of the pictures in pavilion.art.ts. */
type Shelf = 'gold' | 'violet' | 'azure';

const treasures: { id: number; name: string; tallies: number; shelf: Shelf; level?: number; pool: Goods[] }[] = [
  { id: 1, name: t('混元宝鼎', 'Primal cauldron'), tallies: 120, shelf: 'gold', pool: [[CHOICE, 2], [ELIXIR, 2], [LAMP, 4], [STAR_SOUL, 10], [JADE, 500]] },
  { id: 2, name: t('九幽灯匣', 'Case of dark lamps'), tallies: 30, shelf: 'violet', pool: [[LAMP, 1], [LANTERN, 3], [CORE, 4000], [SAND, 6]] },
  { id: 3, name: t('丹霞炉', 'Red-cloud furnace'), tallies: 30, shelf: 'violet', pool: [[ELIXIR, 1], [PILL, 2], [THRESHOLD, 20], [CORE, 4000]] },
  { id: 4, name: t('百炼剑匣', 'Tempered blades'), tallies: 20, shelf: 'azure', pool: [[SOUL_STONE, 900], [CORE, 2500], [SAND, 5], [JADE, 40]] },
  { id: 5, name: t('司南', 'South-pointing spoon'), tallies: 20, shelf: 'azure', pool: [[CASKET, 1], [SAND, 8], [JADE, 40], [CORE, 2500]] },
  { id: 6, name: t('璇玑仪', 'Star sphere'), tallies: 40, shelf: 'violet', level: 70, pool: [[STAR_SOUL, 3], [INCENSE, 20], [CORE, 4000], [JADE, 80]] },
  { id: 7, name: t('昆仑镜', 'Mirror of Kunlun'), tallies: 60, shelf: 'gold', level: 80, pool: [[CHOICE, 1], [STAR_SOUL, 5], [LAMP, 2], [CASKET, 3]] },
]; // prettier-ignore
const ownId = (treasure: number) => id(5419 + treasure);
const lockText = (level = 0) => t(`境界达到${level}级开放`, `Opens at level ${level}`);

export const rows = [
  table(
    EXlsName.TREASURE_PARA,
    treasures.map(({ id: treasure, tallies, shelf, level }) => ({
      id: treasure,
      spend1: [[TALLY, tallies]],
      ...(level && { point: pointId('actorLevel'), para: level }),
      txtDesc: ownId(treasure),
      icon: 1000 + treasure,
      background: `shelf-${shelf}`,
      titleAct: `plaque-${shelf}`,
      reward: ownId(treasure),
      max: 10,
    })),
    { spend1: EXlsName.GLOBAL_ITEM, txtDesc: EXlsName.TXT_DESC, reward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(treasures.map(({ id: treasure, pool }) => ({ id: ownId(treasure), goods: pool }))),
  table(
    EXlsName.TXT_DESC,
    treasures.map(({ id: treasure, name, level }) => ({
      id: ownId(treasure),
      name,
      desc: lockText(level),
      rule: t('以%s换取一件珍宝，有缘可得%s、%s或%s。', 'Price: %s. Each trade brings one treasure. The best: %s, %s and %s.'),
    })),
  ),
  foundAt(LINK, [TALLY, INCENSE]),
]; // prettier-ignore

export const way = links([
  {
    id: LINK,
    key: 'lyXBMain',
    opening: {
      id: 44,
      icon: 'pagoda',
      name: t('珍宝楼', 'Treasure pavilion'),
      desc: t('楼中藏宝，楼顶问星。', 'Treasures on its shelves, and stars above its roof.'),
      door: [
        'lyDFMain',
        'prayers',
        t(
          '带上祈星香去楼顶许愿，得来的玉筹可在楼下换宝。',
          'Take star incense to the roof and make a wish. The tallies it earns buy treasures downstairs.',
        ),
      ],
    },
    name: t('寻宝', 'Treasure hunt'),
    level: 62,
    openDay: 9,
    rule: t(
      '珍宝楼：以玉筹换取珍宝，每次随机得一件。\n星宿祈福：以祈星香向星宿祈愿，另得玉筹。每池八种奖品，取尽即止；池中居中者为至宝。\n祈福积累星缘，可开启星匣；星匣全部领取后重新计算。\n奖池每八小时可免费更换一次。',
      'Pavilion: trade jade tallies for treasures. Each trade gives one of the goods on show.\nStar prayers: star incense buys a prayer, which also gives tallies. A pool has eight kinds of prizes, and the one in its middle is the greatest.\nPrayers earn favour, which opens chests. Once all are claimed, they start over.\nA pool can be changed for free every eight hours.',
    ),
    source: t('祈福与珍宝楼', 'Prayers and the pavilion'),
  },
]);
export const bar = table(EXlsName.ITEM_MONITOR, [{ id: BAR, items: [TALLY, INCENSE], pos: [[0, 0]] }]);
export const frame = layers([layer('lyXBMain', [LINK, LINK, LINK], BAR)]);

export default texts({
  LYXBMAIN_0: t('兑换%s次', 'Trade ×%s'),
  XB_PAVILION: t('珍宝楼', 'Pavilion'),
  XB_MIDDLE: t('星宿祈福', 'Star prayer'),
  XB_BIG: t('紫微祈福', 'Pole star'),
  XB_POOL: t('有缘可得其一', 'One of these'),
});
