import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { skills } from '../../battle/define';
import { attributeId } from '../../cards/attributes';
import { parameters } from '../../parameters';
import { t, table } from '../../table';
import { id } from './define';

interface Relic {
  id: number;
  quality: number;
  name: string;
  icon: string;
  desc: string;
  /** The camp that it helps; 0 for the whole team. */
  camp: number;
  changes: [key: BattleAttr, value: number][];
}

/** Numbers are unique among all relics. */
type Piece = [number: number, icon: string, name: string, value: number];

/** Each kind of relic in blue, violet and orange. None raises health, because the cards carry their hit points. */
const kinds: { keys: BattleAttr[]; effect: (percent: number) => string; pieces: [Piece, Piece, Piece] }[] = [
  {
    keys: ['attackPer'],
    effect: (percent) => t(`全队攻击提高${percent}%`, `Your cards have ${percent}% more attack`),
    pieces: [
      [1001, 'stone-crafting', t('砺剑石', 'Whetstone'), 500],
      [1002, 'shard-sword', t('断剑', 'Broken sword'), 900],
      [1003, 'relic-blade', t('龙鳞刃', 'Dragonscale blade'), 1500],
    ],
  },
  {
    keys: ['defPer', 'mDefPer'],
    effect: (percent) => t(`全队防御提高${percent}%`, `Your cards have ${percent}% more defence`),
    pieces: [
      [1004, 'layered-armor', t('旧甲', 'Old mail'), 1200],
      [1005, 'turtle-shell', t('玄龟甲', 'Dark turtle shell'), 2000],
      [1006, 'bell-shield', t('不动钟', 'Unmoved bell'), 3500],
    ],
  },
  {
    keys: ['harmDecr'],
    effect: (percent) => t(`全队所受伤害降低${percent}%`, `Your cards take ${percent}% less damage`),
    pieces: [
      [1007, 'charm', t('护身符', 'Amulet'), 300],
      [1008, 'bull', t('镇水铜牛', 'Bronze ox'), 500],
      [1009, 'crystal-growth', t('补天石', 'Sky-mending stone'), 900],
    ],
  },
  {
    keys: ['criticalPer'],
    effect: (percent) => t(`全队暴击提高${percent}%`, `Your cards hit critically ${percent}% more often`),
    pieces: [
      [1010, 'feather', t('鹰羽', 'Eagle feather'), 500],
      [1011, 'bestial-fangs', t('狼牙', "Wolf's fang"), 900],
      [1012, 'ring', t('后羿扳指', "The archer's ring"), 1500],
    ],
  },
  {
    keys: ['treatIncr'],
    effect: (percent) => t(`全队治疗提高${percent}%`, `Your cards heal ${percent}% more`),
    pieces: [
      [1013, 'swap-bag', t('青囊', "Healer's pouch"), 1000],
      [1014, 'covered-jar', t('玉净瓶', 'Jade vase'), 1800],
      [1015, 'heart-bottle', t('不死药', 'Elixir of life'), 3000],
    ],
  },
  {
    keys: ['skillIncr'],
    effect: (percent) => t(`全队神通伤害提高${percent}%`, `Your skills deal ${percent}% more`),
    pieces: [
      [1016, 'tied-scroll', t('残卷', 'Torn scroll'), 800],
      [1017, 'mirror-mirror', t('照妖镜', 'Demon mirror'), 1400],
      [1018, 'scroll-unfurled', t('河图', 'River chart'), 2400],
    ],
  },
  {
    keys: ['normalIncr'],
    effect: (percent) => t(`全队普攻伤害提高${percent}%`, `Your normal attacks deal ${percent}% more`),
    pieces: [
      [1019, 'claws', t('虎爪', "Tiger's claw"), 1000],
      [1020, 'gavel', t('震山槌', 'Mountain mallet'), 1800],
      [1021, 'stone-axe', t('开天斧屑', 'Axe splinter'), 3000],
    ],
  },
  {
    keys: ['missPer'],
    effect: (percent) => t(`全队闪避提高${percent}%`, `Your cards dodge ${percent}% more often`),
    pieces: [
      [1022, 'windchimes', t('风铃', 'Wind chime'), 300],
      [1023, 'beetle-shell', t('蝉蜕', 'Cicada shell'), 500],
      [1024, 'wingfoot', t('踏云履', 'Cloud boots'), 800],
    ],
  },
];

/** One in violet and one in orange for each of the four elements. */
const camps: [camp: number, zh: string, en: string, pieces: [number: number, icon: string, name: string][]][] = [
  [3, '风', 'Wind', [[1025, 'whirlwind', t('风伯囊', 'Bag of winds')], [1026, 'feathered-wing', t('大鹏翎', "Roc's plume")]]],
  [4, '火', 'Fire', [[1027, 'flame', t('火鸦羽', 'Fire crow plume')], [1028, 'fire-ring', t('祝融印', 'Seal of the fire god')]]],
  [5, '水', 'Water', [[1029, 'drop', t('鲛人泪', "Merfolk's tear")], [1030, 'spiral-shell', t('水晶螺', 'Crystal conch')]]],
  [6, '地', 'Earth', [[1031, 'plant-roots', t('息壤囊', 'Pouch of living soil')], [1032, 'mountains', t('山神令', 'Mountain token')]]],
]; // prettier-ignore
const CAMP_VALUES = [1500, 2600];

const relics: Relic[] = [
  ...kinds.flatMap(({ keys, effect, pieces }) =>
    pieces.map(([number, icon, name, value], index) => ({
      id: id(number),
      icon,
      name,
      quality: 3 + index,
      camp: 0,
      desc: effect(value / 100),
      changes: keys.map((key): [BattleAttr, number] => [key, value]),
    })),
  ),
  ...camps.flatMap(([camp, zh, en, pieces]) =>
    pieces.map(([number, icon, name], index) => ({
      id: id(number),
      icon,
      name,
      quality: 4 + index,
      camp,
      desc: t(
        `${zh}系神魔攻击提高${CAMP_VALUES[index]! / 100}%`,
        `${en} cards have ${CAMP_VALUES[index]! / 100}% more attack`,
      ),
      changes: [['attackPer', CAMP_VALUES[index]!]] satisfies Relic['changes'],
    })),
  ),
];

export default [
  table(
    EXlsName.TRICKS_SKILLS,
    relics.map(({ id: relic, quality, camp, changes }) => ({
      id: relic,
      txtSkill: relic,
      quality,
      targetType: [[0, 0, camp]],
      extTarget: changes.map(([key, value]) => [attributeId(key), value]),
    })),
    { txtSkill: EXlsName.TXT_SKILL },
  ),
  ...skills(
    relics.map(({ id: relic, name, desc, icon, camp, changes }) => ({
      id: relic,
      name,
      desc,
      icon,
      triggerType: ETriggerType.PASSIVE,
      effectType: EEffectType.ATTR,
      targetType: ETargetType.SELF,
      extTarget: changes.map(([key, value]) => ({
        key,
        value,
        ...(camp ? { targetType: ETargetType.SELF_CAMP, targetExt: camp } : { targetType: ETargetType.CAMP }),
      })),
    })),
  ),
  parameters({ qiuXianRelics: relics.map((relic) => relic.id) }),
];
