import { EFightType, EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import type { BuildingButtonRow } from '@/config/rows/world';
import { EStatusCode } from '@/core/constants/statusCode';
import { BuildingEventProto } from '@/world/buildings/buildingProto';
import { isButtonLocked, isExhausted, jumpRow, stagesOf, unlockCostOf } from '@/world/buildings/buildingRules';
import { buildingRow } from '@/world/worldRules';
import { EWorldNpcBtnType } from '@/world/worldTypes';
import type { FightRequest } from '../../battle/fight.system';
import { give, pay } from '../../server/goods';
import { parseRecord } from '../../server/json';
import { useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { type Refusal, refuse, system } from '../../server/system';
import { openAreas } from '../areas';
import { changeNpc, npcOf } from '../npcs.system';
import { startRun, teamOf } from './arrival';
import { buildingDataOf, dailyEntries, endRun, isBuildingOpen, notifyBuilding, progressOf, runOf } from './progress';
import { seatTestAccount } from './testAccount';

const stageOf = ({ view }: Player, id = 0): number => view.buildings.progress[id]?.stage ?? 0;

/** Starts a run, in place of any other of its kind. A run in this building simply goes on. */
function enter(player: Player, button: BuildingButtonRow): Refusal | undefined {
  const { id, type } = buildingRow(button.buildId)!;
  if (!runOf(player, id)) {
    if (isExhausted(npcOf(player, id))) return refuse(EStatusCode.WORLD_BUILDING_EVENT_ERROR);
    if (!teamOf(player, type).length) return refuse(EStatusCode.FORMATION_EMPTY);
    const refusal = type === EWorldBuildingType.DONG_TIAN ? useTries(player, dailyEntries(player, id)) : undefined;
    if (refusal) return refusal;
    const other = player.data.buildings.runs.find((run) => run.type === type);
    if (other) endRun(player, other);
    startRun(player, button);
  }
  notifyBuilding(player);
  return undefined;
}

/** The altar stage that a request names, if it is the open one. */
function openStage(player: Player, { id, btnId, ext }: FightRequest) {
  const altar = jumpRow(btnId);
  const stage = stageOf(player, id);
  const isNamed = altar?.type === EWorldNpcBtnType.FU_LING && altar.buildId === id && parseRecord(ext).max === stage;
  return isNamed ? stagesOf(altar)[stage - 1] : undefined;
}

export default system({
  start: () => ({ buildings: { runs: [], progress: {} } }),

  created(player) {
    if (player.view.rich) seatTestAccount(player);
  },

  dailyVisit(player) {
    // A player who stays online past midnight gets the caves' entries back.
    if (Object.keys(player.view.buildings.progress).length) notifyBuilding(player);
  },
  worldState: (player) => ({ building: buildingDataOf(player) }),

  battles: {
    [EFightType.FU_LING]: {
      meet(player, request) {
        const stage = openStage(player, request);
        return stage ? { enemy: stage.monsterTeam } : refuse(EStatusCode.DATA_CHANGE);
      },
      settle(player, { request, result }) {
        const stage = openStage(player, request);
        if (!stage || !result.win) return {};
        progressOf(player, request.id!).stage++;
        notifyBuilding(player, request.id);
        return { reward: stage.reward };
      },
    },
  },

  pointReaders: {
    fuLingMax: stageOf,
  },

  routes: {
    [BuildingEventProto.GET_BUILDING]: (player) => ({ building: buildingDataOf(player) }),

    [BuildingEventProto.SELECT_BUILDING_BTN](player, { btnId }) {
      const button = jumpRow(btnId);
      if (!button) return refuse(EStatusCode.INVALID_PARAM);
      const { buildId, type, para, btnPara } = button;
      if (!isBuildingOpen(player, buildId) || isButtonLocked(button, npcOf(player, buildId)))
        return refuse(EStatusCode.NOT_OPEN);
      if (type === EWorldNpcBtnType.BUILDING) return enter(player, button);
      if (type !== EWorldNpcBtnType.TRANSMISSION) return refuse(EStatusCode.INVALID_PARAM);
      const mayPass = player.view.userInfo.lv >= Number(para ?? 0) && openAreas(player, Number(btnPara));
      return mayPass ? undefined : refuse(EStatusCode.NOT_OPEN);
    },

    [BuildingEventProto.UNLOCK_NPC_BTN](player, { id, btnId }) {
      const button = jumpRow(btnId);
      if (!button || button.buildId !== id) return refuse(EStatusCode.INVALID_PARAM);
      if (!isBuildingOpen(player, id)) return refuse(EStatusCode.NOT_OPEN);
      const npc = npcOf(player, id);
      if (!isButtonLocked(button, npc)) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = pay(player, unlockCostOf(button).slice(0, 1));
      if (refusal) return refusal;
      changeNpc(player, id, { unlockBtns: [...npc.unlockBtns, button.id] });
      if (button.type === EWorldNpcBtnType.FU_LING) progressOf(player, id).stage = 1;
      return notifyBuilding(player, id);
    },

    [BuildingEventProto.SAO_DANG_DONG_TIAN](player, { buildingId = 0 }) {
      const best = player.view.buildings.progress[buildingId]?.bestRewards;
      if (!best?.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = useTries(player, dailyEntries(player, buildingId));
      if (refusal) return refusal;
      notifyBuilding(player, buildingId);
      const haul = best.map(({ id, num }): [number, number] => [id, num]);
      return { reward: give(player, haul).items };
    },
  },
});
