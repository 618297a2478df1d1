/*
 * Looks up an NPC's type and gathers the texts, unlock state and task that its view shows. NPCs of
 * the dynamic types count as unlocked without asking `wanJieMgr`.
 */
import { wanJieMgr } from '../wanJieMgr';
import { npcRow, npcText } from '../worldRules';
import { type Cell, DYNAMIC_NPC_TYPE, type EWorldNpcType, type NpcTaskInfo } from '../worldTypes';

/** The data that a thing's view is drawn from. */
export interface NpcViewData<Status> {
  name: string;
  name2: string;
  isUnlock: boolean;
  task: NpcTaskInfo | undefined;
  pos: Cell;
  /** The model's locked and unlocked state. */
  status: Status;
}

export const thingParser = {
  // A missing row gives -1, which `WThingManager` takes as a reason to build nothing.
  parseNpcType: (npcId: number): EWorldNpcType | -1 => npcRow(npcId)?.type || -1,

  parseNpcInfo<Status>(npcId: number, pos: Cell, status: Status): NpcViewData<Status> {
    const type = npcRow(npcId)?.type;
    return {
      name: npcText(npcId),
      name2: npcText(npcId, 'source3'),
      isUnlock: (!!type && DYNAMIC_NPC_TYPE.includes(type)) || wanJieMgr.isNpcUnlock(npcId),
      task: wanJieMgr.getNpcTaskInfo(npcId, pos),
      pos,
      status,
    };
  },
};
