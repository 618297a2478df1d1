// The ever tree: its tasks and both passes, the leaves that they give, and the jade that thirty leaves become.
import { EFestivalTask, FestivalLink, type FestivalTaskRow } from '@/activities/festival/festivalTypes';
import type { YuFuRow } from '@/activities/festival/everTree/yuFuRules';
import { ETemplateSubActivity as Kind, type TemplateSubActivityRow } from '@/activities/tables/activityRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { jadeRows, redForms } from '../../cards/gear/fuBao';
import { JADE_MARROW } from '../../cards/gear/materials';
import { passiveKinds, passiveOf } from '../../cards/gear/passives';
import { items } from '../../items/items';
import { foundAt } from '../../items/sources';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, PILL, STAR_SOUL, STONES } from '../../recharge/goods';
import { rewards, sales } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { t, table, texts, type LinkId } from '../../table';
import { parametersIn } from '../define';
import { id, LEAF } from './define';

const EVER_JADE = id(1510);
const PASS = id(1520);
const LEAF_BAR = id(3);
/** A task's number is also that of its reward, within this system's ids. */
const [FREE, PAID] = [1630, 1660];

const { DAILY, MONTHLY } = EPointCycleType;

// --- What makes the tree grow

const deeds: [number: number, point: EPointKey, cycle: EPointCycleType, para: number, link: LinkId | undefined, growth: number, goods: Goods[]][] = [
  [1600, 'dispatchTaskNum', DAILY, 2, 'lyMissionsMain', 6, [[LEAF, 1], [STONES, 25_000]]],
  [1601, 'resource', DAILY, 2, 'lyLLZiYuanFuBen', 6, [[LEAF, 1], [CORE, 500]]],
  [1602, 'lxysNum', DAILY, 3, 'lyYuShuMain', 6, [[LEAF, 1], [STONES, 25_000]]],
  [1603, 'lianDan', DAILY, 1, 'lyMakeMain', 6, [[JADE, 20], [PILL, 1]]],
  [1604, 'loginDay', MONTHLY, 3, undefined, 10, [[LEAF, 2]]],
  [1605, 'anyCard', MONTHLY, 30, 'lyDFRecruit', 10, [[LEAF, 2], [JADE, 50]]],
  [1606, 'shopBuy', MONTHLY, 15, 'lyShangHuiMain', 10, [[LEAF, 1], [LAMP, 1]]],
  [1607, 'xinMoNum', MONTHLY, 8, 'lyXinMoChallenge', 10, [[LEAF, 1], [STAR_SOUL, 2]]],
  [1608, 'compassNum', MONTHLY, 15, 'lyLPMain', 10, [[LEAF, 1], [ELIXIR, 1]]],
]; // prettier-ignore

const tasks = deeds.map(([number, point, cycle, para, link, value]) => ({
  id: number,
  type: EFestivalTask.TREE_TASK,
  point: pointId(point, cycle),
  para,
  value,
  link,
  itemReward: id(number),
}));

/** The growth that each step asks for, and its free and its paid reward. */
const steps: [number: number, growth: number, free: Goods, paid: Goods[]][] = [
  [0, 20, [LEAF, 1], [[LEAF, 3], [JADE, 100]]],
  [1, 45, [LAMP, 1], [[JADE, 150], [LAMP, 3]]],
  [2, 75, [LEAF, 2], [[LEAF, 4], [CASKET, 1]]],
  [3, 105, [JADE, 80], [[JADE, 200], [ELIXIR, 2]]],
  [4, 135, [LEAF, 3], [[LEAF, 5], [STAR_SOUL, 10]]],
  [5, 165, [CASKET, 1], [[JADE, 300], [JADE_MARROW, 5]]],
  [6, 200, [LEAF, 4], [[LEAF, 8], [CHOICE, 1]]],
]; // prettier-ignore

const track = (first: number, type: EFestivalTask): FestivalTaskRow[] =>
  steps.map(([number, para]) => ({
    id: first + number,
    type,
    point: pointId('activityValue'),
    para,
    itemReward: id(first + number),
  }));
const free = track(FREE, EFestivalTask.TREE_FREE);
const paid = track(PAID, EFestivalTask.TREE_PAID);

// --- The jade

/** Every skill at its second grade. Quenching raises it further. */
const skills = passiveKinds.map(({ number }) => passiveOf(number, 2));

const yuFu: YuFuRow = {
  id: 1,
  jade: EVER_JADE,
  consume: [[LEAF, 30]],
  attrs1: [[1, 1080], [2, 8640], [3, 756], [4, 756]],
  attrs2: [5, 6, 9, 10, 11, 12].map((attribute) => [attribute, 600]),
  skills1: [skills],
  skills2: [skills],
}; // prettier-ignore

const names = [t('长青玉符', 'Evergreen jade'), t('长青玉符·凝', 'Tempered evergreen jade'), t('长青玉符·华', 'Radiant evergreen jade'), t('万古长青', 'Jade of all seasons')]; // prettier-ignore

// --- Its parts, which the screen also finds by their positions

const idsIn = (list: readonly { id: number }[]) => [list.map((row) => row.id)];
const xls = EXlsName.GREAT_FESTI_TASK;
const parts: [name: string, part: TemplateSubActivityRow][] = [
  ['customization', { id: 7001, type: Kind.YU_FU, items: yuFu.id, xls: 'customizeYuFu' }],
  ['battlePassPay', { id: 7002, type: Kind.PAID_TASK, items: idsIn(paid), xls, preCondition: PASS }],
  ['task', { id: 7003, type: Kind.POINT_TASK, items: idsIn(tasks), xls }],
  ['battlePassFree', { id: 7004, type: Kind.POINT_TASK, items: idsIn(free), xls }],
];

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: ETemplateActivityId.YFDZ, activityType: ETemplateActivity.YFDZ,
      subActivity: [parts.map(([, part]) => part.id)],
      _templateSub: parts.map(([name, part]) => `${name}_${part.id}`).join('&'),
    },
  ]),
  table(EXlsName.TEMPLATE_SUB_ACTIVITY, parts.map(([, part]) => part)),
  table(EXlsName.GREAT_FESTI_TASK, [...tasks, ...free, ...paid], {
    itemReward: EXlsName.GLOBAL_REWARD,
    link: EXlsName.LINK_TABLE,
  }),
  rewards([
    ...deeds.map(([number, , , , , , goods]) => ({ id: id(number), goods })),
    ...steps.map(([number, , goods]) => ({ id: id(FREE + number), goods: [goods] })),
    ...steps.map(([number, , , goods]) => ({ id: id(PAID + number), goods })),
  ]),
  table('customizeYuFu', [yuFu], { jade: EXlsName.GLOBAL_ITEM, consume: EXlsName.GLOBAL_ITEM }),
  parametersIn(EXlsName.GREAT_FESTI_BASE, { yuFuTxt: id(1530) }),
  table(EXlsName.TXT_DESC, [{ id: id(1530), name: '', desc: t('长势达到%s', 'Growth of %s') }]),
  ...sales([
    {
      id: PASS, name: t('长青令', 'Evergreen pass'), type: ERechargeType.YFDZ_PASS,
      money: 68, limit: 1, limitType: ELimitTimeType.ACTIVITY, goods: [[JADE, 680]] as Goods[],
    },
  ]),
  ...jadeRows(
    redForms(EVER_JADE, names, 'emerald-necklace.jade', { recastShow: 1, isComposed: 1 }),
    t('以三十片长青叶凝成，属性与神通皆由心定。不可重铸，可淬炼。', 'Thirty leaves of the ever tree became this jade, and every entry was your choice. It can be quenched but not recast.'),
  ),
  ...items([
    {
      id: LEAF, type: EBagType.PROP, quality: 6, icon: 'linden-leaf.jade', link: [FestivalLink.EVER_TREE],
      name: t('长青叶', 'Evergreen leaf'),
      desc: t(
        '四季不凋的叶。集齐三十片，可在长青树下凝成一枚自定词条的玉符。可留待下次花开。',
        'A leaf that no winter takes. Under the ever tree, thirty of them become a jade of your own design. They keep until the tree blooms again.',
      ),
    },
  ]),
  foundAt(FestivalLink.EVER_TREE, [EVER_JADE]),
  table(EXlsName.ITEM_MONITOR, [{ id: LEAF_BAR, items: [LEAF, JADE], pos: [[0, 0]] as [[number, number]] }]),
  ...links([
    {
      id: FestivalLink.EVER_TREE, key: 'lyFestivalActivityEverTree', level: 48, openDay: 24,
      name: t('长青树', 'Ever tree'),
      source: t('在长青树下完成任务', "Do the ever tree's tasks"),
      rule: t(
        '为长青树选定两种属性与两种神通，再献上三十片长青叶，即可凝成一枚长青玉符。每次花期限一枚，凝成之后不能更改。\n长青玉符可淬炼，不可重铸。\n领取任务奖励会让树生长，长势达到后可领取沿途之礼；购得长青令，另有一份。未用完的长青叶可留待下次花期，未领之礼随信寄出。',
        'Choose two attributes and two skills, and offer thirty leaves: the tree turns them into an evergreen jade. It does so once each time it blooms, and the choice is final.\nThe jade can be quenched but not recast.\nEvery task that you claim makes the tree grow, and its growth earns rewards. The evergreen pass adds a second row. Leaves keep until the tree blooms again, and unclaimed rewards come by mail.',
      ),
    },
  ]),
  layers([layer('lyFestivalActivityEverTree', FestivalLink.EVER_TREE, LEAF_BAR)]),
  texts({
    LYFESTIVALACTIVITY_13: t('培育', 'Tend it'),
    LYFESTIVALACTIVITY_14: t('凝玉', 'Jade'),
    LYFESTIVALACTIVITY_15: t('长青令', 'Pass'),
    LYFESTIVALACTIVITY_16: t('%s 解锁', 'Unlock for %s'),
    LYFESTIVALACTIVITY_18: t('选一种属性', 'Choose an attribute'),
    LYFESTIVALACTIVITY_19: t('选一种神通', 'Choose a skill'),
    LYFESTIVALACTIVITY_20: '%s +%s',
    LYFESTIVALACTIVITY_21: '<color=%s>%s</color>',
    LYFESTIVALACTIVITY_24: t('先选定两种属性与两种神通', 'Choose two attributes and two skills first'),
    LYFESTIVALACTIVITY_27: t('属性', 'Attributes'),
    LYFESTIVALACTIVITY_29: t('神通', 'Skills'),
    EVER_GROWTH: t('长势 %s', 'Growth %s'),
    EVER_ADDS: t('%s（长势+%s）', '%s (growth +%s)'),
    EVER_COMPOSE: t('凝成玉符', 'Make the jade'),
    EVER_MADE: t('本次花期的玉符已凝成', 'The jade of this bloom is made'),
    EVER_SURE: t('凝成玉符', 'Make this jade?'),
    EVER_FINAL: t('凝成之后，词条不能更改', 'Its entries are final'),
    EVER_TAKEN: t('已在另一处', 'In the other slot'),
    EVER_HINT: t('每领一份任务奖励，长青树便长高几分', 'Every task that you claim makes the tree grow'),
    EVER_DONE: t('已凝成', 'Made'),
    EVER_HOLD: t('长按神通可看详情', 'Hold a skill to read more'),
    EVER_BOUGHT: t('长青令已解锁', 'The pass is yours'),
  }),
]; // prettier-ignore
