// The godcard's event: its parts, what they sell, give and pay, and the ways in.
import { ETemplateSubActivity as Kind } from '@/activities/tables/activityRows';
import { ETemplateActivity } from '@/core/constants/activities';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { fragmentOf } from '../../../cards/cards';
import { equipmentOf } from '../../../cards/gear/equipment';
import { loneBoss, rankBands, rewardRows } from '../../../modes/bosses/define';
import { range } from '../../../numbers';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../../recharge/goods';
import { rewards, sales } from '../../../recharge/sale';
import { pointId } from '../../../shell/points';
import { t, table } from '../../../table';
import { parametersIn } from '../../define';
import { GOD_TICKET } from '../wishes/tickets';
import { GOD, GODCARD, id } from './define';

/** The parts in their order, by the page that shows each. */
const PARTS = {
  pfXinYuanZhaoHuan: 311,
  pfLevelChallenge: 312,
  pfShenKaShiLian: 313,
  pfShenKaTryOut: 314,
  pfShenKaDailyGift: 315,
  pfShenKaShop: 316,
} as const;

/** The look of the pages: 1 wind, 2 fire, 3 water, 4 earth. */
const FIRE = 2;

/** The second god whom the trial strengthens, a card that everybody has. */
const HELPER = 4402;

// --- The daily gifts, of which the player picks three

const { DAILY } = EPointCycleType;

const gifts: ([item: number, num: number] | [item: number, num: number, point: number, value: number])[] = [
  [CORE, 1000],
  [STONES, 100_000],
  [LANTERN, 2],
  [THRESHOLD, 20],
  [SAND, 2],
  [GOD_TICKET, 1, pointId('dailyTaskActivity', DAILY), 100],
  [LAMP, 1, pointId('anyCard', DAILY), 10],
  [STAR_SOUL, 8, pointId('resourceNum', DAILY), 2],
];

// --- The packs

const packs: { number: number; name: string; money: number; limit: number; limitType: ELimitTimeType; goods: Goods[] }[] = [
  { number: 500, name: t('一豆灯', 'A bean of light'), money: 0, limit: 1, limitType: ELimitTimeType.DAY, goods: [[STONES, 50_000], [CORE, 500]] },
  { number: 501, name: t('添油', 'Oil for the lamp'), money: 6, limit: 2, limitType: ELimitTimeType.ACTIVITY, goods: [[GOD_TICKET, 2], [JADE, 60]] },
  { number: 502, name: t('长明灯', 'The lamp that never goes out'), money: 30, limit: 2, limitType: ELimitTimeType.ACTIVITY, goods: [[GOD_TICKET, 5], [JADE, 300], [LAMP, 2]] },
  { number: 503, name: t('衔烛', 'The candle he carries'), money: 68, limit: 2, limitType: ELimitTimeType.ACTIVITY, goods: [[GOD_TICKET, 10], [JADE, 680], [ELIXIR, 1], [CASKET, 1]] },
  { number: 504, name: t('开天之目', 'The eye of day'), money: 128, limit: 2, limitType: ELimitTimeType.ACTIVITY, goods: [[GOD_TICKET, 20], [JADE, 1280], [STAR_SOUL, 60], [CHOICE, 1]] },
]; // prettier-ignore

export const shop = sales(
  packs.map(({ number, ...pack }) => ({ ...pack, id: id(number), type: ERechargeType.SHEN_KA })),
);

// --- The activity and its parts

const pages: { kind: Kind; name: string; icon?: string; rule?: string; items?: number | number[][] }[] = [
  { kind: Kind.XIN_YUAN, icon: 'icon-fire-shrine', name: t('许愿请神', 'Call a god') },
  {
    kind: Kind.CHAPTER,
    name: t('龙脊夜行', 'The dragon’s back'),
    rule: t(
      '烛龙沉睡，长夜不明。沿龙脊而上，五章十五战，每日新开一章。\n出战神魔由此地借出，人人相同；每处皆有其法则，顺之者胜，单凭强者未必。\n打通一章，可开其宝匣。败亦无损，可再战。\n活动结束时，未开宝匣中的奖励随信寄出。',
      'The dragon sleeps, and the night does not end. Climb his back: five chapters of three fights, one more chapter each day.\nYou fight with lent cards, the same for everybody. Each place has a law. Follow it, for the strongest cards alone may not win.\nA cleared chapter opens its chest. A defeat costs nothing.\nWhat is in chests that are still closed when the event ends comes by mail.',
    ),
  },
  {
    kind: Kind.TRIAL,
    name: t('无尽试炼', 'Endless trial'),
    items: [[GOD, HELPER]],
    rule: t(
      '每日可与烛九梦中真身交手三次，单场伤害即为得分。\n得分越过一阶，助力便升一级，试炼中全队更强，并即刻获得奖励。\n活动结束时，按最高得分排名以邮件发放奖励。',
      'Three times a day you can fight the dragon in his dream. The damage of one fight is your score.\nEach tier that a score reaches raises your aid, which strengthens your whole team here, and pays at once.\nWhen the event ends, the ranking of best scores pays by mail.',
    ),
  },
  {
    kind: Kind.TRYOUT_CARD,
    name: t('神卡试用', 'A god on loan'),
    items: [[GOD]],
    rule: t(
      '活动期间，烛九借你一用。择一位自己的神魔与之共鸣，他便承其星级、等级与装备。\n他可入主阵、通天塔与试炼之阵，但不可与共鸣之神魔同阵。活动结束，神归其位。',
      'While the event lasts, Zhujiu fights for you. Let him resonate with one of your cards: he takes on its stars, level and gear.\nHe can join your main formation, the tower and the trial, but not beside the card that he resonates with. He leaves when the event ends.',
    ),
  },
  { kind: Kind.WISH, name: t('每日三愿', 'Three wishes a day'), items: gifts },
  { kind: Kind.RECHARGE, name: t('龙尾集', 'Dragon-tail market'), items: [packs.map(({ number }) => id(number))] },
]; // prettier-ignore

const subIds = Object.values(PARTS);
const textOf = (subId: number) => id(subId);

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: GODCARD,
      activityType: ETemplateActivity.SHEN_KA,
      subActivity: [subIds],
      _templateSub: Object.entries(PARTS)
        .map(([name, subId]) => `${name}_${subId}`)
        .join('&'),
    },
  ]),
  table(
    EXlsName.TEMPLATE_SUB_ACTIVITY,
    pages.map(({ kind, icon, items }, index) => ({
      id: subIds[index]!, type: kind, bg: FIRE, txtDesc: textOf(subIds[index]!),
      ...(icon && { icon }),
      ...(items && { items }),
    })),
    { txtDesc: EXlsName.TXT_DESC },
  ),
  table(
    EXlsName.TXT_DESC,
    pages.map(({ name, rule }, index) => ({
      id: textOf(subIds[index]!), name,
      ...(rule && { rule, ruleTitle: name }),
    })),
  ),
  parametersIn(EXlsName.SHEN_KA_CHALLENGE_BASE, {
    // The lent cards of the chapters.
    cardStarLevel: [[10, 100]],
    cardEquip: [range(1, 4).map((slot) => equipmentOf(slot, 6))],
    cardWeaponLevel: 30,
    // The price of a call and of ten, in talismans and in jade, and how many calls a day jade can pay.
    spend: [[GOD_TICKET, 1], [GOD_TICKET, 10]],
    xianYuSpend: [[JADE, 160], [JADE, 1600]],
    max: 10,
    fightMax: 3,
    fightBoss: id(150),
  }),
]; // prettier-ignore

// --- The trial

export const boss = loneBoss(id(150), GOD, t('梦中烛龙', 'The dragon in his dream'));

const tiers: [tier: number, score: number, ...goods: Goods[]][] = [
  [1, 200_000, [STONES, 50_000]],
  [2, 600_000, [CORE, 1000]],
  [3, 1_500_000, [STONES, 100_000], [THRESHOLD, 20]],
  [4, 4_000_000, [GOD_TICKET, 1], [CORE, 1500]],
  [5, 8_000_000, [STONES, 150_000], [SAND, 2]],
  [6, 16_000_000, [GOD_TICKET, 1], [LAMP, 1]],
  [7, 32_000_000, [CORE, 2500], [STAR_SOUL, 15]],
  [8, 64_000_000, [GOD_TICKET, 1], [STONES, 250_000]],
  [9, 130_000_000, [STAR_SOUL, 30], [JADE, 50]],
  [10, 260_000_000, [GOD_TICKET, 2], [JADE, 100]],
]; // prettier-ignore

const [ATTACK_PER, HP_PER, HARM_INCR] = [5, 6, 15];
const tierId = (tier: number) => id(599 + tier);

export const trial = [
  table(
    EXlsName.SHEN_KA_CHALLENGE_FIGHT,
    tiers.map(([tier, score]) => ({ id: tier, shenKaChallengeId: GODCARD, score, reward: tierId(tier) })),
    { reward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(tiers.map(([tier, , ...goods]) => ({ id: tierId(tier), goods }))),
  table(
    EXlsName.FIGHT_ASSISTANCE,
    range(0, tiers.length + 1).map((level) => ({
      id: level + 1, shenKaChallengeId: GODCARD, level,
      allCardAttr: [[ATTACK_PER, 500 * level], [HP_PER, 300 * level]] as [number, number][],
      appointCardAttr1: [[GOD], [ATTACK_PER, 800 * level], [HARM_INCR, 300 * level]] as [[number], ...[number, number][]],
      appointCardAttr2: [[HELPER], [ATTACK_PER, 600 * level]] as [[number], ...[number, number][]],
    })),
  ),
]; // prettier-ignore

const bands = rankBands(id(620), (weight) => [
  [fragmentOf(GOD), 2 * weight],
  [GOD_TICKET, Math.ceil(weight / 2)],
  [JADE, 10 * weight],
]);

/** A chat line that shares a battle names the part by its id, and ends with a link to the battle. */
const PAGE = '%|templateSubActivity_txtDesc&txtDesc_name%|';
const watch = (text: string) => `<color=#0f7b34><on click='clickSeg' param='%s'>${text}</on></c>`;

export const mails = [
  rewardRows(bands),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_SHEN_KA_TRIAL,
      title: t('无尽试炼榜', 'Endless trial: ranking'),
      _desc: t('烛龙醒转，大梦已觉。道友得分位列第%s名。', 'The dragon is awake, and the dream is over. Your best score ranks %s.'),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
    {
      id: ELogId.MAIL_SHEN_KA_GIFT,
      title: t('烛龙应愿', 'The dragon has heard you'),
      _desc: t('昨夜所愿三物，今晨已至灯下。', 'The three things that you wished for lay under the lamp this morning.'),
    },
    {
      id: ELogId.LOG_SKTZ_FIGHT_RECORD,
      _desc: t(`%s打了一场${PAGE}第%s章第%s战，${watch('观战')}`, `%s fought in ${PAGE}, chapter %s, fight %s. ${watch('Watch')}`),
    },
  ]),
]; // prettier-ignore

// --- The perfect exchange

/** The talisman of exchange. */
const TALISMAN = 3005;
const LOWEST_STAR = 6;

export const exchange = table(
  EXlsName.PERFECT_CHANGE,
  range(LOWEST_STAR, 10).map((star) => ({
    id: star,
    displaceSpend: [TALISMAN, Math.max(2, 3 * (star - 8))] as Goods,
    cardSpend: Math.max(1, Math.ceil((star - 9) / 2)),
  })),
);
