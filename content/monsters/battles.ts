import { EFightSubType as Sub, EFightType as Kind } from '@/battle/sim/kinds/fightTypes';
import { fightHangUpTags, getFightTypeByHangUpKey } from '@/battle/sim/kinds/fightProto';
import { FIGHT_TYPE } from '@/battle/sim/kinds/fightTypeNames';
import { EXlsName } from '@/config/xlsName';
import { groundOf } from '../battle/stage/grounds';
import { attributeId } from '../cards/attributes';
import { t, table, type LinkId } from '../table';

/** Formations that have a battle of their own; all others are fought with the main one. */
const formations: Partial<Record<Kind, number>> = {
  [Kind.LI_LIAN]: 2, [Kind.JZJX]: 2, [Kind.XIN_MO]: 3, [Kind.QIU_XIAN]: 6, [Kind.FMT]: 7, [Kind.DONG_TIAN]: 8, [Kind.WU_TA]: 9, [Kind.BU_ZHOU_SHAN]: 10,
  [Kind.YFYK]: 11, [Kind.DYZS]: 12, [Kind.WAR]: 13, [Kind.SYXS]: 21, [Kind.XSRQ]: 22, [Kind.SHEN_KA_CHAPTER]: 23, [Kind.SHEN_KA_TRIAL]: 24, [Kind.XDZD]: 25, [Kind.XLDC]: 26,
}; // prettier-ignore

interface Place {
  sub: Sub;
  kind?: Kind;
  name: string;
  /** The link of the screen from which it is entered. */
  link?: LinkId;
}

/** The sub-kinds that look different; a kind without one of its own is shown as NONE. */
const places: Place[] = [
  { sub: Sub.NONE, name: t('切磋', 'Sparring') },
  { sub: Sub.ZY_XS, kind: Kind.ZY, name: t('仙石幻境', 'Mirage of spirit stones'), link: 'lyLLZiYuanFuBen' },
  { sub: Sub.ZY_LS, name: t('灵气幻境', 'Mirage of spirit energy'), link: 'lyLLZiYuanFuBen' },
  { sub: Sub.ZY_HF, name: t('灵材幻境', 'Mirage of spirit cores'), link: 'lyLLZiYuanFuBen' },
  { sub: Sub.ZY_TEMP1, name: t('星魄幻境', 'Mirage of star souls'), link: 'lyLLZiYuanFuBen' },
  { sub: Sub.ZY_TEMP2, name: t('玄铁幻境', 'Mirage of dark iron'), link: 'lyLLZiYuanFuBen' },
  { sub: Sub.XIN_MO, kind: Kind.XIN_MO, name: t('心魔', 'Heart demon'), link: 'lyXinMoChallenge' },
  { sub: Sub.CAMP_TOWER, kind: Kind.CAMP_TOWER, name: t('通天塔', 'Tower to heaven'), link: 'lyLLClimbingTower' },
  { sub: Sub.QIU_XIAN, kind: Kind.QIU_XIAN, name: t('求仙之路', 'Road of seekers'), link: 'lyQXMain' },
  { sub: Sub.WORLD_EVENT, kind: Kind.WORLD_EVENT, name: t('万界奇遇', 'Encounter'), link: 'lyWJMain' },
  { sub: Sub.LI_LIAN, kind: Kind.LI_LIAN, name: t('论剑台', 'Duelling terrace'), link: 'lyLLArenaMain' },
  { sub: Sub.ZHU_LU, name: t('逐鹿', 'Chasing the deer'), link: 'lyLLArenaMain' },
  { sub: Sub.BA_HUANG, name: t('八荒', 'The eight wilds'), link: 'lyLLArenaMain' },
  { sub: Sub.JIU_ZHOU, name: t('九州', 'The nine provinces'), link: 'lyLLArenaMain' },
  { sub: Sub.SI_LING_FENG, kind: Kind.SI_LING_TOWER, name: t('风灵塔', 'Tower of wind'), link: 'lySLMJMain' },
  { sub: Sub.SI_LING_HUO, name: t('火灵塔', 'Tower of fire'), link: 'lySLMJMain' },
  { sub: Sub.SI_LING_SHUI, name: t('水灵塔', 'Tower of water'), link: 'lySLMJMain' },
  { sub: Sub.SI_LING_TU, name: t('地灵塔', 'Tower of earth'), link: 'lySLMJMain' },
  { sub: Sub.MEI_SHAN, kind: Kind.MEI_SHAN, name: t('梅山斗法', 'Duel on Mount Mei') },
  { sub: Sub.FMT, kind: Kind.FMT, name: t('封魔台', 'Demon seal') },
  { sub: Sub.XKRQ_BOSS, kind: Kind.XKRQ, name: t('虚空入侵', 'Void invasion'), link: 'lyActivityXKRQ' },
  { sub: Sub.XKRQ_PVP, name: t('虚空争夺', 'Void invasion: plunder'), link: 'lyActivityXKRQ' },
  { sub: Sub.JZFY, kind: Kind.JZFY, name: t('九州封印', 'The Nine Seals'), link: 'lyJZFYMain' },
  { sub: Sub.JM_DC, kind: Kind.JM_DC, name: t('界盟道场', 'Muster ground'), link: 'lyZMMain' },
  { sub: Sub.DONG_TIAN, kind: Kind.DONG_TIAN, name: t('洞天', 'Cave heaven') },
  { sub: Sub.MAINLINE, kind: Kind.MAINLINE, name: t('主线', 'Main road'), link: 'lyWJMain' },
  { sub: Sub.WU_TA, kind: Kind.WU_TA, name: t('巫塔', 'Tower of shamans') },
  { sub: Sub.FU_LING, kind: Kind.FU_LING, name: t('缚灵祭坛', 'Spirit altar') },
  { sub: Sub.BU_ZHOU_SHAN, kind: Kind.BU_ZHOU_SHAN, name: t('不周山变', 'Mount Buzhou'), link: 'lyBZSMain' },
  { sub: Sub.YUN_FU_YU_KUANG, kind: Kind.YFYK, name: t('云浮玉矿', 'Jade mines of Yunfu'), link: 'lyYFYKMain' },
  { sub: Sub.DA_YU_ZHI_SHUI, kind: Kind.DYZS, name: t('大禹治水', 'Taming the flood'), link: 'lyDYZSMain' },
  { sub: Sub.ZM_WAR, kind: Kind.WAR, name: t('界盟战阵', 'Sect war') },
  { sub: Sub.SYSX, kind: Kind.SYXS, name: t('神影现世', 'The divine shadow') },
  { sub: Sub.FIRST, name: t('天门之战', 'Battle at the gate of heaven') },
  { sub: Sub.XSRQ, kind: Kind.XSRQ, name: t('邪神入侵', 'The evil god'), link: 'lyXSRQMain' },
  { sub: Sub.SHEN_KA_CHAPTER, kind: Kind.SHEN_KA_CHAPTER, name: t('神卡篇章', 'Chapters of a god') },
  { sub: Sub.SHEN_KA_TRIAL, kind: Kind.SHEN_KA_TRIAL, name: t('无尽试炼', 'Endless trial') },
  { sub: Sub.SHEN_YUAN_MO_YU, kind: Kind.SYMY_EVENT, name: t('深渊魔域', 'The abyss'), link: 'lyShenYuanMain' },
  { sub: Sub.JMDF, kind: Kind.GUILD_BATTLE, name: t('界盟斗法', 'Duel of sects'), link: 'lyGuildFight' },
  { sub: Sub.IPLINK_TSRQ, kind: Kind.TSRQ, name: t('太岁入侵', 'Invasion of Taisui') },
  { sub: Sub.IPLINK_YAO_TA, kind: Kind.YT, name: t('妖塔', 'Tower of monsters') },
  { sub: Sub.QIECUO, kind: Kind.QIE_CUO, name: t('切磋', 'Sparring') },
  { sub: Sub.XDZD, kind: Kind.XDZD, name: t('仙道之巅', 'Tournament') },
  { sub: Sub.JZJX, kind: Kind.JZJX, name: t('决战九霄', 'War in the nine heavens'), link: 'lyJZJXMain' },
];

/** Kinds that look like another one. */
const likenesses: Partial<Record<Kind, Kind>> = { [Kind.SYMY_ASSIST]: Kind.SYMY_EVENT };

/** From this round on, all damage grows, so that even defensive battles end. */
const duel = { duleRound: 12, duel: [[attributeId('harmIncr'), 2000]] };

/** Their result may start the next battle, or the battle is closed already, so they have no replay. */
const chained = [Kind.XIN_MO, Kind.BU_ZHOU_SHAN, Kind.WAR, Kind.XLDC];
/** A defeat costs nothing and changes nothing, so the same request may be sent again. */
const retried = [Kind.CAMP_TOWER, Kind.SI_LING_TOWER, Kind.FU_LING, Kind.TASK, Kind.SHEN_KA_CHAPTER];
/** Two-step battles that the player can come back to from their mode's screen. */
const hangable = Object.values(fightHangUpTags).flatMap((keys) =>
  keys.map((key) => getFightTypeByHangUpKey(key).subFightType),
);

export default table(
  EXlsName.FIGHT_TYPE_PARA,
  Object.keys(FIGHT_TYPE).map(Number).map((kind: Kind) => ({
    id: kind,
    formation: formations[kind] ?? 1,
    subtype: places.find((place) => place.kind === (likenesses[kind] ?? kind))?.sub ?? Sub.NONE,
    ...(!chained.includes(kind) && { replay: 1 as const }),
    ...(retried.includes(kind) && { reFight: 1 as const }),
    ...duel,
  })),
  { formation: EXlsName.FORMATION_TYPE },
); // prettier-ignore

const textOf = (sub: Sub) => 630000 + sub;

export const looks = table(
  EXlsName.GLOBAL_BATTLE_OVER,
  places.map(({ sub, link }) => ({
    id: sub,
    isSkip: 1,
    speed: 3,
    ...groundOf(sub),
    ...(hangable.includes(sub) && { pack: 1 as const }),
    txtDesc: textOf(sub),
    ...(link && { link }),
  })),
  { link: EXlsName.LINK_TABLE, txtDesc: EXlsName.TXT_DESC },
);

export const names = table(
  EXlsName.TXT_DESC,
  places.map(({ sub, name }) => ({ id: textOf(sub), name })),
);
