import { isShowActiv } from '@/core/start/featureSwitches';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { externalMgr } from '@/activities/external/externalMgr';
import { sdk } from '@/sdk/sdk';
import { activityNormal } from '@/activities/normal/activityNormal';
import { InviteMgr } from '@/social/invite/inviteMgr';
import { addClicks, addRefreshers, type Refresher } from './refreshers';

/** The lowest price at which a flash sale gets a button. */
const FLASH_SALE = 398;

const when =
  (isShown: () => boolean): Refresher =>
  (button) =>
    (button.active = isShown());
const always = when(() => true);
const never = when(() => false);

addRefreshers({
  lyDailyDeal: always,
  lyMianFeiCoin: always,
  lyOpenGm: always,
  // These two stay in sight while they are locked, greyed out.
  lyRWMain: when(() => isShowActiv('lyRWMain')),
  lyFriendsMain: when(() => isShowActiv('lyFriendsMain')),
  // Only some platforms can invite, so elsewhere the button appears with the first invited player.
  lySdkInvite: when(() => sdk.canInvite || InviteMgr.curNum > 0),
  lyMiaoShaMain: when(() => activityNormal.getMianFeiCostNum() >= FLASH_SALE),
  lyAppSvip: when(() => sdk.onMsg(SdkMsg.SVIP_OPEN) === true),
  lyAddDesktopIcon: when(() => !externalMgr.isGotDesktopRewards()),
  lyResourceRecovery: when(() => externalMgr.hasMissed),
  // These rewards can be opened only from their platforms.
  lyVipEnterReward: never,
  lyDropDownReward: never,
  lyDiscountShopMain: never,
  lyExpandRedBag: never,
});

addClicks({ lyAppSvip: () => sdk.onMsg(SdkMsg.SVIP_BTN) });
