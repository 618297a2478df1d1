// The forge: the event of the artifacts, with its tasks, gifts, packs and ways in. What it can make is among the wishes.
import { ETemplateSubActivity as Kind } from '@/activities/tables/activityRows';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { ERechargeType } from '@/core/constants/recharge';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { idsOf } from '../../../ids';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, SAND, STAR_SOUL, STONES, THRESHOLD } from '../../../recharge/goods';
import { foundAt } from '../../../items/sources';
import { rewards, sales } from '../../../recharge/sale';
import { layer, layers, links, tab } from '../../../shell/link';
import { pointId } from '../../../shell/points';
import { inOrder } from '../../../social/tasks/define';
import { t, table, texts, type LinkId } from '../../../table';
import { choicePacks } from '../packs/define';
import { ARTIFACT_BAR, ARTIFACT_TICKET } from '../wishes/tickets';
import { WISHED_ARTIFACTS } from '../wishes/wishes';

const id = idsOf('templateActivities');
const LINK = 3122;
const [CINNABAR, FRAGMENTS] = [3103, 7000];

/** The parts by the page that shows each. */
const parts = {
  pfActivityArtifactLottery: 3001,
  lyActivityArtifactTask: 3002,
  pfActivityArtifactShop: 3003,
  pfActivityArtifactGift: 3004,
  pfActivityArtifactOptionGift: 3005,
  pfActivityArtifactSign: 3006,
};

// --- Tasks, for coals

interface Task {
  number: number;
  point: EPointKey;
  para: number;
  goods: Goods[];
  link?: LinkId;
  cycle?: EPointCycleType;
  /** A text of its own, in place of the point's. */
  txtDesc?: number;
}

const { DAILY, MONTHLY } = EPointCycleType;
const coals = (num: number): Goods[] => [[ARTIFACT_TICKET, num]];

const VISITS = id(4315);
export const visits = table(EXlsName.TXT_DESC, [
  { id: VISITS, name: '', desc: t('开炉期间登录%s天', 'Log in on %s day{s} while the furnace burns') },
]);

const deeds: Task[] = [
  { number: 4300, point: 'dailyTaskActivity', para: 60, goods: coals(1), link: 'lyRWMain', cycle: DAILY },
  { number: 4301, point: 'shopBuy', para: 2, goods: [[STONES, 50_000], [CINNABAR, 2]], link: 'lyShangHuiMain', cycle: DAILY },
  ...inOrder({ 4302: 2, 4303: 4, 4304: 6 }).map(([number, para]): Task => ({ number, point: 'loginDay', para, goods: coals(1), txtDesc: VISITS })),
  ...inOrder({ 4305: 10, 4306: 30 }).map(([number, para]): Task => ({ number, point: 'resourceNum', para, goods: coals(2), link: 'lyLLZiYuanFuBen' })),
  ...inOrder({ 4307: 10, 4308: 30 }).map(([number, para]): Task => ({ number, point: 'anyCard', para, goods: coals(2), link: 'lyDFRecruit' })),
  { number: 4309, point: 'shenYouNum', para: 5, goods: coals(2), link: 'lySYRewards' },
]; // prettier-ignore

/** What a player has recharged since the furnace was lit. */
const recharged: Task[] = ([
  [4320, 6, [[ARTIFACT_TICKET, 2], [JADE, 30]]],
  [4321, 30, [[ARTIFACT_TICKET, 3], [CINNABAR, 10]]],
  [4322, 98, [[ARTIFACT_TICKET, 5], [CASKET, 2], [SAND, 5]]],
  [4323, 198, [[ARTIFACT_TICKET, 8], [CHOICE, 1], [CINNABAR, 20]]],
  [4324, 328, [[ARTIFACT_TICKET, 12], [CHOICE, 2], [ELIXIR, 2]]],
  [4325, 648, [[ARTIFACT_TICKET, 20], [CHOICE, 4], [STAR_SOUL, 60]]],
] satisfies [number, number, Goods[]][]).map(([number, para, goods]) => ({ number, point: 'payMulti', para, goods })); // prettier-ignore

const rowsOf = (list: readonly Task[]) =>
  list.map(({ number, point, cycle = MONTHLY, ...task }) => ({
    ...task,
    id: id(number),
    point: pointId(point, cycle),
  }));
const tasks = rowsOf(deeds);
const gifts = rowsOf(recharged);

export const taskRows = [
  table(
    EXlsName.TEMPLATE_POINT_TASK,
    [...tasks, ...gifts].map(({ goods: _goods, ...row }) => ({ ...row, itemReward: row.id })),
    { point: EXlsName.GLOBAL_POINT, itemReward: EXlsName.GLOBAL_REWARD, link: EXlsName.LINK_TABLE },
  ),
  rewards([...tasks, ...gifts].map(({ id, goods }) => ({ id, goods }))),
];

// --- Packs

const { DAY, ACTIVITY } = ELimitTimeType;
const packs: [number: number, name: string, money: number, limit: number, limitType: ELimitTimeType, goods: Goods[]][] = [
  [4340, t('炉边余温', 'Warmth of the hearth'), 0, 1, DAY, [[STONES, 50_000], [CINNABAR, 2]]],
  [4341, t('一筐炭', 'A basket of coal'), 6, 1, DAY, [[ARTIFACT_TICKET, 2], [JADE, 60]]],
  [4342, t('风箱', 'The bellows'), 30, 3, ACTIVITY, [[ARTIFACT_TICKET, 8], [JADE, 300]]],
  [4343, t('精铁', 'Fine iron'), 68, 3, ACTIVITY, [[ARTIFACT_TICKET, 18], [JADE, 680], [CINNABAR, 20]]],
  [4344, t('天外陨铁', 'Iron from the sky'), 128, 3, ACTIVITY, [[ARTIFACT_TICKET, 34], [JADE, 1280], [CHOICE, 1]]],
]; // prettier-ignore

export const shop = sales(
  packs.map(([number, name, money, limit, limitType, goods]) => ({
    id: id(number),
    type: ERechargeType.SHEN_QI,
    name,
    money,
    limit,
    limitType,
    goods,
  })),
);

/** Three materials, three helpers and three fragments: one of each row. */
const options = (scale: number): [Goods[], Goods[], Goods[]] => [
  [[CINNABAR, 10 * scale], [CORE, 1500 * scale], [THRESHOLD, 20 * scale]],
  [[SAND, 3 * scale], [CASKET, scale], [LAMP, scale]],
  WISHED_ARTIFACTS.slice(2).map((artifact) => [FRAGMENTS + artifact, 5 * scale]),
]; // prettier-ignore

const choices = choicePacks(ERechargeType.SHEN_QI_OPTION, [
  { number: 4350, name: t('铜匣', 'Bronze case'), money: 30, limit: 2, limitType: ACTIVITY, groups: options(1), goods: [[ARTIFACT_TICKET, 3]], multiple: 300 },
  { number: 4351, name: t('银匣', 'Silver case'), money: 68, limit: 2, limitType: ACTIVITY, groups: options(2), goods: [[ARTIFACT_TICKET, 7]], multiple: 350 },
  { number: 4352, name: t('金匣', 'Golden case'), money: 128, limit: 2, limitType: ACTIVITY, groups: options(4), goods: [[ARTIFACT_TICKET, 14]], multiple: 400 },
]); // prettier-ignore
export const optionGifts = choices.tables;

// --- The event

/** A parasol in seven days: each sign-in brings some of its fragments. */
export const SIGNED_ARTIFACT = 5;
const SIGN_IN: Goods[] = [[FRAGMENTS + SIGNED_ARTIFACT, 6], [ARTIFACT_TICKET, 1]]; // prettier-ignore

const idsIn = (rows: readonly { id: number }[]) => [rows.map(({ id }) => id)];
const contents: Record<keyof typeof parts, { type: Kind; items?: number[][] }> = {
  pfActivityArtifactLottery: { type: Kind.XIN_YUAN },
  lyActivityArtifactTask: { type: Kind.POINT_TASK, items: idsIn(tasks) },
  pfActivityArtifactShop: { type: Kind.RECHARGE, items: [packs.map(([number]) => id(number))] },
  pfActivityArtifactGift: { type: Kind.POINT_TASK, items: idsIn(gifts) },
  pfActivityArtifactOptionGift: { type: Kind.RECHARGE_OPTION, items: [choices.ids] },
  pfActivityArtifactSign: { type: Kind.SIGN, items: SIGN_IN },
};
const pages = Object.entries(parts) as [keyof typeof parts, number][];
/** The pages in the order of their tabs. */
const tabs = ['Lottery', 'Sign', 'Gift', 'OptionGift', 'Shop'].map((name) => `pfActivityArtifact${name}`);

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: ETemplateActivityId.SHEN_QI,
      activityType: ETemplateActivity.SHEN_QI,
      subActivity: [Object.values(parts)],
      _templateSub: pages
        .sort(([one], [other]) => tabs.indexOf(one) - tabs.indexOf(other))
        .map(([name, sub]) => `${name}_${sub}`)
        .join('&'),
      subject: [WISHED_ARTIFACTS],
    },
  ]),
  table(EXlsName.TEMPLATE_SUB_ACTIVITY, pages.map(([name, sub]) => ({ id: sub, ...contents[name] }))),
]; // prettier-ignore

const rule = t(
  '七日之内，炉火不熄。选定一件神器，投炭锻造，所得多为炼器之材，亦可能神器立成。\n每件神器皆有定数，锻造满数必成；未满之数与剩余的天火炭可留待下次开炉。\n每日首锤免费。炭不足时可以仙玉补足，每日有限。\n签到之礼当日未领即作废；其余未领之赏，炉火熄灭时随信寄出。',
  'The furnace burns for seven days. Choose an artifact and feed the fire: each blow of the hammer brings materials, or the artifact itself.\nEvery artifact is finished after a certain number of blows at the latest. Your count and your coals keep until the next time.\nThe first blow of a day is free. Jade makes up for missing coals, a limited number a day.\nA sign-in gift that is not taken on its day lapses. Other rewards that are left when the fire goes out come by mail.',
);
const shared = { key: 'lyActivityArtifact', level: 51, openDay: 50, rule };

export const ways = links([
  {
    ...shared,
    id: LINK,
    name: t('神器锻造', 'The forge'),
    param: tab(0),
    source: t('锻造神器，完成寻炭任务', 'Blows of the hammer, and tasks that bring coals'),
  },
  { ...shared, id: 8720, name: t('炉前签到', 'Tend the fire'), param: tab(1) },
  { ...shared, id: 8721, name: t('累充献礼', 'Recharge gifts'), param: tab(2) },
  { ...shared, id: 8722, name: t('自选神匣', 'Cases of choice'), param: tab(3) },
  { ...shared, id: 8723, name: t('炉炭铺', 'Coal seller'), param: tab(4) },
]);
export const sources = foundAt(LINK, [ARTIFACT_TICKET, ...WISHED_ARTIFACTS.map((artifact) => FRAGMENTS + artifact)]);
export const frame = layers([layer('lyActivityArtifact', [LINK, 8720, 8721, 8722, 8723], ARTIFACT_BAR)]);

export const words = texts({
  ACTIVITYARTIFATC_0: t('剩余%s', '%s left'),
  ACTIVITYARTIFATC_6: t('每行各选一件', 'Choose one of each row'),
  ACTIVITYARTIFATC_7: t('可购%s次', 'Left to buy: %s'),
  ACTIVITYARTIFATC_8: t('每行须各选一件', 'Choose one of each row first'),
  ACTIVITYARTIFATC_9: t('此行已有所选，请先取消', 'You have chosen from this row. Take that back first.'),
  ACTIVITYARTIFATC_10: t('此匣已售罄', 'This case is sold out'),
  ACTIVITYARTIFATC_11: t('已售罄', 'Sold out'),
  ACTIVITYARTIFATC_12: t('%s后可再添柴', 'The fire can be tended in %s'),
  FORGE_TAB: t('锻造', 'Forge'),
  FORGE_SIGN: t('签到', 'Sign in'),
  FORGE_GIFTS: t('累充', 'Gifts'),
  FORGE_CASES: t('自选', 'Cases'),
  FORGE_SHOP: t('商铺', 'Packs'),
  FORGE_TEND: t('添柴', 'Feed the fire'),
  FORGE_TASKS: t('寻炭', 'Find coals'),
  FORGE_CHOOSE: t('选定神器', 'Choose an artifact'),
  FORGE_RECHARGED: t('累计充值', 'Recharged so far'),
  FORGE_SIGNED: t('每日添柴得其碎片，七日可成', 'Each day brings some of its fragments, seven days the whole'),
});
