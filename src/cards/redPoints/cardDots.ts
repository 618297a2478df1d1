const PAGE = 'lySMMain_btnShenMo_lySMCardDetail';

/** The names of the cards' red dots in the red dot tree. */
export const CardDot = {
  CARDS: 'lySMMain_btnShenMo',
  FRAGMENTS: 'lySMMain_btnSuiPian',
  COLLECTION: 'lySMMain_btnZhuanJi',
  ATTR: `${PAGE}_pfSMCardDeTailAttr`,
  EQUIPMENT: `${PAGE}_pfSMCardDeTailEquipment`,
  UP_STAR: `${PAGE}_pfSMCardDeTailUpStar`,
  FA_QI: `${PAGE}_pfSMCardDeTailFaQi`,
  XI_RANG: `${PAGE}_pfSMCardDetailXiRang`,
  GOU_YU: `${PAGE}_btnShrink_lyGouYuMain`,
  POTENTIAL: `${PAGE}_pfSMCardDeTailPotential`,
} as const;

/** The dots of the detail pages, by the tab numbers of `checkRed`. */
export const PAGE_DOTS = [
  CardDot.ATTR,
  CardDot.EQUIPMENT,
  CardDot.UP_STAR,
  CardDot.FA_QI,
  CardDot.XI_RANG,
  CardDot.GOU_YU,
  CardDot.POTENTIAL,
] as const;
