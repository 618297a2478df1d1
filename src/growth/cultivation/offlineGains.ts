import { EMgr, EXlsName, gd, gmgr, gxls } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import type { OfflineGains } from '../additional/additionalTypes';

/** The layer of god travel that shows an absence together with its own gains. */
export const TRAVEL_GAINS = 'lySYLiLian';

/** Queues a report of the player's absence: that of god travel once it is open, and the plain one until then. */
export function offerOfflineGains(gains: OfflineGains): void {
  const leastSeconds = Number(gxls.getter.getByIdAndName(EXlsName.WORLD_BASE, 'xiuWeiShowTime')?.content ?? 0);
  if (gd.val('isGuiding') || !gains.offlineTs || gains.offlineTs < leastSeconds * 1000) return;
  const reportedTs = gd.sysTs;
  sequenceLayerMgr.add({
    layerName: uiLink.check('lySYMain') ? TRAVEL_GAINS : 'lyXWOffLine',
    popType: SequenceLayerType.Login,
    priority: SequenceLayerPriority.DIALOG,
    parm: gains,
    // The report may have to wait until the player has claimed the gains elsewhere.
    isValid: () => (gmgr.get(EMgr.SHEN_YOU).data?.receivedTs ?? 0) <= reportedTs,
  });
}
