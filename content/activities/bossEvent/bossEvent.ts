// The boss event: the shadow of Xingtian, its damage tiers, tasks and terms, the sticks, the packs and the ranking.
import { BOSS_CARD, EStickKind, ESyxsTaskType, type Stick } from '@/activities/bossEvent/bossEventRules';
import { ETargetType as T, EEffectType as E, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId, EShopItemLimitType, EShopRefreshType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { COUNTED, skills } from '../../battle/define';
import { fragmentOf, itemOf } from '../../cards/cards';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { rankBands, rewardRows } from '../../modes/bosses/define';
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
} from '../../recharge/goods';
import { rewards, sales } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { conditionOf, pointId } from '../../shell/points';
import { t, table, type LinkId } from '../../table';
import { activityParameters } from '../define';

const id = idsOf('activities');
const LINK = 8607;
const OPEN_DAY = 50;
/** Buys a draw of the sticks. */
const COIN = id(6000);
const FRIENDSHIP = 207;

export const coin = items([
  {
    id: COIN,
    type: EBagType.ACTIVITY,
    icon: 'two-coins.cinnabar',
    quality: 4,
    name: t('问卦钱', 'Oracle coin'),
    desc: t('掷入签筒，便可求得一签。神影隐去之后，仍留待下回。', 'Drop it into the jar and draw a stick. Coins that are left keep until the shadow returns.'),
  },
]); // prettier-ignore
export const coinBar = table(EXlsName.ITEM_MONITOR, [{ id: COIN, items: [COIN, JADE], pos: [[0, 0]] }]);
export const coinSource = foundAt(LINK, [COIN]);
export const coinShop = goods(
  EShopId.SHOP4,
  id,
  [[6010, [COIN, 1], [FRIENDSHIP, 40], { limit: [[EShopItemLimitType.SERVER_DAY, OPEN_DAY]] }]],
  { refreshType: EShopRefreshType.WEEK, maxNum: 3 },
); // prettier-ignore

// --- The boss

const BOSS = id(6020);
const [WRATH, SHIELD] = [id(6021), id(6022)];
const STAND_FAST = 52;

export const habits = skills([
  {
    id: WRATH, name: t('猛志常在', 'Undying will'), icon: 'battle-axe.cinnabar',
    desc: t('每回合结束时，攻击提高15%', 'Its attack grows by 15% at the end of each round'),
    triggerType: G.ROUND_END, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'attackPer', value: 1500 }],
  },
  {
    id: SHIELD, name: t('执干自守', 'Behind the shield'), icon: 'shield.azure',
    desc: t('第四回合起举盾坚守', 'Raises its shield in the fourth round'),
    triggerType: G.ROUND_X, triggerParam: 4, effectType: E.SHIELD, targetType: T.SELF, effectCount: COUNTED,
    buffs: [{ id: STAND_FAST, targetType: T.SELF }],
  },
]); // prettier-ignore

/** Nobody fells it: the damage of a fight is the score, and its growing wrath ends the fight. */
export const boss = [
  table(EXlsName.GLOBAL_MONSTER, [{ id: BOSS, card: BOSS_CARD, txtmonster: BOSS, attr: [[1, 11_000], [2, 20_000_000]] }], { card: EXlsName.CARD_BASE }),
  table(EXlsName.TXT_MONSTER, [{ id: BOSS, name: t('刑天神影', 'Shadow of Xingtian') }]),
  table(EXlsName.GLOBAL_SKILL, [{ id: BOSS, skill: [WRATH, SHIELD] }], { skill: EXlsName.SKILL_BASE }),
  table(EXlsName.MONSTER_TEAM, [
    { id: BOSS, lv: -1, star: 0, rate: 10_000, cards: [0, BOSS, 0, 0, 0, 0], skill: [[2, BOSS]], bossId: BOSS, isBoss: 1 },
  ]),
]; // prettier-ignore

// --- Damage tiers, paid by mail after each day on which the player has fought

const tiers: [harm: number, ...goods: Goods[]][] = [
  [200_000, [STONES, 25_000]],
  [500_000, [STONES, 50_000]],
  [1_200_000, [STONES, 75_000], [CORE, 500]],
  [3_000_000, [STONES, 100_000], [CORE, 750]],
  [7_000_000, [STONES, 125_000], [CORE, 1000], [JADE, 10]],
  [15_000_000, [COIN, 1], [STONES, 150_000], [CORE, 1250], [JADE, 10]],
  [30_000_000, [COIN, 1], [STONES, 175_000], [CORE, 1500], [JADE, 15]],
  [60_000_000, [COIN, 1], [STONES, 200_000], [CORE, 1750], [JADE, 20]],
  [120_000_000, [COIN, 2], [STONES, 225_000], [CORE, 2000], [JADE, 25]],
  [250_000_000, [COIN, 2], [STONES, 250_000], [CORE, 2500], [JADE, 30]],
]; // prettier-ignore

const bands = rankBands(id(6100), (weight) => [
  [fragmentOf(BOSS_CARD), 2 * weight],
  [COIN, Math.ceil(weight / 2)],
  [JADE, 10 * weight],
]);

export const mails = [
  rewards(tiers.map(([, ...reward], index) => ({ id: id(6120 + index), goods: reward }))),
  rewardRows(bands),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_SYXS_RANK,
      title: t('刑天神影伤害榜', 'Who stood against Xingtian'),
      _desc: t('神影隐入常羊山。道友伤害位列第%s名。', 'The shadow has gone back under its mountain. Your damage ranks %s.'),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
    {
      id: ELogId.MAIL_SYXS_DAILY,
      title: t('常羊山战功', 'A day on the mountain'),
      _desc: t('道友昨日力战神影，论功当列%s级。', 'You fought the shadow yesterday. Your damage earns you level %s.'),
      // The first entry says that the bounds are those to reach. A tier begins just above its round number, which the
      // screens name as the goal.
      rankingReward: [[0, 0, 0], ...tiers.map(([harm], index) => [id(6120 + index), harm + 1, index + 1] as [number, number, number])],
    },
  ]),
]; // prettier-ignore

// --- Damage tasks

type DamageTask = [id: number, type: ESyxsTaskType, harm: number, ...goods: Goods[]];
const { DAILY, FOREVER } = ESyxsTaskType;

const tasks: DamageTask[] = [
  [1, DAILY, 1, [COIN, 1]],
  [2, DAILY, 1_000_000, [STONES, 50_000]],
  [3, DAILY, 7_000_000, [CORE, 1000]],
  [4, FOREVER, 500_000, [COIN, 1], [LANTERN, 1]],
  [5, FOREVER, 3_000_000, [COIN, 1], [CORE, 1500]],
  [6, FOREVER, 15_000_000, [COIN, 2], [SAND, 2]],
  [7, FOREVER, 60_000_000, [COIN, 2], [THRESHOLD, 30]],
  [8, FOREVER, 120_000_000, [COIN, 3], [LAMP, 1]],
  [9, FOREVER, 250_000_000, [COIN, 4], [fragmentOf(BOSS_CARD), 5]],
]; // prettier-ignore

export const taskRows = [
  table(
    EXlsName.SYXS_TASK,
    tasks.map(([task, type, para]) => ({
      id: task, type, para,
      reward: id(6199 + task), txtDesc: id(6200 + (para > 1 ? type : 0)), bg: type,
    })),
    { reward: EXlsName.GLOBAL_REWARD, txtDesc: EXlsName.TXT_DESC },
  ),
  rewards(tasks.map(([task, , , ...reward]) => ({ id: id(6199 + task), goods: reward }))),
  table(EXlsName.TXT_DESC, [
    { id: id(6200), desc: t('今日挑战神影一次', 'Fight the shadow today') },
    { id: id(6200 + DAILY), desc: t('今日单场伤害达到%s', 'Deal %s in one fight today') },
    { id: id(6200 + FOREVER), desc: t('单场伤害达到%s', 'Deal %s in one fight') },
  ]),
]; // prettier-ignore

// --- The terms on which Xingtian joins. They count for life, so what is open keeps until he returns.

const terms: [id: number, point: EPointKey, para: number, link: LinkId, name: string, goods: Goods][] = [
  [1, 'campTowerNum', 200, 'lyLLClimbingTower', t('登塔不辍', 'Climb on'), [COIN, 2]],
  [2, 'xinMoNum', 80, 'lyXinMoChallenge', t('心魔不侵', 'Master yourself'), [COIN, 2]],
  [3, 'compassNum', 200, 'lyLPMain', t('踏遍山河', 'See the world'), [COIN, 2]],
  [4, 'dispatchTaskNum', 120, 'lyMissionsMain', t('百战之师', 'Lead others'), [COIN, 2]],
  [5, 'anyCard', 400, 'lyDFRecruit', t('广聚英魂', 'Gather souls'), [COIN, 2]],
  [6, 'maxStar', 10, 'lySMMain', t('星照干戚', 'Ten stars'), [COIN, 3]],
]; // prettier-ignore

export const termRows = [
  table(
    EXlsName.SYXS_CLAIM,
    terms.map(([term, key, para, link]) => ({
      id: term, point: pointId(key, EPointCycleType.FOREVER), para, link,
      reward: id(6299 + term), txtDesc: id(6299 + term),
    })),
    { reward: EXlsName.GLOBAL_REWARD, txtDesc: EXlsName.TXT_DESC, link: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT },
  ),
  rewards(terms.map(([term, , , , , reward]) => ({ id: id(6299 + term), goods: [reward] }))),
  table(
    EXlsName.TXT_DESC,
    terms.map(([term, key, , , name]) => ({ id: id(6299 + term), name, desc: conditionOf(key) })),
  ),
]; // prettier-ignore

// --- The sticks

const { LOWER, MIDDLE, UPPER } = EStickKind;
/** The first one is a card, whose portrait hangs on it. */
const jar: Stick[] = [
  [itemOf(1301), 1, 3, UPPER],
  [LANTERN, 3, 20, LOWER],
  [LAMP, 2, 8, MIDDLE],
  [CORE, 3000, 20, LOWER],
  [THRESHOLD, 60, 8, MIDDLE],
  [STONES, 200_000, 20, LOWER],
  [STAR_SOUL, 20, 8, MIDDLE],
  [CHOICE, 1, 3, UPPER],
  [SAND, 3, 20, LOWER],
  [JADE, 60, 14, MIDDLE],
]; // prettier-ignore

export const parameters = activityParameters({
  syxsBoss: BOSS,
  syxsBossReward: [[itemOf(BOSS_CARD), fragmentOf(BOSS_CARD), COIN, JADE, CORE]],
  syxsTurntableReward: jar,
  syxsTurntableExpend: [[1, COIN, 0], [2, COIN, 3], [4, COIN, 5], [6, COIN, 8], [8, COIN, 12], [10, COIN, 15]],
  syxsGuarantee: 8,
  syxsClaim: [[itemOf(BOSS_CARD), 1]],
}); // prettier-ignore

// --- The packs, one after another

const packs: [number: number, name: string, rule: string, money: number, goods: Goods[]][] = [
  [6400, t('投石问路', 'A first throw'), t('四枚卦钱，先问一签', 'Coins for the first sticks'), 6, [[COIN, 4], [JADE, 60]]],
  [6401, t('执盾', 'The shield'), t('神影魂魄初聚', 'The first pieces of his soul'), 30, [[fragmentOf(BOSS_CARD), 10], [COIN, 6], [JADE, 300]]],
  [6402, t('持斧', 'The axe'), t('一斧开山，战力再进', 'What a stronger blow needs'), 68, [[fragmentOf(BOSS_CARD), 20], [ELIXIR, 2], [CASKET, 2], [JADE, 680]]],
  [6403, t('舞干戚', 'The dance'), t('魂魄渐全，星光入怀', 'More of his soul, and stars to raise it'), 128, [[fragmentOf(BOSS_CARD), 30], [STAR_SOUL, 60], [COIN, 12], [JADE, 1280]]],
  [6404, t('猛志常在', 'The will'), t('刑天真身，听候差遣', 'Xingtian himself, at your side'), 198, [[itemOf(BOSS_CARD), 1], [LAMP, 10], [COIN, 16], [JADE, 1980]]],
]; // prettier-ignore

export const packRows = [
  table(
    EXlsName.SYXS_GIFT,
    packs.map(([number], index) => ({ id: id(number), nextShow: packs[index + 1] ? id(packs[index + 1]![0]) : 0, txtDesc: id(number) })),
    { txtDesc: EXlsName.TXT_DESC },
  ),
  ...sales(
    packs.map(([number, name, , money, contents]) => ({
      id: id(number), name, money, goods: contents, type: ERechargeType.SYXS,
      limit: 1, limitType: ELimitTimeType.ACTIVITY,
    })),
  ),
  table(EXlsName.TXT_DESC, packs.map(([number, name, rule]) => ({ id: id(number), name, rule }))),
]; // prettier-ignore

/** Xingtian leads a team of six, to show what the packs are for. */
const SHOWN_TEAM = id(6030);
export const shownTeam = table(EXlsName.MONSTER_TEAM, [
  { id: SHOWN_TEAM, lv: 100, star: 10, rate: 10_000, cards: [1003, BOSS, 1008, 1012, 1016, 1005], bossId: BOSS },
]);
/** A pack's preview battle is listed under this link followed by the pack's id. */
export const previews = packs.map(([number]): [link: number, own: number, enemy: number] => [
  Number(`3094${id(number)}`),
  SHOWN_TEAM,
  90,
]);

// --- Ways in

export const way = links([
  {
    id: LINK,
    key: 'lyActivitySYXSEnter',
    level: 49,
    openDay: OPEN_DAY,
    name: t('刑天神影', 'Shadow of Xingtian'),
    rule: t(
      '神影现于常羊山，七日方隐。挑战次数不限，只计单场最高伤害。\n神影每回合攻击渐增，第四回合举盾坚守：宜早出全力。\n挑战过的日子，次日凌晨按伤害等阶以邮件发放奖励；活动结束时另按榜单发放。\n结缘条件终身累计，未竟者留待神影再临。\n求签所用卦钱长久有效，首签免费。',
      'The shadow stands on the mountain for seven days. Fight it as often as you like; your best damage counts.\nIts attack grows each round, and it raises its shield in the fourth: strike early.\nAfter each day on which you fought, your level’s reward comes by mail at midnight. The ranking pays at the end.\nHis terms count for life, so what is open keeps until he returns.\nThe first stick is free, and oracle coins stay good.',
    ),
    source: t('神影任务与战功', 'Tasks and levels of the shadow'),
  },
  { id: 8621, key: 'lyActivitySYXSChallenge', name: t('常羊山', 'Mount Changyang') },
  { id: 8622, key: 'lyActivitySYXSDrawLots', name: t('山中求签', 'The oracle’s jar') },
  { id: 8623, key: 'lyActivitySYXSRank', name: t('伤害榜', 'Best damage') },
]); // prettier-ignore

export const frames = layers([
  layer('lyActivitySYXSEnter', LINK),
  layer('lyActivitySYXSChallenge', 8621),
  layer('lyActivitySYXSDrawLots', 8622, COIN),
  layer('lyActivitySYXSRank', 8623),
]);
