import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { EBagType } from '@/core/constants/bagTypes';

const CARD = 'lySMMain_btnShenMo';
const GEAR: RedPointName[] = [`${CARD}_lySMCardDetail_pfSMCardDeTailEquipment`, CARD];
const GOU_YU: RedPointName = `${CARD}_lySMCardDetail_btnShrink_lyGouYuMain`;
const UP_STAR: RedPointName = `${CARD}_lySMCardDetail_pfSMCardDeTailUpStar`;
const XI_RANG: RedPointName = `${CARD}_lySMCardDetail_pfSMCardDetailXiRang`;
/** The card's first page also has a dot for its weapon and its magatama. */
const ATTR: RedPointName = `${CARD}_lySMCardDetail_pfSMCardDeTailAttr`;
const TREASURES: RedPointName[] = [
  'lyXLMain_lyLBMain_unlock',
  'lyXLMain_lyLBMain_uplvStar_upLv',
  'lyXLMain_lyLBMain_uplvStar_upStar',
  'lyXLMain_lyLBMain_uplvStar',
  'lyXLMain_lyLBMain',
];

/** A tribulation costs a pearl, which is a material. */
const BREAKTHROUGH: RedPointName[] = ['lyXLMain_lyXLTuPo', 'lyWJMain_lyDZXLMain_upgrade'];

/** The red dots to refresh when a bag changes, by bag type. */
export const dotsOfBag: Partial<Record<EBagType, readonly RedPointName[]>> = {
  [EBagType.PROP]: [
    ...BREAKTHROUGH,
    'lyDFMain_lyDFRecruit_normalRecruit',
    'lyDFMain_lyDFRecruit_friendRecruit',
    'lyDFMain_lyDFRecruit_hightRecruit',
    'lyDFMain_lyDFGuanShenTai_pfDFGuanShenTai',
    'lyXLMain_lySQMain_unlock',
    'lyXLMain_lySQMain_upLv',
    'lyXLMain_lySQMain_upStar',
    'lyXLMain_lySQMain',
    ...TREASURES,
    ATTR,
    GOU_YU,
    CARD,
    'lyWJMain_lyDZXLMain_danYao',
    'lyDFMain_lyXBMain_xingXiuQiFuZJ',
    'lyDFMain_lyXBMain_xingXiuQiFuDJ',
    'lyActivitySYXSEnter',
    'lyDFMain_lyActivityWishCard_xinyuanGong_xinyuanSuiPian',
    'lyDFMain_lyActivityWishCard_xinyuanGong_xinyuanJiuGong',
    'pfMainUIRoot_pfSettingSkin',
    'pfMainUIRoot_pfSettingTaiZi',
    'lyLLMain_lySGZCMain_lyDYZSMain',
    'lyLLMain_lyYYZCMain_lyShenYuanMain_box',
    'lyActivityArtifact_pfActivityArtifactLottery_lottery',
  ],
  [EBagType.EQUIPMENT]: ['lyDFMain_lyMakeMain_lianQi', ...GEAR],
  [EBagType.FRAGMENT]: ['lySMMain_btnSuiPian'],
  [EBagType.JADE]: GEAR,
  [EBagType.WEAPON]: [ATTR, ...GEAR],
  [EBagType.MATERIAL]: [ATTR, UP_STAR, GOU_YU, XI_RANG, ...GEAR, ...BREAKTHROUGH],
  [EBagType.SQ_FRAGMENT]: ['lyXLMain_lySQMain_unlock', 'lyXLMain_lySQMain_upStar'],
  [EBagType.LB_FRAGMENT]: TREASURES,
  [EBagType.XI_RANG]: [XI_RANG, CARD],
  [EBagType.GOU_YU]: [ATTR, GOU_YU, CARD],
  [EBagType.FA_QI]: [`${CARD}_lySMCardDetail_pfSMCardDeTailFaQi`, CARD],
  [EBagType.ACTIVITY]: [
    'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBCityPreWar',
    'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBYuPuTiMain',
  ],
};
