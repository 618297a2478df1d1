// Both dispatch screens share these mission actions.
import { EMgr, gmgr, gnet, gui, gxls, iconNameOf, isItemsEnough, type PendingRequest, sprintf_g } from '@/game';
import type { SMCard } from '@/cards/store/smCard';
import type { DispatchRecord } from '../tasks/records/dispatches';
import { renWuMgr } from '../tasks/renWuMgr';
import { RenWuProto } from '../tasks/taskEvents';
import { flawOfParty, type Member } from './dispatchRules';
import { idleCards } from './parties';

/** The cards that are not out on a mission, the best first. */
export const getIdleCards = (): SMCard[] => idleCards(renWuMgr.getDispatchTaskList());

/** Whether the player has the travel points for a mission. If not, it says so. */
export function canAfford({ spend }: DispatchRecord): boolean {
  const isEnough = isItemsEnough(spend);
  if (!isEnough) gui.tidTip('LYMISSIONSMAIN_11');
  return isEnough;
}

/** Sends a party on a mission, or says why it can't go. */
export function dispatch(mission: DispatchRecord, party: readonly Member[]): PendingRequest | undefined {
  if (!canAfford(mission)) return undefined;
  const flaw = flawOfParty(mission, party);
  if (!flaw)
    return gnet.request(RenWuProto.DISPATCH, { _id: mission._id, uniqueIds: party.map(({ uniqueId }) => uniqueId) });
  gui.tidTip(flaw);
}

/** The price of finishing a running mission now; nothing if that is free. */
export function speedUpPrice({ ts }: DispatchRecord): { id: number; num: number } | undefined {
  return gxls.getter.getDispatchSpeedUpSpend(ts, gmgr.get(EMgr.CHONG_ZHI).perks)[0];
}

/** Fills a rich-text format with an item's icon and a count. */
export const withPrice = (key: string, id: number, num: number): string => sprintf_g(key, iconNameOf(id), num);
