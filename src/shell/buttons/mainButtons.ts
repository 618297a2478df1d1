import type { RedPointName } from '../redPoints/redPointTreePlan';

/**
 * A button on the main screen. It opens the layer of its name, and is hidden if it has neither that layer nor a click
 * handler.
 */
export interface MainButton {
  name: string;
  /** The frame of its icon. */
  icon: string;
  /** The name of its red dot, if that isn't the button's own. */
  dot?: RedPointName;
  /** Main tabs on which it shows; all of them when left out. */
  tabs?: readonly number[];
  /** Carries a countdown, which may have a colour of its own. */
  timed?: boolean | `#${string}`;
  /** The button's visibility is set by its system's refresher. It stays hidden until one is registered. */
  own?: boolean;
  /** Shows a task's reward, a tick when that can be claimed, and with "progress" how far the player is. */
  task?: 'reward' | 'progress';
  /** Alternative icons, chosen by index. */
  faces?: string[];
}

/** On which main tabs the columns show. */
export const columnTabs: readonly (readonly number[])[] = [[0, 2], [0]];

const HOME = [0];
const WORLD = [2];

/**
 * The left column, for rewards and activities. It is full, so the home tab shows what the calendar brings and the world
 * tab what the player's own progress brings. The first four buttons always show.
 */
export const leftButtons: MainButton[] = [
  { name: 'lyFLMain', icon: 'ui:icon-present' },
  { name: 'lyActivities', icon: 'ui:icon-party-flags', dot: 'lyDFMain_lyActivities', tabs: HOME },
  { name: 'lyXSOnlineReward', icon: 'ui:icon-sands-of-time', tabs: WORLD, timed: true },
  { name: 'lyBattlePassMain', icon: 'ui:icon-rank-3', dot: 'lyDFMain_lyBattlePassMain', tabs: HOME },
  { name: 'lyActivityBeginners', icon: 'ui:icon-footsteps', own: true, task: 'progress' },
  { name: 'lyActivityUpStar', icon: 'ui:icon-stars-stack', tabs: WORLD, task: 'reward' },
  { name: 'lyXSSevenLogin', icon: 'ui:icon-calendar', tabs: WORLD, own: true },
  { name: 'lyNewSeverGift', icon: 'ui:icon-party-popper', tabs: HOME, own: true },
  { name: 'lyXSCrazyDraw', icon: 'ui:icon-card-pickup', tabs: WORLD, own: true },
  { name: 'lyActivityQMSY', icon: 'ui:icon-cloud-ring', dot: 'lyWJMain_lyActivityQMSY', tabs: WORLD, timed: true },
  {
    name: 'lyActivityXKRQ',
    icon: 'ui:icon-portal',
    dot: 'lyDFMain_lyActivities_pfActivitiesDaily_xkrq',
    tabs: WORLD,
    timed: '#65f63e',
  },
  { name: 'lyYunShiMain', icon: 'ui:icon-clover', dot: 'lyDFMain_lyYunShiMain', tabs: HOME, timed: true },
  { name: 'lyLunHuiDianMain', icon: 'ui:icon-star-cycle', tabs: HOME, timed: true },
  { name: 'lyXiRangActivity', icon: 'ui:icon-sprout', tabs: HOME, timed: true },
  {
    name: 'lyShenKaChallenge',
    icon: 'ui:icon-card-joker',
    tabs: HOME,
    timed: true,
    faces: ['ui:icon-card-joker', 'ui:icon-card-pickup', 'ui:icon-rune-sword'],
  },
  { name: 'lyActivitySYXSEnter', icon: 'ui:icon-sharp-axe', tabs: HOME, timed: true },
  { name: 'lyOptionalGift', icon: 'ui:icon-basket', tabs: HOME, timed: true },
  { name: 'lyActivityWishCard', icon: 'ui:icon-well', dot: 'lyDFMain_lyActivityWishCard', tabs: HOME, own: true },
  { name: 'lyActivityXFCB', icon: 'ui:icon-podium', tabs: HOME, own: true },
  { name: 'lyActivityXSDH', icon: 'ui:icon-trade', tabs: WORLD, own: true },
  { name: 'lyActivityCeremony', icon: 'ui:icon-drum', tabs: HOME, timed: true },
  { name: 'lyActivityArtifact', icon: 'ui:icon-rune-sword', tabs: HOME, timed: true },
  { name: 'lyMATMain', icon: 'ui:icon-rolling-dices', tabs: HOME, timed: true },
  { name: 'lyIPLinkMain', icon: 'ui:icon-linked-rings', tabs: HOME, timed: true },
  { name: 'lyResourceRecovery', icon: 'ui:icon-recycle', tabs: WORLD, own: true },
  { name: 'lyQuestionNaire', icon: 'ui:icon-quill-ink', tabs: HOME, own: true },
  { name: 'lySdkInvite', icon: 'ui:icon-three-friends', dot: 'lyDFMain_lySdkInvite', tabs: HOME, own: true },
  { name: 'lyAddDesktopIcon', icon: 'ui:icon-smartphone', dot: 'lyDFMain_lyAddDesktopIcon', tabs: HOME, own: true },
  { name: 'lyVipEnterReward', icon: 'ui:icon-crown-coin', dot: 'lyDFMain_lyVipEnterReward', tabs: HOME },
  { name: 'lyDropDownReward', icon: 'ui:icon-fall-down', dot: 'lyDFMain_lyDropDownReward', tabs: HOME },
];

/** The right column, for purchases. */
export const rightButtons: MainButton[] = [
  { name: 'lyCZMain', icon: 'ui:icon-crystal-cluster' },
  { name: 'lyDailyDeal', icon: 'ui:icon-price-tag' },
  { name: 'lyActivityXRSC', icon: 'ui:icon-chest', own: true },
  { name: 'lyActivityMRSC', icon: 'ui:icon-coins', own: true },
  { name: 'lyXSTH', icon: 'ui:icon-open-treasure-chest', timed: true },
  { name: 'lyActivitySubjectGift', icon: 'ui:icon-swap-bag', dot: 'lyDFMain_lyActivitySubjectGift', own: true },
  { name: 'lyDTGiftCost', icon: 'ui:icon-locked-chest', own: true },
  { name: 'lyMiaoShaMain', icon: 'ui:icon-lightning-trio' },
  { name: 'lyMianFeiCoin', icon: 'ui:icon-coinflip' },
  { name: 'lyInfinteCallMain', icon: 'ui:icon-infinity' },
  { name: 'lyDiscountShopMain', icon: 'ui:icon-shop' },
  { name: 'lyExpandRedBag', icon: 'ui:icon-envelope' },
  { name: 'lyAppSvip', icon: 'ui:icon-crown' },
  { name: 'lyOpenGm', icon: 'ui:icon-conversation' },
];

/** The small buttons stacked in the lower corner of the home tab. The last one stays visible when they are folded. */
export const smallRow: MainButton[] = [{ name: 'lyBag', icon: 'ui:icon-knapsack' }];
/** The small buttons that run sideways from the corner, up to the chat. There is no room for another. */
export const smallColumn: MainButton[] = [
  { name: 'lyRWMain', icon: 'ui:icon-tied-scroll' },
  { name: 'lyMail', icon: 'ui:icon-envelope' },
  { name: 'lyFriendsMain', icon: 'ui:icon-three-friends' },
  { name: 'lyTJMain', icon: 'ui:icon-bookshelf' },
  { name: 'lyGLMain', icon: 'ui:icon-open-book' },
];

/** The buttons that tell players what to do next, the most helpful one first. Only one at a time is lit for that. */
export const leadingButtons: readonly string[] = ['lyActivityBeginners', 'lyRWMain'];

const all = [...leftButtons, ...rightButtons, ...smallRow, ...smallColumn];
export const mainButtonOf = (name: string): MainButton | undefined => all.find((button) => button.name === name);
export const redPointOf = (name: string): string => mainButtonOf(name)?.dot ?? name;
