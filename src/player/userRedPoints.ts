import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EMgr, gmgr } from '@/core/registry';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { RedPointNames as dots } from '@/shell/redPoints/redPointMgr';
import { addTimedRedPointRules } from '@/shell/redPoints/redPointRules';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import type { EUserDataType } from './userRecord';

declare module '@/config/tables' {
  interface GlobalParams {
    xiuWeiDanColor: number;
  }
}
declare module '@/config/rows/items' {
  interface ItemRow {
    /** A cultivation pill is meant for the realm of this level; for all when absent. */
    level?: number;
  }
}

const treasures = [dots.lyXLMain_lyLBMain_uplvStar_upLv, dots.lyXLMain_lyLBMain_uplvStar_upStar];
const cards = [dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailAttr, dots.lySMMain_btnShenMo];
const starUp = dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailUpStar;
const gear = [
  dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailEquipment,
  dots.lySMMain_btnShenMo_lySMCardDetail_btnShrink_lyGouYuMain,
];
/** The pages of these dots open with the player's level. */
const gearPages = [
  dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailFaQi,
  dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDetailXiRang,
  dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailPotential,
];

/** Red dots that depend on members of the player's record. */
const dotsByKey: Partial<Record<EUserDataType, readonly string[]>> = {
  xiuWei: [dots.lyXLMain_lyXLTuPo, dots.lyWJMain_lyDZXLMain_upgrade],
  xianShi: [
    ...treasures,
    dots.lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBCityPreWar,
    ...gear,
    starUp,
    ...cards,
    dots.lyDFMain_lyZMMain_lyZMMagic,
  ],
  huFaExp: cards,
  lv: [
    dots.lyXLMain_lyXLTuPo,
    dots.lyWJMain_lyDZXLMain_upgrade,
    ...gear,
    ...gearPages,
    starUp,
    ...cards,
    dots.lyXLMain_lySQMain_upLv,
    dots.lyXLMain_lyLBMain_uplvStar_upLv,
  ],
  xianYu: [dots.lyCZMain_pfPrivilegeMain, dots.lyCZMain_pfVIPMain, dots.lyMATMain_shop],
  hunShi: [dots.lyDFMain_lyDFGongMing, ...gear, ...cards],
  youQing: [dots.lyDFMain_lyDFRecruit_friendRecruit],
  gongXun: [dots.lyDFMain_lyZMMain_lyZMMagic],
  xinYuanBi: [dots.lyDFMain_lyActivityWishCard_xinyuanExchange],
  serverOpenFen: [dots.lyActivityCeremony_pfActivityCeremonyShop],
};

export const dotsOfUserData = (keys: readonly EUserDataType[]): string[] => keys.flatMap((key) => dotsByKey[key] ?? []);

const DEFAULT_QUALITY = 5;
const bandOf = (level: number) => Math.floor((level - 1) / 10);

/** A good pill for the player's own realm lies in the bag, may still be taken today, and brings the next level nearer. */
function hasPill(): boolean {
  const { lv } = gmgr.get(EMgr.USER);
  if (!gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, lv + 1)) return false;
  const taken = pointMgr.get(gxls.getter.getPointType(EPointKey.XIU_WEI_DAN, EPointCycleType.DAILY));
  if (taken >= (gxls.getter.getXiuWeiDanLimit(lv) || 0)) return false;
  const quality = gxls.getter.getGlobalParamById('xiuWeiDanColor') || DEFAULT_QUALITY;
  return gmgr
    .get(EMgr.BAG)
    .getBagList(EBagType.PROP, false)
    .map(({ id }) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id))
    .some(
      (row) => row?.effect === EBagUseType.XIU_LIAN && row.quality >= quality && bandOf(row.level ?? lv) === bandOf(lv),
    );
}

// Pills can be taken again from midnight on.
addTimedRedPointRules({ lyWJMain_lyDZXLMain_danYao: hasPill });
