import { EMgr, gd, gmgr, gxls } from '@/game';
import { EventContract } from '@/core/events/eventContract';
import { addDays } from '@/core/time/days';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { FuncNoticeEvent } from '@/shell/openings/openingEvents';
import { userGlobalMgr } from '@/shell/openings/userGlobalMgr';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules, redPointFunction } from '@/shell/redPoints/redPointRules';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { refreshLimitDraw, refreshNewGift } from '../normal/claimRules';
import { DrawType } from '../normal/normalData';

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyWJMain_lyFuncNoticeReward: true;
  }
}

export enum ActivityBanner {
  newServer = 0,
  limitDraw = 1,
  biography = 2,
  funNotice = 3,
  CrashBack = 5,
  ipChain = 6,
}

/** An opening activity, as the main screen's banner and the list behind it show it. */
export interface Banner {
  id: ActivityBanner;
  /** The screen behind it. A mere notice has none, and shows a tip instead. */
  layer?: string;
  parm?: object;
  /** How many days it runs, counted from the moment at which the server opened. Without it, it stays. */
  days?(): number;
  isShown?(): boolean;
  hasDot(): boolean;
}

const hasFanli = () => gmgr.get(EMgr.ACTIVITY).hasFanli();
const hasFuncReward = () => uiLink.check('lyFuncNotice') && userGlobalMgr.refreshFuncRedPoints();

/** The banners, in display order. */
const BANNERS: readonly Banner[] = [
  {
    id: ActivityBanner.newServer,
    layer: 'lyActivityNewServerGift',
    days: () => gxls.getter.getActivityParam().serverGiftContinue ?? 0,
    hasDot: refreshNewGift,
  },
  {
    id: ActivityBanner.limitDraw,
    layer: 'lyXSCrazyDraw',
    parm: { type: DrawType.limit },
    days: () => gxls.getter.getActivityParam().limitDrawContinue ?? 0,
    hasDot: refreshLimitDraw,
  },
  { id: ActivityBanner.CrashBack, layer: 'lyCrashBack', isShown: hasFanli, hasDot: hasFanli },
  { id: ActivityBanner.biography, layer: 'lyBiography', hasDot: () => !!redPointFunction.lyBiographyReward?.() },
  { id: ActivityBanner.funNotice, layer: 'lyFuncNotice', hasDot: hasFuncReward },
  { id: ActivityBanner.ipChain, hasDot: () => false },
];

/** The events after which a banner's red dot may have changed. */
export const BANNER_EVENTS = [
  NormalActivityEvent.DATA,
  NormalActivityEvent.CRAZY_DRAW,
  NormalActivityEvent.CRAZY_DRAW_CHOOSE,
  NormalActivityEvent.GET_SERVER_GIFT_REWARD,
  NormalActivityEvent.GET_SERVER_GIFT_REMAINING,
  ActivityEvent.FANLI_REWARD,
  FuncNoticeEvent.RECEIVE_FUNC_NOTICE_REWARD,
  PointEvent.DATA,
  PointEvent.CHANGE,
  'renwu-update-baoxiang',
  'renwu-update-all',
] as const;

export const endTimeOf = ({ days }: Banner): number | undefined => days && addDays(serverOpenTs(), days());
export const frameOf = ({ id }: Banner): string => `sprite/banner/${ActivityBanner[id]}`;
export const titleKeyOf = ({ id }: Banner): string => `BANNER_${ActivityBanner[id]}`;

/** The opening activities that run now and whose screens exist. */
export const runningBanners = (): Banner[] =>
  BANNERS.filter(
    (banner) =>
      (!banner.layer || uiLink.isOffered(banner.layer)) &&
      (endTimeOf(banner) ?? Infinity) >= gd.sysTs &&
      (banner.isShown?.() ?? true),
  );

/** Whether something waits behind a banner that the player may open already. */
export const isLit = ({ layer, hasDot }: Banner): boolean => !!layer && uiLink.check(layer) && hasDot();

addRedPointRules({
  lyNewServerActivities: () => runningBanners().some(isLit),
  lyWJMain_lyFuncNoticeReward: hasFuncReward,
});

new EventContract().on(BANNER_EVENTS, () =>
  redPointMgr.refresh(['lyNewServerActivities', 'lyWJMain_lyFuncNoticeReward']),
);
