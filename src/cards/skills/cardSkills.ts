/** The skills and talents of a card at a level and star. */
import { EXlsName, getTxt, gxls } from '@/game';
import { userMgr } from '@/player/userMgr';
import { cardRowOf } from '../cardValues';
import { cardLevelCap } from '../levelUp/levelRules';
import { CardUtilsDetails, EARLY_STAR_TALENTS } from '../redPoints/cardUtilsDetails';

export interface CardGrade {
  id: number;
  lv: number;
  star: number;
}

export interface Talent {
  /** A row of SKILL_BASE. */
  id: number;
  type: 'lv' | 'star';
  unlockNum: number;
}

function talentsOf(card: CardGrade, type: Talent['type']): Talent[] {
  const row = cardRowOf(card.id);
  const unlocks = row?.[`${type}TalentUnlock`] ?? [];
  return gxls.getter
    .getTalent(row?.[`${type}Talent`], unlocks, card[type])
    .map((id, index) => ({ id, type, unlockNum: unlocks[index] || unlocks.at(-1) || 0 }))
    .filter(({ id }) => id);
}

const atItsBest = ({ id }: CardGrade): CardGrade => ({
  id,
  lv: cardLevelCap(userMgr.limitLv),
  star: cardRowOf(id)?.maxStar ?? 0,
});

/** The talents behind the third icon that the card holds: those of its level, and its first star talents. */
export const cardShowCurLvTelent = (card: CardGrade): Talent[] => [
  ...talentsOf(card, 'lv'),
  ...talentsOf(card, 'star').slice(0, EARLY_STAR_TALENTS),
];

/** The talents behind the fourth icon that the card holds. */
export const cardShowCurStarTelent = (card: CardGrade): Talent[] => talentsOf(card, 'star').slice(EARLY_STAR_TALENTS);

/** The same two lists with everything that the card can reach. */
export const cardShowLvTelent = (card: CardGrade): Talent[] => cardShowCurLvTelent(atItsBest(card));
export const cardShowStarTelent = (card: CardGrade): Talent[] => cardShowCurStarTelent(atItsBest(card));

/** The level row of the normal attack (0) or the big skill (1). */
function skillLevelOf({ id, star, lv }: CardGrade, index: number) {
  const row = cardRowOf(id);
  return row && gxls.getter.parseSkillLvConfig(index ? row.skill : row.normal, star, lv);
}

/** The numbers on the four icons: two skill levels and two counts of talents. */
export const skillNumbers = (card: CardGrade): number[] => [
  skillLevelOf(card, 0)?.level ?? 1,
  skillLevelOf(card, 1)?.level ?? 1,
  cardShowCurLvTelent(card).length,
  cardShowCurStarTelent(card).length,
];

/** The first icon whose number differs between two states of a card, and what it has gained. */
export function improvedSkill(before: CardGrade, after: CardGrade): { index: number; desc: string } | undefined {
  const old = skillNumbers(before);
  const index = skillNumbers(after).findIndex((num, each) => num !== old[each]);
  if (index < 0) return undefined;
  if (index > 1) return { index, desc: CardUtilsDetails.checkCardType(before, after).desc };
  return { index, desc: getTxt(EXlsName.TXT_SKILL, skillLevelOf(after, index)?.txtSkill, '_desc') };
}
