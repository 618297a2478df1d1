/** These functions build the skill pop-up's texts for each kind of skill. */
import { colorStr, EXlsName, gutil_char, gxls, sprintf, sprintf_g } from '@/game';
import type { SkillTextRow } from '@/battle/sim/rows/skillRows';
import { CAMPTYPE } from '../cardTypes';
import { cardRowOf, faQiGetSkillXls } from '../cardValues';
import {
  type CardGrade,
  cardShowCurLvTelent,
  cardShowCurStarTelent,
  cardShowLvTelent,
  cardShowStarTelent,
} from './cardSkills';
import { ESkillDetailType, type SkillDetailExt } from './skillTypes';

export interface SkillText {
  nameStr: string;
  descStr: string;
  /** Explains the buffs that the description names. */
  descStr2?: string;
  showIcon?: string;
  namtTypeStr?: string;
  /** The number on the icon; 0 hides it. */
  skillNum?: number;
  tags?: (string | undefined)[];
  /** Lines about the next level. */
  extraLines?: string[];
}

const REACHED = '#65c363';
const NOT_REACHED = '#868686';
/** An artifact shows the levels beyond these once it has as many stars. */
const FIRST_ARTIFACT_LEVELS = 5;
/**
 * These are the columns of a text row that hold its tags, in display order.
 */
const TAGS = ['the1', 'the2', 'the3'] as const;

const textRow = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, id);
const textOfSkill = (skill: number) => textRow(gxls.getter.parseSkillBase(skill)?.txtSkill);
const bullet = (image: string) => `<img src='${image}' align=center width=9 height=9 /> `;
/**
 * Each column takes its first filled value, whichever row that comes from. If the first row has
 * just `the1` and the second has `the1` and `the2`, the result is the first row's `the1`, the
 * second's `the2` and undefined.
 */
const tagsOf = (rows: readonly (SkillTextRow | undefined)[]) =>
  TAGS.map((column) => rows.find((row) => row?.[column])?.[column]);

/**
 * A missing row gives empty strings rather than an error, so callers can pass a lookup's result
 * straight in.
 */
const plain = (row: SkillTextRow | undefined): SkillText => ({
  nameStr: row?.name ?? '',
  descStr: row?._desc ?? '',
  showIcon: row?.icon,
  namtTypeStr: row?.features,
  tags: tagsOf([row]),
});

/** "Awakens at 5 stars: …", green once reached and grey before, its numbers included. */
function unlockLine(type: 'lv' | 'star', unlockNum: number, desc: string, isReached: boolean): string {
  // The text entry is an array: element 0 words a level requirement and element 1 a star
  // requirement.
  const line = sprintf(gutil_char<string[]>('LYSMCARDDETAILSKILL_1')[type === 'lv' ? 0 : 1], unlockNum) + desc;
  // The description can colour parts of itself, and an inner colour would win over the grey around
  // it. That is why the inner colour is replaced first.
  return isReached ? colorStr(line, REACHED) : colorStr(line.replaceAll('#c6663e', NOT_REACHED), NOT_REACHED);
}

/**
 * An empty list joins to an empty string, which gives way to a standard text.
 */
const joinLines = (lines: readonly string[]) => lines.join('\n') || gutil_char('LYSMCARDDETAILSKILL_0');

/**
 * With levels, the description lists the artifact's star levels, green or grey. Without them it is
 * the current level's text alone, all in green.
 */
function artifactText({ id, star = 0, lv }: SkillDetailExt, withLevels: boolean): SkillText {
  const { getter } = gxls;
  const skill = getter.getByIdAndName(EXlsName.SHEN_QI, id)?.equipSkill ?? 0;
  // An artifact with no stars yet is described by its one-star row.
  const text = plain(textRow(getter.parseSkillLvConfig(skill, star || 1, lv)?.txtSkill));
  if (!withLevels) return { ...text, descStr: colorStr(text.descStr, REACHED) };
  const levels = getter.getTempByIdAndName(EXlsName.TEMP_SHEN_QI_SKILL_LV, skill) ?? [];
  // At 3 stars the first five levels are listed, and those at index 0, 1 and 2 are green because 3
  // > index. At 5 stars the slice has no end, so any further levels appear too.
  const lines = levels
    .slice(0, star < FIRST_ARTIFACT_LEVELS ? FIRST_ARTIFACT_LEVELS : undefined)
    .map((level, index) =>
      unlockLine('star', level.starUnlock ?? 0, textRow(level.txtSkill)?._desc ?? '', star > index),
    );
  return { ...text, descStr: joinLines(lines) };
}

/**
 * The held talents are worked out even when the future ones are listed, since they decide the
 * colour, the bullet and the number on the icon.
 */
function talentText(card: CardGrade, isStar: boolean, withFuture: boolean): SkillText {
  const held = (isStar ? cardShowCurStarTelent : cardShowCurLvTelent)(card);
  const talents = withFuture ? (isStar ? cardShowStarTelent : cardShowLvTelent)(card) : held;
  const lines = talents.map(({ id, type, unlockNum }) => {
    // Both id and type must match, because the list behind the third icon mixes level talents with
    // early star talents.
    const isHeld = held.some((each) => each.id === id && each.type === type);
    return bullet(isHeld ? 'img9c' : 'img9d') + unlockLine(type, unlockNum, textOfSkill(id)?._desc ?? '', isHeld);
  });
  // `skillNum` counts held talents only: with 2 held out of 6 listed, the icon shows 2. The tags,
  // however, come from all the listed talents.
  return {
    nameStr: gutil_char(isStar ? 'sameless_97' : 'sameless_0'),
    descStr: joinLines(lines),
    showIcon: cardRowOf(card.id)?.skillsIcon[isStar ? 3 : 2],
    skillNum: held.length,
    tags: tagsOf(talents.map(({ id }) => textOfSkill(id))),
  };
}

/**
 * Describes the first row above the current level, which relies on the table listing levels in
 * ascending order. With no such row, a single line replaces the usual two.
 */
function nextLevelLines(skill: number, level: number): string[] {
  const next = gxls.getter.getTempByIdAndName(EXlsName.TEMP_SKILL_LV, skill)?.find((row) => row.level > level);
  if (!next) return [gutil_char('LYSKILLDETAIL_0')];
  // A star requirement takes precedence; the level requirement is named only if `starUnlock` is
  // empty or 0.
  const need = next.starUnlock
    ? sprintf_g('PFZSDMIX_7', next.starUnlock)
    : sprintf_g('LYLPTIANFUDETAIL_0', next.levelUnlock);
  return [sprintf_g('LYSKILLDETAIL_1', need), gutil_char('LYSKILLDETAIL_2') + (textRow(next.txtSkill)?._desc ?? '')];
}

/**
 * Talent icons branch off at once. For the two attack icons the skill comes from the card's row,
 * and its star and level decide which skill level is described.
 */
function cardSkillText(id: number, card: CardGrade, typeStr: string | undefined, withFuture: boolean): SkillText {
  if (typeStr === '$lv' || typeStr === '$star') return talentText(card, typeStr === '$star', withFuture);
  const row = cardRowOf(card.id);
  const index = ['lv-1', 'lv-2'].indexOf(typeStr ?? '');
  // An unknown key gives index -1, which finds nothing in the array, so the caller's `id` is used
  // as the skill.
  const skill = [row?.normal, row?.skill][index] ?? id;
  // The number is tried as a skill first and then directly as a row of texts.
  const base = textOfSkill(skill) ?? textRow(skill);
  // Without a matching level row the name ends in "+1" and the description falls back to the base
  // text.
  const { level = 1, txtSkill } = gxls.getter.parseSkillLvConfig(skill, card.star, card.lv) ?? {};
  const buffs = [base?.buffdesc1, base?.buffdesc2, base?.buffdesc3, base?.buffdesc4, base?.buffdesc5];
  return {
    ...plain(base),
    nameStr: `${base?.name ?? ''}+${level}`,
    descStr: (textRow(txtSkill) ?? base)?._desc ?? '',
    descStr2: buffs.flatMap((note) => (note ? bullet('img9e') + note : [])).join('\n'),
    showIcon: row?.skillsIcon[index] ?? base?.icon,
    extraLines: withFuture ? nextLevelLines(skill, level) : [],
  };
}

function campBuffText(): SkillText {
  const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_CARD_ARRAY, CAMPTYPE.SHENG) ?? [];
  // Buffs without a text row add nothing, so they leave no blank lines. The name is that of the
  // first buff that has one.
  const texts = rows.flatMap(({ skillBuff }) => textOfSkill(skillBuff) ?? []);
  return { nameStr: texts[0]?.name ?? '', descStr: texts.map(({ _desc }) => _desc).join('\n') };
}

/**
 * Kinds that need `ext` are used only if it is present. Otherwise the call falls through to the
 * last line and `id` is read as a row of texts.
 */
export function skillText(type: ESkillDetailType, id: number, ext: SkillDetailExt | undefined): SkillText {
  const { ARTIFACT, ARTIFACT_NOW, CARD, CARD_NOW, CAMP_BUFF, FA_QI } = ESkillDetailType;
  if (type === CAMP_BUFF) return campBuffText();
  if (ext && (type === ARTIFACT || type === ARTIFACT_NOW)) return artifactText(ext, type === ARTIFACT);
  if (ext?.opation && (type === CARD || type === CARD_NOW))
    return cardSkillText(id, ext.opation, ext.typeStr, type === CARD);
  // The number on a magic tool's icon is its level.
  if (ext && type === FA_QI) return { ...plain(textRow(faQiGetSkillXls(ext)?.txtSkill)), skillNum: ext.lv };
  return plain(textRow(id));
}
