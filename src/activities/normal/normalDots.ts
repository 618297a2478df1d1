import { EXlsName, gxls } from '@/game';
import { HuntDot } from '@/modes/miniGames/hunt/huntDots';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { EActivityNormalType as Kind } from '../activityTypes';

const FUND_LINK = 3057;
export const WISH_LINK = 3060;
export const SXSL_LINK = 3067;

const WISH = 'lyDFMain_lyActivityWishCard';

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
  redPointMgr.refresh(kinds.flatMap((kind) => dotsOfKind[kind] ?? []));
}

/** Refreshes the dots that depend on a point; call it while the point change is being announced. */
export function refreshDotsOfPoints(crazyDrawRound: number): void {
  const isChanged = (row: { point?: Parameters<typeof pointMgr.isChanged>[0] } | undefined) =>
    !!row?.point && pointMgr.isChanged(row.point);
  const isLinkChanged = (id: number) => isChanged(gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id));

  if (isChanged(gxls.getter.getByIdAndName(EXlsName.CRAZY_DRAW, crazyDrawRound))) _refreshRedPoint(Kind.CRAZY_DRAW);
  if (isLinkChanged(FUND_LINK))
    redPointMgr.refreshIterChild('lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain');
  if (isLinkChanged(SXSL_LINK)) redPointMgr.refreshIterChild('lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivitySXSL');
  if (pointMgr.isChanged(gxls.getter.getPointType(EPointKey.ACTOR_LEVEL, EPointCycleType.FOREVER)))
    _refreshRedPoint(Kind.SEVEN_LOGIN, Kind.QMSY);
  if (isLinkChanged(WISH_LINK)) _refreshRedPoint(Kind.XIN_YUAN);
}
