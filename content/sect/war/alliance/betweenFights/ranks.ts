// What the places of the alliance war bring, and what a sect reads after each round.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { deepLamps, jade, lanterns, rewards } from '../../../../modes/trials/define';
import { t, table } from '../../../../table';
import { CHAMPION } from '../goods';
import { id, merit } from './supplies';

type Bands = [lastRank: number, share: number][];
const fighters: Bands = [[1, 1], [2, 0.85], [3, 0.75], [10, 0.6], [30, 0.4], [100, 0.25], [9999, 0.12]]; // prettier-ignore
const sects: Bands = [[1, 1], [2, 0.85], [3, 0.75], [6, 0.55], [12, 0.35], [9999, 0.2]]; // prettier-ignore

const [FIGHTERS, SECTS] = [6060, 6070];
const part = (most: number, share: number) => Math.ceil(most * share);

export const rankRewards = rewards([
  ...fighters.map(([, share], index): [number, Goods[]] => [
    id(FIGHTERS + index),
    [merit(part(500, share)), jade(part(400, share)), lanterns(part(12, share))],
  ]),
  ...sects.map(([, share], index): [number, Goods[]] => [
    id(SECTS + index),
    [
      ...(index ? [] : [[CHAMPION, 1] satisfies Goods]),
      merit(part(600, share)),
      jade(part(500, share)),
      deepLamps(part(10, share)),
    ],
  ]),
]);

const bandsOf = (first: number, bands: Bands) =>
  bands.map(([lastRank], index): [number, number] => [id(first + index), lastRank]);

export const mails = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_WMZB_PERSON,
    title: t('万盟争霸个人排名', 'Ten thousand alliances'),
    _desc: t('城头烽烟已散。此役道友伤敌位列第%s名。', 'The smoke over the cities has cleared. Your damage puts you at rank %s.'),
    rankingReward: bandsOf(FIGHTERS, fighters),
  },
  {
    id: ELogId.MAIL_WMZB_JM,
    title: t('万盟争霸界盟排名', 'Ten thousand alliances: your sect'),
    _desc: t('万盟已分高下。你的界盟位列第%s名。', 'Ten thousand alliances have found their order. Your sect stands at rank %s.'),
    rankingReward: bandsOf(SECTS, sects),
  },
]); // prettier-ignore

export const wmzbMail = [[ELogId.MAIL_WMZB_PERSON, ELogId.MAIL_WMZB_JM]] satisfies [[number, number]];

/**
 * The texts of the settlement: risen, not risen, the end of the war for those who came to its last stage or not, and a
 * round without the sect. The first two values of `rule` stand above it as large numbers.
 */
export const settlements = table(EXlsName.TXT_DESC, [
  {
    id: 294001,
    name: t('晋级%s', 'Next: %s'),
    desc: t('每组前%s名晋级', 'The first %s of each group rise'),
    rule: t('总榜第%3$s名。', 'Of all sects, yours stands at rank %3$s.'),
  },
  {
    id: 294002,
    name: t('止步%s之前', '%s: out of reach'),
    desc: t('每组前%s名晋级', 'The first %s of each group rise'),
    rule: t('总榜第%3$s名。城在人在，来周再战。', 'Of all sects, yours stands at rank %3$s. The walls stand. Next week brings another war.'),
  },
  {
    id: 294003,
    name: t('最远一战：%s', 'Reached: %s'),
    desc: t('总榜第%s名', 'Rank %s of all sects'),
    rule: t('三战共得%3$s分。', 'All three rounds have brought %3$s point{s}.'),
  },
  {
    id: 294004,
    name: t('最远一战：%s', 'Reached: %s'),
    desc: t('总榜战绩', 'Among all sects'),
    rule: t('城在人在，来周再战。', 'The walls stand. Next week brings another war.'),
  },
  {
    id: 294005,
    name: t('止步%s之前', '%s: out of reach'),
    desc: t('每组前%s名晋级', 'The first %s of each group rise'),
    rule: t('本盟未列此战。来周再战。', 'Your sect took no part in this round. Next week brings another war.'),
  },
]); // prettier-ignore
