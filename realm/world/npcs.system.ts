import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { WanJieProto } from '@/world/worldProto';
import { buildingRow, isSameCell, newNpcRecord, npcRow, placeOf, placeOfNpc } from '@/world/worldRules';
import { DYNAMIC_NPC_TYPE, EWorldNpcUnlockType, type NpcRecord } from '@/world/worldTypes';
import { creditCultivation } from '../growth/cultivation.system';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { isReached } from '../server/points';
import { refuse, system } from '../server/system';
import { explore } from '../social/tasks/exploration.system';
import { isNpcInReach } from './areas';

declare module '../server/system' {
  interface PlayerRecord {
    /** The changes to each world NPC, by its id. */
    worldNpcs: Record<number, Partial<NpcRecord>>;
  }
}

function isUnlockedByRow(player: Player, id: number): boolean {
  const row = npcRow(id);
  if (row?.unlockType === EWorldNpcUnlockType.POINT) return isReached(player, row.point ?? 0, row.para ?? 0);
  return !!row && !row.unlockType;
}

export function npcOf(player: Player, id: number): NpcRecord {
  const saved = { ...newNpcRecord(id), ...player.view.worldNpcs[id] };
  return { ...saved, isUnlock: saved.isUnlock || isUnlockedByRow(player, id) };
}

/** The records of all NPCs that are part of a map. */
export const npcsOf = (player: Player): NpcRecord[] =>
  getConfigByFilter(EXlsName.WORLD_NPC, ({ type }) => !DYNAMIC_NPC_TYPE.includes(type)).map(({ id }) =>
    npcOf(player, id),
  );

/** Saves a change to an NPC's record and notifies the client. */
export function changeNpc(player: Player, id: number, change: Partial<NpcRecord>): void {
  // A spring's bonus doesn't apply to the time before its unlocking.
  if (npcRow(id)?.worldAddition) creditCultivation(player);
  player.data.worldNpcs[id] = { ...player.view.worldNpcs[id], ...change };
  player.notify({ world: { npc: [npcOf(player, id)] } });
}

export default system({
  start: () => ({ worldNpcs: {} }),

  pointReaders: {
    npcId: (player, id = 0) => Number(npcOf(player, id).isUnlock),
    npcExplore: (player, id = 0) => npcOf(player, id).explore,
    npcPass: (player, id = 0) => Number(npcOf(player, id).isPass),
  },

  bonusReaders: {
    npc: (player) =>
      getConfigByFilter(EXlsName.WORLD_NPC, ({ worldAddition }) => !!worldAddition).map(({ id }) => npcOf(player, id)),
  },

  routes: {
    [WanJieProto.GET_UNLOCK_REWARD](player, { buildingId = 0 }) {
      const goods = buildingRow(buildingId)?.unlockReward;
      if (!goods) return refuse(EStatusCode.INVALID_PARAM);
      const { isUnlock, isReceived } = npcOf(player, buildingId);
      if (!isUnlock || !isNpcInReach(player, buildingId)) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (isReceived) return refuse(EStatusCode.ALREADY_RECEIVED);
      changeNpc(player, buildingId, { isReceived: true });

      // Claiming it counts as the visit that an exploration task asks for.
      const place = placeOfNpc(buildingId);
      const found = explore(
        player,
        ({ worldId, position }) => worldId === place?.worldId && isSameCell(placeOf(position), place),
      );
      return { reward: [...give(player, goods).items, ...found] };
    },
  },
});
