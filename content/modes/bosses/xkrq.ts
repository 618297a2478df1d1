/*
 * Builds the tables of a daily invasion in which damage becomes points and points decide the
 * ranks. Bosses, rank bands, goals and the fight reward are first laid out as plain lists that
 * carry both their rules and their goods. The default export then splits them: the goods go into
 * the shared reward table, the rest into the event's own tables, and the reward id joins the two.
 * Parameters take their boss ids and their fight reward from the same lists, so the ids cannot
 * drift apart.
 */
import { EActivityType } from '@/activities/activityTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import type { XkrqParams } from '@/modes/bosses/xkrq/xkrqRules';
import { hubCards, turns } from '../../activities/define';
import { INK, SCROLL } from '../../growth/spells/spells';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { inOrder } from '../../social/tasks/define';
import { t, table } from '../../table';
import { cores, energy, jade, lanterns, starSouls, stones, thresholdStones } from '../trials/define';
import { id, loneBoss, parameterRows, rankBands, rewardRows } from './define';

const LINK = 1023;
/**
 * In seconds.
 */
const HOUR = 3600;

/**
 * `loneBoss` uses each id for the monster, its name and its team, and the parameters list the
 * bosses in this order.
 */
const invaders = [
  { boss: id(101), card: 1202, name: t('虚空魔主', 'Lord of the void') },
  { boss: id(102), card: 5201, name: t('噬星之蛟', 'Devourer of stars') },
  { boss: id(103), card: 4101, name: t('织虚蛛母', 'Weaver of rifts') },
];

/** In the order of the rankings: players, sects, and both across servers. */
const ranks = [
  rankBands(id(110), (weight) => [jade(12 * weight), starSouls(weight)]),
  rankBands(id(120), (weight) => [jade(5 * weight), stones(5000 * weight)]),
  rankBands(id(130), (weight) => [jade(16 * weight), lanterns(Math.ceil(weight / 3))]),
  rankBands(id(140), (weight) => [jade(8 * weight), cores(100 * weight)]),
].flatMap((bands, index) => bands.map((band) => ({ ...band, type: index + 1 })));

/** The lower personal goals give spell scrolls, and the two highest give ink. */
const spellPrize = (step: number): Goods => (step < 3 ? [SCROLL, step + 1] : [INK, 1]);

/**
 * Goals of type 1 count the damage of one fight, those of type 2 the damage of the whole server,
 * as the two point texts say. `step` starts again at 0 in the second list, so goal 6 gives
 * stones(4000) and goal 10 gives stones(20000). The reward ids follow the goal: goal 1 gets
 * id(150) and goal 10 gets id(159), which keeps them clear of the rank bands that end at id(146).
 */
const challenges = [
  ...inOrder({ 1: 100_000, 2: 300_000, 3: 800_000, 4: 2_000_000, 5: 5_000_000 }).map(([goal, para], step) => ({
    id: goal,
    type: 1,
    para,
    goods: [jade(10), thresholdStones(4 + 2 * step), spellPrize(step)],
  })),
  ...inOrder({ 6: 10e6, 7: 30e6, 8: 50e6, 9: 80e6, 10: 120e6 }).map(([goal, para], step) => ({
    id: goal,
    type: 2,
    para,
    goods: [stones(4000 * (step + 1)), energy(1000)],
  })),
].map((row) => ({ ...row, reward: id(149 + row.id) }));

/**
 * Held as one object, so that the reward row and the `fightReward` parameter use the same id.
 */
const fight = { reward: id(100), goods: [stones(6000), cores(100)] };

/**
 * The two spans of `integralTime` fill the ten hours from 12:00 to 22:00: seven hours lead to
 * 19:00, when plunder begins by the rule text, and three more to the end. `robPercent` is the
 * tenth that the same text promises, so both must change together.
 */
const parameters: XkrqParams = {
  crossServerDay: 8,
  integralTime: [[7 * HOUR], [3 * HOUR]],
  bossLimit: 3,
  robLimit: 3,
  beRobLimit: 2,
  robPercent: 10,
  bosses: invaders.map(({ boss }) => boss),
  fightReward: fight.reward,
};

/**
 * All four rankings share this body, so it speaks of the final rank without saying whether a
 * player or a sect holds it.
 */
const mail = (mailId: ELogId, title: string) => ({
  id: mailId,
  title,
  _desc: t('虚空裂隙已闭合，此战位列第%s名。', 'The rift has closed, and the final rank is %s.'),
});

/**
 * The ids of the ranking rows run from 1 to 28 straight through the four rankings of seven bands,
 * and `type` tells the rankings apart. A goal finds its text through its type: type 1 leads to
 * id(101) and type 2 to id(102). Those ids also belong to two bosses, but in other tables. In each
 * log text the %s places stand in the same order in both languages, so one list of values fits
 * either.
 */
export default [
  turns([{ id: 'xkrq', type: EActivityType.XKRQ, every: 1, preview: [1, 9], start: [1, 12], end: [1, 22] }]),
  table(EXlsName.XKRQ_PARA, parameterRows(parameters)),
  ...invaders.flatMap(({ boss, card, name }) => loneBoss(boss, card, name)),
  rewardRows([...ranks, ...challenges, fight]),
  table(
    EXlsName.XKRQ_REWARD,
    ranks.map(({ goods: _goods, ...band }, index) => ({ id: index + 1, ...band })),
  ),
  table(
    EXlsName.XKRQ_CHALLENGE,
    challenges.map(({ id: goal, type, para, reward }) => ({
      id: goal,
      type,
      para,
      reward,
      txtGlobalPoint: id(100 + type),
    })),
  ),
  table(EXlsName.TXT_GLOBAL_POINT, [
    { id: id(101), txtPoint: t('单次挑战造成%s伤害', 'Deal %s damage in one fight') },
    { id: id(102), txtPoint: t('全服累计造成%s伤害', 'Your server deals %s damage') },
  ]),
  table(EXlsName.TXT_LOG, [
    mail(ELogId.MAIL_XKRQ, t('虚空入侵个人排名', 'Void invasion ranking')),
    mail(ELogId.MAIL_XKRQ_JM, t('虚空入侵界盟排名', 'Void invasion: sects')),
    mail(ELogId.MAIL_XKRQ_KF, t('虚空入侵跨服排名', 'Void invasion: all servers')),
    mail(ELogId.MAIL_XKRQ_JM_KF, t('虚空入侵跨服界盟排名', 'Void invasion: all sects')),
    {
      id: ELogId.LOG_XKRQ_FIGHT,
      _desc: t('你挑战虚空来敌，获得%s积分。', 'You fought the invader and earned %s points.'),
    },
    { id: ELogId.LOG_XKRQ_ROB, _desc: t('你击败了%s，夺得%s积分。', 'You defeated %s and took %s points.') },
    { id: ELogId.LOG_XKRQ_ROB_FAILED, _desc: t('你抢夺%s，未能得手。', 'You failed to plunder %s.') },
    { id: ELogId.LOG_XKRQ_ROBBED, _desc: t('%s击败了你，夺走%s积分。', '%s defeated you and took %s points.') },
    {
      id: ELogId.LOG_XKRQ_SECT_FIGHT,
      _desc: t('%s挑战虚空来敌，获得%s积分。', '%s fought the invader and earned %s points.'),
    },
    { id: ELogId.LOG_XKRQ_SECT_ROB, _desc: t('%s击败了%s，夺得%s积分。', '%s defeated %s and took %s points.') },
    { id: ELogId.LOG_XKRQ_DEFENDED, _desc: t('你击退了前来抢夺的%s。', 'You fought off %s.') },
  ]),
  table(EXlsName.RC, [
    {
      id: EStatusCode.XKRQ_PROTECTED,
      type: 0,
      txt: t('对方已不可再被抢夺', 'This player can’t be plundered again today'),
    },
  ]),

  ...links([
    {
      id: LINK,
      key: 'lyActivityXKRQ',
      notice: 1,
      news: t('天裂一隙，强敌将至。', 'Something comes through a crack in the sky.'),
      name: t('虚空入侵', 'Void invasion'),
      level: 20,
      rule: t(
        '每日12:00至22:00，虚空来敌现身，所造成的伤害计为积分。\n19:00起可抢夺榜上的道友，获胜可得其一成积分。\n排名奖励与未领取的挑战奖励，结束后以邮件发放。',
        'The invader is here every day from 12:00 to 22:00. Your damage becomes points.\nFrom 19:00 you can plunder players on the ranking: a victory takes a tenth of their points.\nRanks are paid by mail, as are the goals that you have not claimed by the end.',
      ),
    },
  ]),
  foundAt(LINK, [SCROLL, INK]),
  layers([layer('lyActivityXKRQ', [LINK, LINK])]),
  ...hubCards([
    {
      id: 1,
      page: 'daily',
      link: LINK,
      icon: 'portal',
      reward: [202, 3003],
      desc: t('每日12:00至22:00，共御虚空来敌。', 'Face the invader every day from 12:00 to 22:00.'),
    },
  ]),
];
