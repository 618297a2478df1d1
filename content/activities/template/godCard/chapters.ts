// The fifteen fights on the dragon's back. All players are lent the same cards, and each place has a law that makes some
// of them far stronger than their stars. Whoever follows it wins; the best cards alone don't.
import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { ECampType } from '@/battle/sim/terms/buffTerms';
import { EEffectType, ETargetType as T, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { ECareerType } from '@/cards/cardTypes';
import type { MonsterRow } from '@/config/rows/monsters';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { type SkillContent, skills } from '../../../battle/define';
import { t, table } from '../../../table';
import { CORE, ELIXIR, JADE, LAMP, LANTERN, SAND, STAR_SOUL, STONES, THRESHOLD } from '../../../recharge/goods';
import { rewards } from '../../../recharge/sale';
import { GOD_TICKET } from '../wishes/tickets';
import { GOD, GODCARD, id } from './define';

const { WIND, FIRE, WATER, SOIL, YIN, YANG } = ECampType;
const { XUAN_SHU: CONTROL, MAN_WU: DAMAGE, TIE_JIA: DEFENCE, FU_ZHU: SUPPORT } = ECareerType;

// --- The enemies

const BOSS: MonsterRow['attr'] = [[1, 10_500], [2, 18_000]]; // prettier-ignore

/** The leaders that no other place has. */
const leaders: { card: number; name: string; isBoss?: boolean }[] = [
  { card: 3202, name: t('遮天鹏', 'Wings over the moon'), isBoss: true },
  { card: 5202, name: t('寒潭九首', 'Nine heads of the pool'), isBoss: true },
  { card: 6202, name: t('逐日石魁', 'Stone that chased the sun'), isBoss: true },
  { card: 4201, name: t('烛九梦魇', 'The dragon’s nightmare'), isBoss: true },
  { card: 1201, name: t('永夜罗刹', 'Queen of the long night'), isBoss: true },
  { card: 1202, name: t('收灯使', 'Collector of lamps') },
  { card: 5302, name: t('掩光蟹', 'Crab that buries light') },
];
const leader = (index: number) => id(100 + index);
const [PENG, SERPENT, STONE, NIGHTMARE, NIGHT, COLLECTOR, CRAB] = leaders.map((_, index) => leader(index)) as [number, number, number, number, number, number, number]; // prettier-ignore

export const monsters = [
  table(
    EXlsName.GLOBAL_MONSTER,
    leaders.map(({ card, isBoss }, index) => ({
      id: leader(index), card, txtmonster: leader(index),
      ...(isBoss && { attr: BOSS }),
    })),
    { card: EXlsName.CARD_BASE, txtmonster: EXlsName.TXT_MONSTER },
  ),
  table(EXlsName.TXT_MONSTER, leaders.map(({ name }, index) => ({ id: leader(index), name }))),
]; // prettier-ignore

// --- The laws

type Who = { targetType: T.SELF_CAMP; targetExt: ECampType } | { targetType: T.SELF_CAREER; targetExt: number }; // prettier-ignore
const camp = (targetExt: ECampType): Who => ({ targetType: T.SELF_CAMP, targetExt });
const career = (targetExt: ECareerType): Who => ({ targetType: T.SELF_CAREER, targetExt });

interface Law {
  name: string;
  desc: string;
  icon: string;
  changes: [who: Who, key: BattleAttr, value: number][];
}

/** More attack and health. */
const blessed = (who: Who, value: number): Law['changes'] => [[who, 'attackPer', value], [who, 'hpPer', value]]; // prettier-ignore

interface Fight {
  /** Three in front, three behind. The second one leads. */
  enemy: number[];
  /** In parts of 10000 of what a card of the lent ones' level has. */
  rate: number;
  lent: number[];
  /** Those of them that must fight. */
  bound?: number[];
  law: Law;
}

const law = (icon: string, name: string, desc: string, ...changes: Law['changes'][]): Law => ({ icon, name, desc, changes: changes.flat() }); // prettier-ignore

export const fights: Fight[] = [
  // Wind has blown out the lamps.
  { enemy: [0, 1008, 0, 1007, 0, 1006], rate: 18000, lent: [4101, 4202, 4401, 4402, 6101, 6301, 5401, 3401], law: law('flame', t('星火', 'Sparks'), t('火系神魔攻击与生命提高50%', 'Fire cards have 50% more attack and health'), blessed(camp(FIRE), 5000)) },
  { enemy: [1008, 1006, 0, 1007, 1001, 1007], rate: 18000, lent: [2301, 5301, 6301, 3301, 4201, 6202, 4101, 5401, 3401], law: law('shield', t('并肩', 'Shoulder to shoulder'), t('防御型神魔攻击提高150%', 'Defenders have 150% more attack'), [[career(DEFENCE), 'attackPer', 15000]]) },
  { enemy: [1008, PENG, 1008, 1007, 1006, 1006], rate: 12700, lent: [4101, 4202, 4301, 4401, 4402, 6202, 6101, 5401, 3401], law: law('flame', t('燎原', 'Wildfire'), t('火系神魔攻击与生命提高80%', 'Fire cards have 80% more attack and health'), blessed(camp(FIRE), 8000)) },
  // Cold water.
  { enemy: [1013, 1012, 1013, 1014, 0, 1012], rate: 13500, lent: [6301, 6201, 6401, 6402, 4301, 4101, 3401, 2101], law: law('mountains', t('筑堤', 'Dykes'), t('地系神魔攻击与生命提高50%', 'Earth cards have 50% more attack and health'), blessed(camp(SOIL), 5000)) },
  { enemy: [1013, CRAB, 1013, 1014, 1012, 1014], rate: 10000, lent: [1401, 6401, 4402, 2401, 4301, 6202, 2201, 3101, 1301], law: law('healing', t('众手', 'Many hands'), t('辅助型神魔攻击与生命提高100%', 'Supporters have 100% more attack and health'), blessed(career(SUPPORT), 10_000)) },
  { enemy: [1013, SERPENT, 1013, 1014, 1012, 1014], rate: 9300, lent: [6301, 6201, 6401, 6402, 4201, 1301, 3401, 2201, 4301], bound: [4201], law: law('mountains', t('息壤', 'Living soil'), t('地系神魔攻击与生命提高70%，火系神魔攻击降低30%', 'Earth cards have 70% more attack and health, fire cards 30% less attack'), blessed(camp(SOIL), 7000), [[camp(FIRE), 'attackPer', -3000]]) },
  // Stone.
  { enemy: [1017, 1015, 1017, 1016, 1018, 0], rate: 20000, lent: [3301, 3201, 3402, 3101, 5201, 5301, 5401, 2201], law: law('whirlwind', t('穿隙', 'Through the cracks'), t('风系神魔攻击与生命提高50%', 'Wind cards have 50% more attack and health'), blessed(camp(WIND), 5000)) },
  { enemy: [1017, 1017, 1015, 1016, 1018, 1016], rate: 16300, lent: [1101, 2102, 4101, 5101, 3101, 5201, 4301, 2201, 5401], law: law('magic-palm', t('以柔克刚', 'Soft beats hard'), t('控制型神魔攻击与生命提高80%', 'Controllers have 80% more attack and health'), blessed(career(CONTROL), 8000)) },
  { enemy: [1017, STONE, 1017, 1016, 1018, 1015], rate: 16200, lent: [3301, 3201, 3402, 3101, 5301, 5201, 5401, 1301, 4201], bound: [5301], law: law('whirlwind', t('罡风', 'High wind'), t('风系神魔攻击与生命提高70%，水系神魔攻击降低30%', 'Wind cards have 70% more attack and health, water cards 30% less attack'), blessed(camp(WIND), 7000), [[camp(WATER), 'attackPer', -3000]]) },
  // Nightmares of fire.
  { enemy: [1011, 1009, 1011, 1009, 1010, 1010], rate: 13000, lent: [5302, 5202, 5101, 5301, 3202, 3401, 1301, 2101], law: law('waves', t('春雨', 'Spring rain'), t('水系神魔攻击与生命提高50%', 'Water cards have 50% more attack and health'), blessed(camp(WATER), 5000)) },
  { enemy: [1011, 1011, 1011, 1009, 1010, 1009], rate: 13000, lent: [2202, 1202, 3201, 6201, 5202, 4202, 1302, 6301, 2101, 3101, 3401], law: law('crossed-swords', t('先手', 'First blow'), t('输出型神魔攻击与生命提高100%', 'Attackers have 100% more attack and health'), blessed(career(DAMAGE), 10_000)) },
  { enemy: [1011, NIGHTMARE, 1011, 1009, 1010, 1010], rate: 12000, lent: [5302, 5202, 5101, 5301, 3202, 3401, 2201, 1301, 4301], bound: [3202], law: law('waves', t('沧海', 'The sea rises'), t('水系神魔攻击与生命提高70%，风系神魔攻击降低30%', 'Water cards have 70% more attack and health, wind cards 30% less attack'), blessed(camp(WATER), 7000), [[camp(WIND), 'attackPer', -3000]]) },
  // The long night.
  { enemy: [1003, COLLECTOR, 1003, 1002, 1001, 1002], rate: 15000, lent: [1401, 1302, 1101, 2202, 2301, 2401, GOD, 3202, 5401, 6202], bound: [GOD], law: law('yin-yang', t('日月', 'Sun and moon'), t('阴、阳系神魔攻击与生命提高60%', 'Yin and yang cards have 60% more attack and health'), blessed(camp(YIN), 6000), blessed(camp(YANG), 6000)) },
  { enemy: [1003, 1003, 1004, 1005, 1001, 1002], rate: 17800, lent: [GOD, 4101, 3101, 2102, 1401, 2401, 1301, 4301, 5201, 2201], bound: [GOD], law: law('candle-flame', t('传灯', 'Pass the light on'), t('控制型与辅助型神魔攻击与生命提高100%', 'Controllers and supporters have 100% more attack and health'), blessed(career(CONTROL), 10_000), blessed(career(SUPPORT), 10_000)) },
  { enemy: [1003, NIGHT, 1003, COLLECTOR, 1001, 1002], rate: 16000, lent: [GOD, 4202, 4101, 4401, 4402, 3202, 3101, 2101, 5401, 6202], bound: [GOD], law: law('dragon-head', t('睁眼为昼', 'He opens his eyes'), t('火系神魔攻击与生命提高100%', 'Fire cards have 100% more attack and health'), blessed(camp(FIRE), 10_000)) },
]; // prettier-ignore

export const lawOf = (fight: number): number => id(300 + fight);

export const laws = skills(
  fights.map(({ law: { changes, ...text } }, index): SkillContent => ({
    id: lawOf(index + 1),
    ...text,
    triggerType: ETriggerType.PASSIVE,
    effectType: EEffectType.ATTR,
    targetType: T.SELF,
    extTarget: changes.map(([who, key, value]) => ({ key, value, ...who })),
  })),
);

const STRENGTH = { lv: 100, star: 10 };
export const teamOf = (fight: number): number => id(200 + fight);

export const teams = table(
  EXlsName.MONSTER_TEAM,
  fights.map(({ enemy, rate }, index) => ({
    id: teamOf(index + 1),
    ...STRENGTH,
    rate,
    cards: enemy,
    bossId: enemy[1]!,
    ...(index % 3 === 2 && { isBoss: 1 as const }),
  })),
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);

// --- The path

const FIGHTS_A_CHAPTER = 3;

/** One each day, from the first on. */
const chapters: { box: Goods[]; text: string }[] = [
  { box: [[GOD_TICKET, 1], [CORE, 1500]], text: t('踏上龙尾：通关第一章', 'Onto the tail: clear chapter 1') },
  { box: [[GOD_TICKET, 1], [LANTERN, 3], [JADE, 50]], text: t('涉过寒潭：通关第二章', 'Across the pool: clear chapter 2') },
  { box: [[GOD_TICKET, 2], [LAMP, 2], [JADE, 80]], text: t('越过石脊：通关第三章', 'Over the ridge: clear chapter 3') },
  { box: [[GOD_TICKET, 2], [ELIXIR, 1], [JADE, 100]], text: t('穿过梦魇：通关第四章', 'Through the nightmare: clear chapter 4') },
  { box: [[GOD_TICKET, 3], [STAR_SOUL, 40], [JADE, 150]], text: t('唤醒烛龙：通关第五章', 'Wake the dragon: clear chapter 5') },
]; // prettier-ignore

/** What the first, the second and the third fight of a chapter pay. */
const prizeOf = (chapter: number, level: number): Goods[] =>
  [
    [[STONES, 50_000 * chapter]],
    [[CORE, 500 * chapter], [THRESHOLD, 10 * chapter]],
    [[STONES, 75_000 * chapter], [SAND, chapter]],
  ][level - 1] as Goods[]; // prettier-ignore

const boxOf = (chapter: number) => id(400 + chapter);
const prizeId = (fight: number) => id(410 + fight);

export const path = [
  table(
    EXlsName.SHEN_KA_CHALLENGE_CHAPTER,
    fights.map(({ lent, bound }, index) => {
      const fight = index + 1;
      const chapter = Math.ceil(fight / FIGHTS_A_CHAPTER);
      const level = fight - FIGHTS_A_CHAPTER * (chapter - 1);
      return {
        id: fight,
        shenKaChallengeId: GODCARD,
        chapter,
        level,
        levelReward: prizeId(fight),
        monsterTeam: teamOf(fight),
        playerTeam: lent,
        law: lawOf(fight),
        ...(bound && { regularCard: bound }),
        ...(level === 1 && { time: chapter }),
        ...(level === FIGHTS_A_CHAPTER && { reward: boxOf(chapter), txtDesc: boxOf(chapter) }),
      };
    }),
    {
      levelReward: EXlsName.GLOBAL_REWARD,
      reward: EXlsName.GLOBAL_REWARD,
      txtDesc: EXlsName.TXT_DESC,
      monsterTeam: EXlsName.MONSTER_TEAM,
      playerTeam: EXlsName.CARD_BASE,
      law: EXlsName.SKILL_BASE,
    },
  ),
  rewards([
    ...chapters.map(({ box }, index) => ({ id: boxOf(index + 1), goods: box })),
    ...fights.map((_, index) => ({
      id: prizeId(index + 1),
      goods: prizeOf(1 + Math.floor(index / FIGHTS_A_CHAPTER), 1 + (index % FIGHTS_A_CHAPTER)),
    })),
  ]),
  table(
    EXlsName.TXT_DESC,
    chapters.map(({ text }, index) => ({ id: boxOf(index + 1), desc: text })),
  ),
];
