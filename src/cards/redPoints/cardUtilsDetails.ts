import { EBtnShow, EMgr, EXlsName, getTxt, gmgr, type Goods, gxls, isItemsEnough, isShowActiv } from '@/game';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { pointMgr } from '@/shell/points/pointMgr';
import { CAMPTYPE, CARDEQUIPTYPE } from '../cardTypes';
import { cardRowOf, smPotentialMinStar } from '../cardValues';
import { CardFilter, cardOutSpend, ownCandidates } from '../spend/cardFilter';
import { classesOfStar, STAR_CLASSES_FROM } from '../starUp/starRules';
import { cardStorage } from '../store/cardStorage';
import type { SMCard } from '../store/smCard';

/** The tabs of `checkRed`. */
export enum ECardTab {
  ATTR = 0,
  EQUIPMENT = 1,
  UP_STAR = 2,
  FA_QI = 3,
  XI_RANG = 4,
  GOU_YU = 5,
  POTENTIAL = 6,
  NEI_DAN = 7,
}

/** The first star talents belong to a card's third skill, the rest to its fourth. */
export const EARLY_STAR_TALENTS = 4;

/** The red-dot rules for gear. Each kind of gear assigns its rule here. */
export const gearRules: {
  /** Whether the slot can take or upgrade an item. */
  equipCanWearOne?(card: SMCard, slot: CARDEQUIPTYPE): boolean;
  gouYuOneRed?(card: SMCard): boolean;
  canUnlockFaQi?(card: SMCard): boolean;
  xiRangCanWear?(card: SMCard): boolean;
  /** Whether pills show for the card, and one can be composed, strengthened, awakened or worn. */
  neiDanRed?(card: SMCard): boolean;
} = {};

const { EQUIP1, EQUIP2, EQUIP3, EQUIP4, FUBAO1, FUBAO2, SHENQI } = CARDEQUIPTYPE;
const isPageOpen = (key: string, link: number) => isShowActiv(key) && uiLink.checkLink(link);
const hasWeaponDot = (card: SMCard) =>
  !!gearRules.equipCanWearOne?.(card, SHENQI) && isShowActiv(EBtnShow.LYSMCARDDETAIL_BTNSHENBING);

const tabRules: Record<ECardTab, (card: SMCard, isWide: boolean) => boolean | undefined> = {
  [ECardTab.ATTR]: (card) =>
    !card.isResonance &&
    (gearRules.gouYuOneRed?.(card) || (upLvSpend(card).length > 0 && canPayLevel(card)) || hasWeaponDot(card)),
  [ECardTab.EQUIPMENT]: (card) =>
    (!card.isResonance &&
      [EQUIP1, EQUIP2, EQUIP3, EQUIP4, FUBAO1, FUBAO2].some((slot) => gearRules.equipCanWearOne?.(card, slot))) ||
    hasWeaponDot(card),
  [ECardTab.UP_STAR]: (card, isWide) => classesOfStar(card.star).some((each) => checkStarClassRed(card, each, isWide)),
  [ECardTab.FA_QI]: (card) => gearRules.canUnlockFaQi?.(card) && isPageOpen('pfSMCardDeTailFaQi', 4035),
  [ECardTab.XI_RANG]: (card) => gearRules.xiRangCanWear?.(card) && isPageOpen('pfSMCardDetailXiRang', 4036),
  [ECardTab.GOU_YU]: (card) => gearRules.gouYuOneRed?.(card),
  [ECardTab.POTENTIAL]({ star, uniqueId }) {
    const from = smPotentialMinStar();
    if (from <= 0 || star < from || !isPageOpen('pfSMCardDeTailPotential', 4040)) return false;
    return !cardStorage.getCardByUidAllType(uniqueId)?.qianNeng?.stars?.includes(star);
  },
  [ECardTab.NEI_DAN]: (card) => gearRules.neiDanRed?.(card),
};

/** Whether a tab of the card's details has a red dot. With `isWide`, protected cards count as star-up material. */
function checkRed(card: SMCard, tab: ECardTab, isWide = false): boolean {
  return !!cardRowOf(card.id) && !!tabRules[tab]?.(card, isWide);
}

/** Marks the card's camp if one of its first four tabs has a dot. */
function checkRed2(card: SMCard, camps: Record<string, boolean>): void {
  const { ATTR, EQUIPMENT, UP_STAR, FA_QI } = ECardTab;
  if ([ATTR, EQUIPMENT, UP_STAR, FA_QI].some((tab) => checkRed(card, tab))) camps[CAMPTYPE[card.camp]] = true;
}

/** The cost of the card's next level. */
function upLvSpend({ lv }: Pick<SMCard, 'lv'>): Goods[] {
  const { levelSpend = [], breakSpend = [] } = gxls.getter.getByIdAndName(EXlsName.CARD_LEVEL, lv) ?? {};
  return [...levelSpend, ...breakSpend];
}

const canPayLevel = (card: SMCard) => card.lv < userMgr.cardLimitLv && isItemsEnough(upLvSpend(card));

const checkBtnUpRed = (card: SMCard): boolean => !card.isResonance && !card.expiredTs && canPayLevel(card);

const isAnyMet = (conditions: readonly [number, number][]) => conditions.some((each) => pointMgr.check(each));

function isStarClassUpStar({ star }: Pick<SMCard, 'star'>): boolean {
  return star < STAR_CLASSES_FROM ? star > 0 : isAnyMet(gxls.getter.getStarInfoByStarAndClass(star, 1).conditions);
}

/** Whether a class of the card's star can be activated now. */
function checkStarClassRed(card: SMCard | undefined, starClass: number, isWide = false): boolean {
  if (!card || card.starClass[starClass] || card.star >= card.maxStar) return false;
  const { conditions, cardSpends, itemSpends, spends } = gxls.getter.getStarInfoByStarAndClass(card.star, starClass);
  if ((conditions.length && !isAnyMet(conditions)) || !cardSpends.length) return false;
  if (!isItemsEnough(gxls.getter.addXlsGoods([...itemSpends, ...spends])) || !isStarClassUpStar(card)) return false;
  const cards = ownCandidates(({ star }) => cardSpends.some((spend) => spend[2] === star));
  return new CardFilter({ cards }).compoundCard(cardOutSpend(card, cardSpends), [card.uniqueId], isWide).canCompound;
}

export interface TalentChange {
  /** 2 for the third skill, 1 for the fourth, 0 when nothing was unlocked. */
  type: number;
  iconStr: string;
  title: string;
  desc: string;
}

type Growth = Pick<SMCard, 'id' | 'lv' | 'star'>;

/** The talent that a card has unlocked between two states. */
function checkCardType(before: Growth, after: Growth): TalentChange {
  const row = cardRowOf(after.id);
  const talentsOf = ({ lv, star }: Growth) => ({
    byLevel: gxls.getter.getTalent(row?.lvTalent, row?.lvTalentUnlock, lv),
    byStar: gxls.getter.getTalent(row?.starTalent, row?.starTalentUnlock, star),
  });
  const [old, now] = [talentsOf(before), talentsOf(after)];
  const isByLevel = old.byLevel.length !== now.byLevel.length;
  if (!row || (!isByLevel && old.byStar.length === now.byStar.length))
    return { type: 0, iconStr: '', title: '', desc: '' };

  const isThirdSkill = isByLevel || Math.min(old.byStar.length, now.byStar.length) < EARLY_STAR_TALENTS;
  const text = gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, (isByLevel ? now.byLevel : now.byStar).at(-1))?.txtSkill;
  return {
    type: isThirdSkill ? 2 : 1,
    iconStr: row.skillsIcon[isThirdSkill ? 2 : 3] ?? '',
    title: getTxt(EXlsName.TXT_SKILL, text),
    desc: getTxt(EXlsName.TXT_SKILL, text, '_desc'),
  };
}

const whenShown = (rule: (card: SMCard) => boolean | undefined) => {
  const card = cardStorage.getCardByUidAllType(gmgr.get(EMgr.CARD).detailCard);
  return !!card && !!rule(card);
};

/** The guide's questions about the card that the details show. */
export const shownCard = {
  canWearArtifact: (): boolean => whenShown((card) => gearRules.equipCanWearOne?.(card, SHENQI)),
  hasDot: (tab: ECardTab): boolean => whenShown((card) => checkRed(card, tab)),
};

/** These checks say which upgrades a card can take now. All card screens take their red dots from here. */
export const CardUtilsDetails = {
  checkRed,
  checkRed2,
  checkBtnUpRed,
  upLvSpend,
  checkStarClassRed,
  isStarClassUpStar,
  checkCardType,
};
