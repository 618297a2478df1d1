// The buildings' entries in the tables of the world map and of the battle flow.
import { EMgr, gmgr, gui } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import type { FightParams } from '@/battle/flow/flowTypes';
import { EFightType, EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { eventScreens, placeScreens } from '../worldHooks';
import { buildingRow } from '../worldRules';
import { BUILDING_NPC_TYPE, EWorldEventBaseType } from '../worldTypes';
import { fightTypeOf, jumpRow, stagesOf } from './buildingRules';

/**
 * Looked up at each call, because the manager's module imports this one and so creates the manager
 * only after this code has run.
 */
const buildings = () => gmgr.get(EMgr.BUILDING_EVENT);

for (const type of BUILDING_NPC_TYPE) {
  placeScreens[type] = (npcId) => {
    const isGate = buildingRow(npcId)?.type === EWorldBuildingType.TRANSMISSION;
    gui.openLayer(isGate ? 'lyTransmissionDetails' : 'lyBuildingDetails', { npcId });
  };
}

eventScreens[EWorldEventBaseType.FAN_PAI] = ({ id }) => gui.openLayer('lyWJFanPaiEvent', { eventId: id });

// The list is passed as a function, so each read gets the cards of the current run.
for (const kind of [EWorldBuildingType.DONG_TIAN, EWorldBuildingType.WU_TA, EWorldBuildingType.MAINLINE])
  addBattleMode(fightTypeOf(kind), { cardHpMpList: () => buildings().getCardHpMpList(kind) });

/** The request for the open stage of an altar; nothing while it is closed and once all stages are cleared. */
export function altarBattle(btnId: number | undefined): FightParams | undefined {
  const altar = jumpRow(btnId);
  if (!altar) return undefined;
  const max = buildings().countPointNum(altar.buildId);
  // With `max` 3 this is `stages[2]`. For 0 the index is -1, and past the end there is no entry
  // either, so both give undefined.
  const stage = stagesOf(altar)[max - 1];
  return stage && { id: altar.buildId, btnId, monsterTeam: stage.monsterTeam, ext: JSON.stringify({ max }) };
}

// The controller is loaded only when needed. `nextBattle` asks `altarBattle` again and so follows
// the progress held by then. In `scoreOf`, `ext` is the building id set by the controller; a count
// of 4 gives a score of 3.
addBattleMode(EFightType.FU_LING, {
  controller: async () => (await import('./altar/fuLingFightController')).FuLingFightController,
  nextBattle({ req }) {
    const next = altarBattle(req.btnId);
    if (!next) gui.tidTip('LYFLJTMAIN_5');
    return next;
  },
  scoreOf: ({ ext }) => buildings().countPointNum(Number(ext)) - 1,
});
