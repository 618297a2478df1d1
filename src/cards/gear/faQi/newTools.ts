import { EventContract } from '@/core/events/eventContract';
import { gd } from '@/game';
import { type BagChange, BagEvent } from '@/items/bag/bagData';
import { sequenceLayerMgr, SequenceLayerPriority } from '@/shell/popUps/sequenceLayerMgr';
import { faQiUnlockCost } from './faQiRules';
import { checkFaQiUnlock } from './tools';

/** Storage key for the ids of the tools that have been presented. */
const PRESENTED = 'presentedTools';

/** Presents a tool when the player first has enough of its parts to activate it. */
function presentNewTool({ changes }: BagChange): void {
  const known = gd.user.get<number[]>(PRESENTED, []);
  const id = changes.find(
    ({ id: gained = 0, num }) =>
      num > 0 && faQiUnlockCost(gained).length && !known.includes(gained) && checkFaQiUnlock(gained),
  )?.id;
  if (!id) return;
  gd.user.set(PRESENTED, [...known, id]);
  const priority = SequenceLayerPriority.DIALOG;
  sequenceLayerMgr.add({ layerName: 'lySMNewFaqi', priority, parm: { ext: { id, lv: 1 } } }, true);
}

new EventContract().on(BagEvent.BAG_CHANGE, presentNewTool);
