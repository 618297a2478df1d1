import { EMgr, gd, gmgr, gui } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { addTimedRedPointRules } from '@/shell/redPoints/redPointRules';
import { placeScreens, worldButtons, worldHooks } from '../worldHooks';
import { EWorldNpcType } from '../worldTypes';
import { isFull, poolsAt, producerRow, storeOf } from './poolRules';

export function openStoreOf(npcId: number): void {
  const linkId = storeOf(npcId)?.linkId;
  if (linkId && uiLink.checkLink(linkId, true)) uiLink.open(linkId);
}

// A spring produces nothing, so its door leads straight to its store.
placeScreens[EWorldNpcType.BUILDING_RES] = (id) =>
  producerRow(id) ? gui.openLayer('lyWJBuildingRes', { id }) : openStoreOf(id);

worldHooks.openSpring = (data) => gui.openLayer('lyWJLingQuan', data);
worldButtons.push({ layer: 'lyWJResPool', side: 'left', icon: 'ui:icon-wheat', tid: 'WJ_POOLS' });

/** A full pool stands still until it is collected. */
addTimedRedPointRules({
  lyWJMain_lyWJResPool: () => poolsAt(gmgr.get(EMgr.WAN_JIE).getResPools(), gd.sysTs).some(isFull),
});
