import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EYfykEventId } from '@/modes/mines/mineTypes';
import type { Goods } from '@/config/tables';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { parameterRows, rankBands, rewardRows } from '../bosses/define';
import { cores, jade, stones } from '../trials/define';
import { id, tallies, YUN_FU_LU } from './define';

const HOUR = 3600;

const parameters = parameterRows({
  energyLimit: 5,
  energyReturn: 4 * HOUR,
  energyBuy: [jade(40), jade(60), jade(90)],
  occupyTimeMax: 8 * HOUR,
  overwhelmedNum: 5,
  overwhelmedRate: 1000,
  relaxTime: [0, 7],
  rewardTime1: 60,
  rewardTime2: 600,
  rewardTime3: HOUR,
  occupyReward: [tallies(5), stones(3000)],
});

const KINDS = 15;
/** From this kind on, two teams hold a slot. */
const FIRST_ADVANCED = 8;
const heads = ['mole', 'bat', 'earth-worm', 'spider-face', 'scarab-beetle', 'scorpion', 'snake', 'troll', 'gargoyle', 'ogre', 'cyclops', 'rock-golem', 'minotaur', 'wyvern', 'dragon-head']; // prettier-ignore

/** Steps of the shared road of monster teams. Those that end in 0 are led by a boss, which is too much for a guard. */
const stepOf = (kind: number) => 35 + 6 * kind + (kind > 10 ? 3 * (kind - 10) : 0);
const guardsOf = (kind: number) =>
  (kind < FIRST_ADVANCED ? [0] : [-7, 0]).map((offset) => {
    const step = stepOf(kind) + offset;
    return step % 10 ? step : step + 1;
  });

/** Every third kind has a heart that can grow into a huge vein. */
const hasHeart = (kind: number) => kind % 3 === 2;

const rankPrizes = [
  { type: 1, first: id(210), goodsOf: (weight: number) => [tallies(60 * weight), jade(30 * weight), cores(300 * weight)] },
  { type: 2, first: id(230), goodsOf: (weight: number) => [tallies(30 * weight), stones(15_000 * weight)] },
].map(({ first, goodsOf, ...prize }) => ({ ...prize, first, bands: rankBands(first, goodsOf) })); // prettier-ignore

const events = [
  {
    id: EYfykEventId.WEEKEND,
    name: t('周末盛采', 'Weekend rush'),
    desc: t('周六与周日，所有玉矿产出提升50%。', 'On Saturdays and Sundays all mines yield half as much again.'),
    multiple: 5000,
  },
  {
    id: EYfykEventId.HUGE,
    name: t('巨型玉脉', 'Huge vein'),
    desc: t('今日此矿中央现出巨型玉脉，产出与积分皆为两倍。', 'Today there is a huge vein in the middle. It yields twice as much and is worth twice the points.'),
  },
  {
    id: EYfykEventId.INCREASE,
    name: t('玉脉丰盈', 'Rich vein'),
    desc: t('今日此矿所有矿位产出提升30%。', 'Today all slots of this kind yield 30% more.'),
    multiple: 3000,
  },
  {
    id: EYfykEventId.JM,
    name: t('界盟眷顾', 'Favour of a sect'),
    desc: t('今日此矿眷顾一个界盟。盟中至少两人占矿时，每人为全盟增产10%。', 'Today this kind favours one sect. Once two of its members hold slots here, each of them adds 10% to the yield of all.'),
    multiple: 1000,
    jieMeng: 2,
  },
]; // prettier-ignore

export default [
  table(EXlsName.YYZC_BASE, parameters),
  table(
    EXlsName.YFYK_BASE,
    range(1, KINDS).map((kind) => ({
      id: kind,
      type: 1,
      level: kind,
      num: hasHeart(kind) ? 11 : 10,
      quality: Math.ceil(kind / 2),
      monsterTeam: guardsOf(kind),
      icon: heads[kind - 1]!,
      ...(hasHeart(kind) && { hugeId: 7, hugeMultiple: 20_000 }),
      value: 10 * kind + 10,
      rewardPreview: [YUN_FU_LU, 201, 3001, 202],
      reward1: [stones(40 + 12 * kind)],
      reward2: [tallies(Math.ceil(kind / 5))],
      reward3: [jade(1 + Math.floor(kind / 4)), cores(20 + 6 * kind)] satisfies Goods[],
    })),
    {
      monsterTeam: EXlsName.MONSTER_TEAM,
      rewardPreview: EXlsName.GLOBAL_ITEM,
      reward1: EXlsName.GLOBAL_ITEM,
      reward2: EXlsName.GLOBAL_ITEM,
      reward3: EXlsName.GLOBAL_ITEM,
    },
  ),
  table(
    EXlsName.YFYK_EVENT,
    events.map(({ name: _name, desc: _desc, ...row }) => ({ ...row, txtDesc: id(100 + row.id) })),
    { txtDesc: EXlsName.TXT_DESC },
  ),
  table(
    EXlsName.TXT_DESC,
    events.map(({ id: event, name, desc }) => ({ id: id(100 + event), name, desc })),
  ),

  table(
    EXlsName.YFYK_RANK_REWARD,
    rankPrizes.flatMap(({ type, bands }) =>
      bands.map(({ goods: _goods, ...band }, index) => ({ id: 10 * type + index, type, ...band })),
    ),
    { reward: EXlsName.GLOBAL_REWARD },
  ),
  ...rankPrizes.map(({ bands }) => rewardRows(bands)),

  table(EXlsName.TXT_LOG, [
    { id: ELogId.LOG_YFYK_GAIN, _desc: t('从%s级玉矿收得%*%。', 'You collected %*% from vein %s.') },
    { id: ELogId.LOG_YFYK_REVENGE, _desc: t('%s（%s服）袭击了道友的%s级玉矿。', '%s of server %s attacked your vein %s.') },
    {
      id: ELogId.MAIL_YFYK_GAIN,
      title: t('旧矿所积', 'From your former mine'),
      _desc: t('道友已不在%s级玉矿。灯灭之前所积收益，尽数在此。', 'You no longer hold vein %s. Here is all that it had gathered before your lamp went out.'),
    },
    {
      id: ELogId.MAIL_YFYK_RANKING,
      title: t('玉矿清点：个人', 'The count in the mines: players'),
      _desc: t('本周玉矿已清点，道友位列第%s名。', 'The mines have been counted. Your rank this week: %s.'),
    },
    {
      id: ELogId.MAIL_YFYK_JM_RANKING,
      title: t('玉矿清点：界盟', 'The count in the mines: sects'),
      _desc: t('本周玉矿已清点，贵盟位列第%s名。', 'The mines have been counted. Your sect’s rank this week: %s.'),
    },
  ]), // prettier-ignore
];
