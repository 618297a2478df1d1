/*
 * Registers the dots for one soil wish and for ten. Both need the event to be on.
 */
import { EMgr, gd, gmgr, hasEnoughSpends } from '@/game';
import { EDrawSpendType } from '@/core/constants/goods';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { activityNormal } from '../normal/activityNormal';
import { soilPrice } from './soil/soilDrawRules';

function isEarthListening(): boolean {
  // The start belongs to the event, the end does not.
  const { startTs, endTs } = gmgr.get(EMgr.ACTIVITY).getXiRangRotateInfo();
  return startTs <= gd.sysTs && gd.sysTs < endTs && uiLink.check('lyXiRangActivity');
}

const hasSeeds = (wishes: number) => hasEnoughSpends(soilPrice(EDrawSpendType.ITEM, wishes), false);

addRedPointRules({
  // A missing record gives undefined, not 0, so then seeds alone can raise the dot.
  lyXiRangActivity_one: () => isEarthListening() && (activityNormal.getDrawXiRang()?.free === 0 || hasSeeds(1)),
  lyXiRangActivity_ten: () => isEarthListening() && hasSeeds(10),
});
