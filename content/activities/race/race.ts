// The race of a new server: for each kind of growth its ranking, limited gifts and packs; and the star gifts.
import { EKFCBType } from '@/activities/normal/normalData';
import { RACE_LINK, XFCBConfigInfo } from '@/activities/race/raceKinds';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { itemOf } from '../../cards/cards';
import { toolOf } from '../../cards/gear/faQi';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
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
  SOUL_STONE,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../recharge/goods';
import { rewards, sales } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { inOrder, type Targets } from '../../social/tasks/define';
import { t, table, texts, type LinkId } from '../../table';
import { activityParameters } from '../define';

const id = idsOf('activities');
const UNCUT_JADE = 3106;
const [PEARL_PARTS, SEAL_PARTS] = [7002, 7103];
const SPELL_PAGE = idsOf('growth')(5001);
const DEW = idsOf('gear')(50001);
const MAGATAMA_POUCH = idsOf('gear')(60005);

interface Kind {
  kind: EKFCBType;
  title: string;
  /** The score column. */
  score: string;
  /** What a gift asks for. */
  goal: string;
  link: LinkId;
  /** The scores that earn the limited gifts, by the gifts' numbers. */
  targets: Targets;
  /** One share of what this growth takes; the cards' race gives draws. */
  material: Goods[];
}

const kinds: Kind[] = [
  {
    kind: EKFCBType.CARD,
    title: t('神魔争辉', 'Race of cards'),
    score: t('星辉', 'Starlight'),
    goal: t('神魔星辉', 'Light of your cards’ stars'),
    link: 'lySMCardDetail:2',
    targets: { 0: 80, 1: 150, 2: 220, 3: 280, 4: 340 },
    material: [[LAMP, 1]],
  },
  {
    kind: EKFCBType.WEAPON,
    title: t('魂器争锋', 'Race of weapons'),
    score: t('锋芒', 'Edge'),
    goal: t('魂器锋芒', 'Edge of your soul weapons'),
    link: 'lySMCardDetail:1',
    targets: { 0: 40, 1: 80, 2: 120, 3: 160, 4: 220 },
    material: [[SOUL_STONE, 600]],
  },
  {
    kind: EKFCBType.GU_YU,
    title: t('玉符争辉', 'Race of jades'),
    score: t('玉华', 'Lustre'),
    goal: t('所佩玉符之华', 'Lustre of the jades your cards wear'),
    link: 'lyMakeMain:2',
    targets: { 0: 20, 1: 45, 2: 60, 3: 90, 4: 130 },
    material: [[UNCUT_JADE, 8]],
  },
  {
    kind: EKFCBType.XI_RANG,
    title: t('息壤争荣', 'Race of soils'),
    score: t('地力', 'Vigour'),
    goal: t('所佩息壤之力', 'Vigour of the soils your cards wear'),
    link: 'lySMCardDetail:4',
    targets: { 0: 10, 1: 20, 2: 30, 3: 50, 4: 80 },
    material: [[DEW, 5]],
  },
  {
    kind: EKFCBType.SHEN_QI,
    title: t('神器争鸣', 'Race of artifacts'),
    score: t('灵威', 'Might'),
    goal: t('神器灵威', 'Might of your artifacts'),
    link: 'lySQMain',
    targets: { 0: 80, 1: 130, 2: 180, 3: 230, 4: 300 },
    material: [[STONES, 60_000], [PEARL_PARTS, 4]],
  },
  {
    kind: EKFCBType.XIAN_SHU,
    title: t('仙术争玄', 'Race of spells'),
    score: t('玄妙', 'Mystery'),
    goal: t('仙术玄妙', 'Mystery of your spells'),
    link: 'lyXianShuMain',
    targets: { 0: 5, 1: 10, 2: 15, 3: 25, 4: 40 },
    material: [[SPELL_PAGE, 6]],
  },
  {
    kind: EKFCBType.LING_BAO,
    title: t('灵宝争奇', 'Race of treasures'),
    score: t('宝光', 'Glow'),
    goal: t('灵宝宝光', 'Glow of your treasures'),
    link: 'lyLBMain',
    targets: { 0: 150, 1: 250, 2: 350, 3: 450, 4: 600 },
    material: [[STONES, 60_000], [SEAL_PARTS, 4]],
  },
  {
    kind: EKFCBType.FA_QI,
    title: t('法器争雄', 'Race of tools'),
    score: t('法力', 'Potency'),
    goal: t('法器法力', 'Potency of your cards’ tools'),
    link: 'lySMCardDetail:3',
    targets: { 0: 12, 1: 30, 2: 50, 3: 70, 4: 100 },
    material: [[toolOf(4), 2], [toolOf(8), 2]],
  },
  {
    kind: EKFCBType.GOU_YU,
    title: t('勾玉争华', 'Race of magatama'),
    score: t('灵韵', 'Resonance'),
    goal: t('所佩勾玉灵韵', 'Resonance of the magatama your cards wear'),
    link: 'lyGouYuDevelop',
    targets: { 0: 200, 1: 500, 2: 800, 3: 1100, 4: 1500 },
    material: [[MAGATAMA_POUCH, 1]],
  },
]; // prettier-ignore

const shares = (material: readonly Goods[], count: number): Goods[] => material.map(([id, num]) => [id, num * count]);

// --- The limited gifts

/** How many of each gift a server has, the easiest first. */
const STOCK = [300, 200, 120, 60, 30];
const giftId = (kind: number, number: number) => id(4100 + 10 * kind + number);

export const gifts = [
  table(
    EXlsName.RANK_TASK,
    kinds.flatMap(({ kind, targets, link }) =>
      inOrder(targets).map(([number, para], step) => ({
        id: giftId(kind, number),
        rankId: kind,
        para,
        link,
        limit: STOCK[step]!,
        txtDesc: giftId(kind, 0),
        reward: giftId(kind, number),
      })),
    ),
    { link: EXlsName.LINK_TABLE, txtDesc: EXlsName.TXT_DESC, reward: EXlsName.GLOBAL_REWARD },
  ),
  table(
    EXlsName.TXT_DESC,
    kinds.map(({ kind, goal }) => ({ id: giftId(kind, 0), name: '', desc: goal })),
  ),
  rewards(
    kinds.flatMap(({ kind, targets, material }) =>
      inOrder(targets).map(([number], step) => ({
        id: giftId(kind, number),
        goods: [[JADE, 20 + 10 * step], ...shares(material, 1 + step)],
      })),
    ),
  ),
];

// --- The packs

const packs: { number: number; name: string; money: number; limit: number; goods(kind: Kind): Goods[] }[] = [
  { number: 0, name: t('起跑', 'On your marks'), money: 0, limit: 1, goods: ({ material }) => [[CORE, 500], ...shares(material, 1)] },
  { number: 1, name: t('助跑', 'A running start'), money: 6, limit: 1, goods: ({ material }) => [[JADE, 60], ...shares(material, 2)] },
  { number: 2, name: t('争先', 'Ahead of the field'), money: 30, limit: 2, goods: ({ material }) => [[JADE, 300], [LANTERN, 3], ...shares(material, 6)] },
  { number: 3, name: t('夺魁', 'The laurel'), money: 98, limit: 2, goods: ({ material }) => [[JADE, 980], [CASKET, 2], ...shares(material, 16)] },
]; // prettier-ignore
const packId = (kind: number, number: number) => id(4300 + 10 * kind + number);

export const offers = [
  table(
    EXlsName.DISCOUNTS_GIFT,
    kinds.flatMap(({ kind }) =>
      packs.map(({ number }) => ({ id: 10 * kind + number, rankId: kind, pay: packId(kind, number) })),
    ),
    { pay: EXlsName.RECHARGE },
  ),
  ...sales(
    kinds.flatMap((kind) =>
      packs.map(({ number, ...pack }) => ({
        ...pack,
        id: packId(kind.kind, number),
        type: ERechargeType.KFCB_DISCOUNTS,
        limitType: ELimitTimeType.FOREVER,
        goods: pack.goods(kind),
      })),
    ),
  ),
];

// --- The star gifts

/** Noble cards, one or two of each camp; the first two come with the seven-day login. */
const CANDIDATES = [3101, 5401, 1201, 2201, 3202, 4201, 4301, 5201, 6101, 6202];

const stars: { star: number; money: number; free: Goods; paid: Goods[] }[] = [
  { star: 5, money: 6, free: [LANTERN, 2], paid: [[JADE, 60], [CORE, 2500]] },
  { star: 6, money: 18, free: [CORE, 2500], paid: [[JADE, 180], [LAMP, 3]] },
  { star: 7, money: 30, free: [LAMP, 1], paid: [[JADE, 300], [STAR_SOUL, 20]] },
  { star: 8, money: 68, free: [STAR_SOUL, 10], paid: [[JADE, 680], [THRESHOLD, 60]] },
  { star: 9, money: 98, free: [LAMP, 2], paid: [[JADE, 980], [CHOICE, 1], [SAND, 5]] },
  { star: 10, money: 128, free: [CHOICE, 1], paid: [[JADE, 1280], [CHOICE, 2], [ELIXIR, 2]] },
]; // prettier-ignore
const starId = (star: number) => id(4500 + star);
const freeId = (star: number) => id(4550 + star);
/** Its paid gift holds the chosen card. */
const SPECIAL = { star: 8, num: 2 };

export const starGifts = [
  table(
    EXlsName.STAR_GIFT,
    stars.map(({ star }) => ({
      id: star,
      star,
      pay: starId(star),
      payReward: starId(star),
      commonReward: freeId(star),
    })),
    { pay: EXlsName.RECHARGE, payReward: EXlsName.GLOBAL_REWARD, commonReward: EXlsName.GLOBAL_REWARD },
  ),
  ...sales(
    stars.map(({ star, money, paid }) => ({
      id: starId(star),
      money,
      goods: paid,
      limit: 1,
      name: t(`${star}星贺礼`, `Gift of ${star} stars`),
      type: ERechargeType.KFCB_STAR,
      limitType: ELimitTimeType.FOREVER,
    })),
  ),
  rewards(stars.map(({ star, free }) => ({ id: freeId(star), goods: [free] }))),
  activityParameters({
    starGiftChooseShenMo: [CANDIDATES.map(itemOf)],
    starGiftSpecial: [[SPECIAL.star, SPECIAL.num]],
  }),
];

/** Shown in a gift while its card isn't chosen. Nobody ever holds it. */
export const placeholder = items([
  {
    id: 10005,
    type: EBagType.ACTIVITY,
    quality: 5,
    icon: 'card-pick',
    name: t('所选神魔', 'Your chosen card'),
    desc: t('选定神魔后，此处便是其真身。', 'Choose a card for the star gifts, and it takes this place.'),
  },
]);

// --- The ranking

const rankRewards = kinds.map(({ kind, title, material }) => ({
  kind,
  title,
  bands: rankBands(id(4600 + 10 * kind), (weight) => [[JADE, 20 * weight], ...shares(material, weight)]),
}));

export const rankings = [
  ...rankRewards.map(({ bands }) => rewardRows(bands)),
  table(
    EXlsName.TXT_LOG,
    rankRewards.map(({ kind, title, bands }) => ({
      id: XFCBConfigInfo[kind]!.reward,
      title,
      _desc: t(
        '两日争先，尘埃落定。道友名列第%s，谨奉薄礼。',
        'Two days of racing are over. You have come in at place %s. Your prize is enclosed.',
      ),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    })),
  ),
];

export const way = links([
  {
    id: RACE_LINK,
    key: 'lyActivityXFCB',
    level: 26,
    name: t('开界争先', 'The great race'),
    rule: t(
      '新界开启后十八日内，九类修行轮番争先，每类两日。\n每件所得按品质与等级计分，神魔按品质与星级计分，同一神魔只计最高者。\n分数只增不减。每类结束时，名次奖励由邮件送达。\n限量福利全服共享，先到先得。\n星级贺礼只为所选神魔而设，选定后不可更改，至十八日争先全部结束为止。',
      'For 18 days after a world opens, nine kinds of growth race in turn, each for two days.\nEach piece counts its quality times its level, and each card its quality times its stars. Of several copies of a card, only the best counts.\nYour score never falls. Prizes for the places arrive by mail when a kind ends.\nThe whole server shares the stock of the limited gifts.\nStar gifts are for one card that you choose for good. They end with the last race.',
    ),
  },
]);
export const frame = layers([{ ...layer('lyActivityXFCB', RACE_LINK), itemMonitor: [] }]);

const inTurn = kinds.toSorted((one, other) => one.kind - other.kind);

export default texts({
  PFXINFUCHONGBANG_1: inTurn.map(({ title }) => title),
  LYXFCBRANK_1: inTurn.map(({ score }) => score),
  LYXFCBRANK_4: t('名次奖励', 'Prize'),
  XFCB_RANKING: t('争先', 'Race'),
  XFCB_GIFTS: t('限量', 'Limited'),
  XFCB_PACKS: t('特惠', 'Packs'),
  XFCB_STARS: t('升星', 'Stars'),
  XFCB_GO: t('提升', 'Improve'),
  XFCB_NEXT: t('%s后更替', 'Next race in %s'),
  XFCB_STOCK: t('全服仅此数量，先到先得', 'The whole server shares this stock'),
  PFXIANLIANGFULI_0: t('余%s份', '%s left'),
  PFXIANLIANGFULI_1: t('已被领完', 'None are left'),
  PFXIANSHISHENGXING_0: [t('选择神魔', 'Choose'), t('已选定', 'Chosen')],
  PFXIANSHISHENGXING_2: t('所选神魔达到%s星后可领', 'Your chosen card needs %s star{s}'),
  PFXIANSHISHENGXING_6: t('请先选定神魔', 'Choose your card first'),
  PFXIANSHISHENGXING_7: t('贺礼剩余%s', 'Gifts end in %s'),
  LYXFCBCHOOSESHENMO_0: t('请先选择一位神魔', 'Choose a card first'),
  LYXFCBCHOOSESHENMO_1: t('选定后不可更改，其星级决定贺礼。', 'You choose for good. This card’s stars earn the gifts.'),
  XFCB_STAR_NOW: t('已达%s星', '%s star{s}'),
  XFCB_CHOSEN_FOR_GOOD: t('选定后不可更改', 'Your choice is final'),
  IPLINK_6: t('选定一位神魔，其星级决定贺礼。', 'Choose a card. Its stars earn the gifts.'),
});
