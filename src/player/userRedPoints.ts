import { RedPointNames as dots } from '@/shell/redPoints/redPointMgr';
import type { EUserDataType } from './userRecord';

const treasures = [dots.lyXLMain_lyLBMain_uplvStar_upLv, dots.lyXLMain_lyLBMain_uplvStar_upStar];
const cards = [dots.lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailAttr, dots.lySMMain_btnShenMo];

/** Red dots that depend on members of the player's record. */
const dotsByKey: Partial<Record<EUserDataType, readonly string[]>> = {
  xiuWei: [dots.lyXLMain_lyXLTuPo, dots.lyWJMain_lyDZXLMain_upgrade],
  xianShi: [...treasures, dots.lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBCityPreWar, ...cards, dots.lyDFMain_lyZMMain_lyZMMagic],
  huFaExp: cards,
  lv: [...cards, dots.lyXLMain_lySQMain_upLv, dots.lyXLMain_lyLBMain_uplvStar_upLv],
  hunShi: [dots.lyDFMain_lyDFGongMing],
  youQing: [dots.lyDFMain_lyDFRecruit_friendRecruit],
  gongXun: [dots.lyDFMain_lyZMMain_lyZMMagic],
  xinYuanBi: [dots.lyDFMain_lyActivityWishCard_xinyuanExchange],
  serverOpenFen: [dots.lyActivityCeremony_pfActivityCeremonyShop],
};

export const dotsOfUserData = (keys: readonly EUserDataType[]): string[] => keys.flatMap((key) => dotsByKey[key] ?? []);
