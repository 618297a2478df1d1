// When the offers have a button on the main screen.
import { EMgr, gd, getServerOpenDay, gmgr } from '@/game';
import { addRefreshers } from '@/shell/buttons/refreshers';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { openSubjects } from './offerRows';

/** Set for a player who has opened the subject packs. */
export const SUBJECTS_SEEN = 'lyActivitySubjectGift_first';

export const currentSubjects = () =>
  openSubjects(gmgr.get(EMgr.CHONG_ZHI).rechargeData.record, getServerOpenDay(serverOpenTs()));

const checkSubJectGiftValid = () => uiLink.check('lyActivitySubjectGift') && currentSubjects().length > 0;

/** They wait until the first recharge is done, since the column has no room for both. A reward brings them forward. */
function areDailyTargetsShown(): boolean {
  const recharge = gmgr.get(EMgr.CHONG_ZHI);
  return !recharge.checkXRSCValid() || recharge.refreshActivityMRSCRedPoint();
}

addRefreshers({
  lyActivityXRSC: (button) => (button.active = gmgr.get(EMgr.CHONG_ZHI).checkXRSCValid()),
  lyActivityMRSC: (button) => (button.active = uiLink.check(button.name) && areDailyTargetsShown()),
  lyActivitySubjectGift: (button) => (button.active = checkSubJectGiftValid()),
});

addRedPointRules({
  lyDFMain_lyActivitySubjectGift: () => !gd.user.get(SUBJECTS_SEEN, false) && checkSubJectGiftValid(),
});
