/*
 * Translates activity kinds into the names of their red dots and asks the dot manager to refresh
 * them. Whether a dot is lit is not decided here. Callers should update the record first, since
 * the claim rules read from it.
 */
import { HuntDot } from '@/modes/miniGames/hunt/huntDots';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { EActivityNormalType as Kind } from '../activityTypes';

export const WISH_LINK = 3060;
export const SXSL_LINK = 3067;

const WISH = 'lyDFMain_lyActivityWishCard';

/**
 * The table is partial, and a kind may have several dots, one for each place or tab that shows it.
 */
const dotsOfKind: Partial<Record<Kind, readonly RedPointName[]>> = {
  [Kind.XRHD]: ['lyXiRangActivity_one', 'lyXiRangActivity_ten'],
  [Kind.CRAZY_DRAW]: ['lyXSCrazyDraw', 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyXSCrazyDraw'],
  [Kind.SXSL]: ['lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivitySXSL'],
  [Kind.SEVEN_LOGIN]: ['lyXSSevenLogin'],
  [Kind.ONLINE_REWARD]: ['lyXSOnlineReward'],
  [Kind.STAR_PRAY]: ['lyDFMain_lyXBMain_xingXiuQiFuZJ', 'lyDFMain_lyXBMain_xingXiuQiFuDJ'],
  [Kind.KFCB]: ['lyActivityXFCB_pfXinFuTeHui', 'lyActivityXFCB_pfXianShiShengXing', 'lyActivityXFCB_pfXianLiangFuLi'],
  [Kind.QMSY]: ['lyWJMain_lyActivityQMSY'],
  [Kind.SYXS]: ['lyActivitySYXSEnter'],
  [Kind.XB]: Object.values(HuntDot),
  [Kind.XIN_YUAN]: [
    `${WISH}_xinyuanGong_xinyuan`,
    `${WISH}_xinyuanGong_xinyuanSuiPian`,
    `${WISH}_xinyuanGong_xinyuanJiuGong`,
    `${WISH}_xinyuanZh_xinyuanLiBao`,
    `${WISH}_xinyuanZh_xinyuanFree`,
    `${WISH}_xinyuanExchange`,
  ],
};

export function _refreshRedPoint(...kinds: Kind[]): void {
  // A kind without an entry adds nothing, and the names of all kinds go to the manager in one
  // call.
  redPointMgr.refresh(kinds.flatMap((kind) => dotsOfKind[kind] ?? []));
}
