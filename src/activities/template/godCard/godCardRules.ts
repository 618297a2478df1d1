// The rules of the godcard's event, which the client and the realm share: the path with its lent cards, the trial with
// its assistance, and the gifts.
import '@/activities/tables/activityAccessor';
import { TrialAssistance } from '@/battle/attributes/sources/trialAssistance';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { ETargetType } from '@/battle/sim/terms/effectTerms';
import { battleCard } from '@/cards/battleCard';
import { ECardQuality, EFormationAssistType } from '@/cards/cardTypes';
import { cardRowOf } from '@/cards/cardValues';
import { type FormationEntry, FormationLength } from '@/cards/formation/formationTypes';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivityId } from '@/core/constants/activities';
import { addBaseAttr } from '@/core/math/attributes';
import { daysBetween } from '@/core/time/days';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ETemplateSubActivity } from '../../tables/activityRows';
import { contentsOf, partsOf } from '../templateRules';
import type { TemplateActivityInfo } from '../templateTypes';
import type { ShenKaChapterRow, ShenKaFightRow } from './godCardRows';

type Path = NonNullable<TemplateActivityInfo['chapter']>;

const GODCARD = ETemplateActivityId.SHEN_KA;

// --- The path

export const levelRow = (id: number | undefined): ShenKaChapterRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SHEN_KA_CHALLENGE_CHAPTER, id);

/** The fights of a turn in their order. */
export const levelsOf = (activityId: number = GODCARD): ShenKaChapterRow[] =>
  rowsOf(EXlsName.SHEN_KA_CHALLENGE_CHAPTER).filter(({ shenKaChallengeId }) => shenKaChallengeId === activityId);

/** The rows whose victory completes a chapter; each holds the chapter's box. */
export const boxesOf = (activityId?: number): ShenKaChapterRow[] => levelsOf(activityId).filter(({ reward }) => reward);

/** The fight that the player has to win next; beyond the last one there is none. */
export const nextLevelOf = ({ id }: Path = {}, activityId?: number): ShenKaChapterRow | undefined =>
  levelsOf(activityId).find((row) => row.id > (id ?? 0));

export function levelStatus(id: number, path: Path = {}): EReceiveStatus {
  if (id <= (path.id ?? 0)) return EReceiveStatus.RECEIVED;
  return id === nextLevelOf(path)?.id ? EReceiveStatus.FINISHED : EReceiveStatus.UNFINISHED;
}

export function boxStatus(id: number, { id: cleared = 0, receivedIds = [] }: Path = {}): EReceiveStatus {
  if (receivedIds.includes(id)) return EReceiveStatus.RECEIVED;
  return cleared >= id ? EReceiveStatus.FINISHED : EReceiveStatus.UNFINISHED;
}

/** The day of the activity on which a chapter opens. One without a day never opens. */
export const openDayOfChapter = (chapter: number, activityId?: number): number =>
  levelsOf(activityId).find((row) => row.chapter === chapter && row.time)?.time ?? Infinity;

export const isChapterOpen = (chapter: number, startTs: number, now: number): boolean =>
  daysBetween(startTs, now) + 1 >= openDayOfChapter(chapter);

// --- The lent cards

/** The cards that a fight lends, the same for everybody. Their unique id is the card's id. */
export const lentCards = ({ playerTeam }: Pick<ShenKaChapterRow, 'playerTeam'>): CardItem[] =>
  gxls.getter.buildShenKaCardInfoByIds(gxls.getter.xlxItem2Array(playerTeam));

export const boundCards = ({ regularCard }: Pick<ShenKaChapterRow, 'regularCard'>): number[] =>
  gxls.getter.xlxItem2Array(regularCard);

/** Whether the law of a fight's place makes a card stronger. */
export function isFavoured({ law }: Pick<ShenKaChapterRow, 'law'>, cardId: number): boolean {
  const { cardCamp, career } = cardRowOf(cardId) ?? {};
  const { extTarget = [] } = gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, law) ?? {};
  return extTarget.some(
    ({ targetType, targetExt, value }) =>
      Number(value) > 0 && targetExt === (targetType === ETargetType.SELF_CAMP ? cardCamp : career),
  );
}

/** Whether a formation has only cards that some fight lends, each once and on its own position. */
export function isLentFormation(entries: readonly Partial<FormationEntry>[], pool: readonly number[]): boolean {
  const ids = entries.map(({ uniqueId }) => Number(uniqueId));
  const positions = entries.map(({ position }) => position);
  const isPosition = (position?: number) =>
    Number.isInteger(position) && position! >= 1 && position! <= FormationLength;
  return (
    entries.every(({ type }) => type === EFormationAssistType.ROBOT) &&
    ids.every((id) => pool.includes(id)) &&
    positions.every(isPosition) &&
    new Set(ids).size === ids.length &&
    new Set(positions).size === positions.length
  );
}

/** Whether a fight can be fought with this formation. */
export const fitsLevel = (row: ShenKaChapterRow, entries: readonly Partial<FormationEntry>[]): boolean =>
  entries.length > 0 &&
  isLentFormation(entries, row.playerTeam) &&
  boundCards(row).every((id) => entries.some(({ uniqueId }) => Number(uniqueId) === id));

/** The lent cards in battle. Nothing of the player's own growth counts. */
export function lentTeam(row: ShenKaChapterRow, entries: readonly FormationEntry[]): CardRecord[] {
  const cards = lentCards(row);
  return entries.flatMap(({ uniqueId, position }) => {
    const card = cards.find((each) => each.uniqueId === uniqueId);
    return card ? battleCard(card, {}, { position }) : [];
  });
}

/** The role behind the lent cards: it gives them nothing, and their own power decides who acts first. */
export const lentRole = (cards: readonly CardRecord[]) => ({
  ce: gxls.getter.calcICardsCE(cards as CardRecord[]),
  baseAttr: {},
  skillConfigs: [],
  shenQi: [],
});

// --- The trial

/** The scores that raise the assistance, the lowest first. */
export const tiersOf = (activityId: number = GODCARD): ShenKaFightRow[] =>
  rowsOf(EXlsName.SHEN_KA_CHALLENGE_FIGHT).filter(({ shenKaChallengeId }) => shenKaChallengeId === activityId);

/** The level of the assistance that a best score has earned. */
export const assistanceLevel = (score: number): number => tiersOf().filter((tier) => tier.score <= score).length;

const assistance = (lv: number) => new TrialAssistance(gxls.getter, { activityId: GODCARD, lv });

/** The options of every card in the trial. */
export const trialOptions = (lv: number): CardOptions => ({ attr: assistance(lv).attrValue });

/** The options of one card in the trial. The gods of the turn fight with their big skill at its best. */
export function trialCardOptions(
  card: { id: number; star: number },
  lv: number,
  { attr, ...options }: CardOptions = trialOptions(lv),
): CardOptions {
  const sum = { ...assistance(lv).cardIdAttrValue[card.id] };
  addBaseAttr(sum, attr ?? {});
  return { ...options, attr: sum, cardSkillStar: getShiLianCardSkillStar(card) };
}

/** The star of a card's big skill in the trial. */
export function getShiLianCardSkillStar({ id, star }: { id: number; star: number }): number {
  const [part] = partsOf(GODCARD, ETemplateSubActivity.TRIAL);
  if (!contentsOf(part).includes(id)) return star;
  const stars = gxls.getter.xlxItem2Array(gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id)?.starTalentUnlock);
  return Number(stars.at(-1)) || star;
}

// --- The gifts

/** How many gifts a player wishes for in a day. */
export const GIFTS_A_DAY = 3;

/** A gift of the day; one with a point can be chosen once that point has reached its value. */
export interface DailyGift {
  id: number;
  num: number;
  point?: number;
  value?: number;
}

export const dailyGifts = (): DailyGift[] => {
  const [part] = partsOf(GODCARD, ETemplateSubActivity.WISH);
  return ((part?.items ?? []) as number[][]).map(([id = 0, num = 0, point, value]) => ({ id, num, point, value }));
};

/** The card that the event lends for its duration. */
export const loanedCard = (): number => contentsOf(partsOf(GODCARD, ETemplateSubActivity.TRYOUT_CARD)[0])[0] ?? 0;

// --- The perfect exchange

export interface Exchange {
  spend: Goods[];
  /** How many copies of the new card it takes. */
  count: number;
  accepts(copy: Pick<CardItem, 'id' | 'star'>): boolean;
}

const COPY_STAR = 5;

/** Whether the exchange takes a card at all, as a source or as a copy. */
const isExchangeable = ({ id }: Pick<CardItem, 'id'>): boolean =>
  (cardRowOf(id)?.quality ?? Infinity) <= ECardQuality.SHEN;

/** What turning a card into another costs; undefined for one that has too few stars. */
export function exchangeOf(card: Pick<CardItem, 'id' | 'star'>): Exchange | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.PERFECT_CHANGE, card.star);
  if (!row || !isExchangeable(card)) return undefined;
  return {
    spend: [row.displaceSpend],
    count: row.cardSpend,
    accepts: (copy) =>
      copy.star === COPY_STAR &&
      copy.id !== card.id &&
      isExchangeable(copy) &&
      (cardRowOf(copy.id)?.maxStar ?? 0) >= card.star,
  };
}
