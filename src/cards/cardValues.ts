/** These functions read a card's values from the tables, whether or not the player owns it. */
import { gxls } from '@/config/gxls';
import { getTxt, rowsOf } from '@/config/lookups/tableRows';
import type { CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { ESpecialRewardType } from '@/core/constants/goods';
import type { FaQiEntry } from './gear/gearTypes';
import type { CardItem } from './store/cardItem';

/** Anything that can be drawn as a card: an `SMCard`, a record of the server, or just an id. `cardId` wins over `id`. */
export interface CardLike {
  id?: number;
  cardId?: number;
  star?: number;
  lv?: number;
  uniqueId?: string | number;
  /** The camp that a saint has chosen. Its icon replaces that of the card's own camp. */
  subCamp?: number;
  validResonateCard?: boolean;
  expiredTs?: number;
}

export const cardRowOf = (id: number | undefined): CardRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id);

export const cardNameOf = (id: number | undefined): string => getTxt(EXlsName.TXT_CARD, cardRowOf(id)?.txtCard);

/** The colour of a card's background at a star. */
export const starQuality = (star: number | undefined): number =>
  gxls.getter.getByIdAndName(EXlsName.CARD_STAR_NEW, star)?.quality ?? 1;

/** The record of a card as it is first received. */
export function smCreatCardDataById(id: number): CardItem {
  const row = cardRowOf(id);
  return { id, lv: row?.initialLevel ?? 1, star: row?.initialStar ?? 1 };
}

/** The same with its camp, for lists that filter by camp. */
export const smCreatNewCardDataById = (id: number): CardItem => ({
  ...smCreatCardDataById(id),
  camp: cardRowOf(id)?.cardCamp,
});

/** An own card as an entry of the reward pop-up. */
export const cardAsReward = (uniqueId: string) => ({ id: uniqueId, num: 1, $type: ESpecialRewardType.CARD });

/** The skill of a magic tool at its level. */
export function faQiGetSkillXls({ id, lv = 1 }: FaQiEntry) {
  const { getter } = gxls;
  const skills = getter.xlxItem2Array(getter.getByIdAndName(EXlsName.FA_QI_BASE, id)?.skills);
  return getter.getByIdAndName(EXlsName.SKILLS_EXT, getter.battleSkillOf(skills[lv - 1])[0]);
}

/** The lowest star that has a potential, or 0. */
export function smPotentialMinStar(): number {
  const stars = rowsOf(EXlsName.CARD_STAR_NEW);
  return stars.find(({ cardPotential }) => cardPotential)?.id ?? 0;
}

/** The star at which each chapter of a card's biography opens. */
export const biographyStars = (id: number): number[] =>
  (gxls.getter.getGlobalParamById('cardBiographyStars') ?? []).slice(0, cardRowOf(id)?.cardReward?.length ?? 0);

/** The name, icon and description of a skill that gear or a potential grants. */
export const extSkillText = (skill: number | undefined) =>
  gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, gxls.getter.getByIdAndName(EXlsName.SKILLS_EXT, skill)?.txtSkill);
