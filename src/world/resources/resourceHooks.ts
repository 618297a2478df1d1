import { EMgr, gd, gmgr, gui } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { placeScreens, worldButtons, worldHooks } from '../worldHooks';
import { EWorldNpcType } from '../worldTypes';
import { producerRow, storeOf } from './poolRules';

/** The transient value that is set once the player has looked at the pools. */
export const POOLS_SEEN = 'LyWJResPool_RED';

export function openStoreOf(npcId: number): void {
  const linkId = storeOf(npcId)?.linkId;
  if (linkId && uiLink.checkLink(linkId, true)) uiLink.open(linkId);
}

// A spring produces nothing, so its door leads straight to its store.
placeScreens[EWorldNpcType.BUILDING_RES] = (id) =>
  producerRow(id) ? gui.openLayer('lyWJBuildingRes', { id }) : openStoreOf(id);

worldHooks.openSpring = (data) => gui.openLayer('lyWJLingQuan', data);
worldButtons.push({ layer: 'lyWJResPool', side: 'left', icon: 'ui:icon-wheat', tid: 'WJ_POOLS' });

addRedPointRules({
  lyWJMain_lyWJResPool: () => !gd.val(POOLS_SEEN) && gmgr.get(EMgr.WAN_JIE).getResPools().length > 0,
});
