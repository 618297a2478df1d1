/*
 * Queues the pop-ups that follow a rise of the player's level. A table pairs each layer and its
 * priority with a condition, and most conditions hold just when the last level gain crossed a
 * configured level. The entries that pass are queued as login pop-ups, and a guide check is added
 * after them.
 */
import { refreshLimitDraw, refreshNewGift } from '@/activities/normal/claimRules';
import { DrawType } from '@/activities/normal/normalData';
import { EMgr, gmgr, gxls } from '@/game';
import { guideMgr } from '@/shell/guide/guideMgr';
import { EGuideType } from '@/shell/guide/guideTypes';
import { uiLink } from '@/shell/links/uiLink';
import {
  addLayerByLv,
  sequenceLayerMgr,
  SequenceLayerPriority as Priority,
  SequenceLayerType,
} from '@/shell/popUps/sequenceLayerMgr';

/** Whether the player has just reached or passed the level that this parameter names, so that an offer pops up once. */
function isAt(key: 'firstChargeLevel' | 'serverGiftLevel' | 'limitDrawLevel'): boolean {
  const { lv, lastLv } = gmgr.get(EMgr.USER);
  // With 20 configured, going from 19 to 20 or from 18 to 22 counts, but 20 to 21 doesn't, as
  // `lastLv` is no longer below 20. A missing or zero parameter is never due.
  const level = gxls.getter.getGlobalParamById(key);
  return !!level && lastLv < level && level <= lv;
}

const OFFERS = [
  {
    key: 'lyTapTapJump',
    layer: 'lyTapTapJump',
    priority: Priority.LOGIN_TAPTAP,
    isDue: () => sequenceLayerMgr.checkPopUpTaptap(),
  },
  {
    key: 'firstChargeLevel',
    layer: 'lyActivityXRSC',
    priority: Priority.LOGIN_ACTIVITY_XRSC,
    isDue: () => isAt('firstChargeLevel') && gmgr.get(EMgr.CHONG_ZHI).checkXRSCValid(),
  },
  {
    key: 'serverGiftLevel',
    layer: 'lyActivityNewServerGift',
    priority: Priority.LOGIN_ACTIVITY_NEW_SERVER_GIFT,
    isDue: () => isAt('serverGiftLevel') && refreshNewGift(),
  },
  {
    key: 'limitDrawLevel',
    layer: 'lyXSCrazyDraw',
    priority: Priority.LOGIN_XS_CRAZY_DRAW,
    parm: { type: DrawType.limit },
    isDue: () => isAt('limitDrawLevel') && refreshLimitDraw(),
  },
];

/** Queues the offers that a new player level may have opened, and then the guide. */
export function queueLevelUpFollowUps(): void {
  // The link is asked first, so the refresh calls inside `isDue` don't run for a layer that isn't
  // offered.
  const due = OFFERS.filter(({ layer, isDue }) => uiLink.isOffered(layer) && isDue());
  addLayerByLv(due.map(({ isDue: _isDue, ...offer }) => ({ ...offer, popType: SequenceLayerType.Login })));
  // Passed as a function, so the guide is checked when the queue calls it and not while the offers
  // are being queued.
  const layerName = () => guideMgr.check(EGuideType.LOCAL_GUIDE);
  sequenceLayerMgr.add({ layerName, popType: SequenceLayerType.Normal, priority: Priority.GUIDE }, true);
}
