/*
 * Supplies sample opening parameters for the layers of this folder, keyed by layer name. Building
 * ids come from the config tables, while event and effect ids come from the runs that
 * buildingEventMgr holds, so those samples need a run in progress. Entries that look something up
 * are functions, which delays the lookup until they are called.
 */
import { EResourceId, EXlsName, gutil_char } from '@/game';
import { EFightType, EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { findXlsItemByParams } from '@/config/lookups/tableRows';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { EWorldNpcBtnType } from '../worldTypes';
import { buildingEventMgr } from './buildingEventMgr';
import { findButton, rootButtonOf } from './buildingRules';

const { MAINLINE, WU_TA, DONG_TIAN, TRANSMISSION } = EWorldBuildingType;

/** The test account is in the middle of a run in the first building of each kind. */
const first = (type: EWorldBuildingType) => findXlsItemByParams(EXlsName.WORLD_BUILDING, { type })!.id;
/**
 * The assertion hides a missing run: reading a field of the result then throws.
 */
const runIn = (type: EWorldBuildingType) => buildingEventMgr.getRunOfKind(type)!;
/**
 * An encounter is addressed by its building and the event that the run stands on, so the run must
 * be of the same kind as the building.
 */
const encounterIn = (type: EWorldBuildingType) => ({ buildingId: first(type), eventId: runIn(type).curEventId });

export default {
  lyBuildingDetails: () => ({ npcId: first(WU_TA) }),
  lyTransmissionDetails: () => ({ npcId: first(TRANSMISSION) }),
  lyBuildingSpendTips: { buildLockSpend: [[EResourceId.XIAN_YU, 100]], cb: () => undefined },
  lyBuildingAlert: () => ({ content: gutil_char('LYBUILDINGDETAILS_8') }),
  lyBuildingEventMain: () => ({ buildingId: first(MAINLINE) }),
  lyBuildingEventMap: () => ({ id: first(WU_TA) }),
  lyBuildingEventTask: () => ({ buildingId: first(WU_TA) }),
  lyBuildingEventBag: () => ({ id: first(MAINLINE) }),
  lyBuildingEventDebuff: () => ({ id: first(DONG_TIAN) }),
  // Needs a main-line run that holds at least one buff, since the first one is announced.
  lyBuildingEventGetDebuff: () => ({ id: runIn(MAINLINE).buffIds[0]! }),
  lyBuildingEventRevive: () => ({ buildingId: first(DONG_TIAN), type: EFightType.DONG_TIAN }),
  lyBuildingEventOver: () => ({
    id: first(WU_TA),
    type: 1,
    reward: [
      [EResourceId.XIAN_SHI, 9000],
      [EResourceId.XIAN_YU, 50],
    ],
  }),
  // Starts at the building's root button and searches its children depth first for the altar's
  // button, whose id the layer takes.
  lyFLJTMain: () => ({ btnId: findButton(rootButtonOf(first(WU_TA)), EWorldNpcBtnType.FU_LING)!.id }),
  lyDYMain: () => encounterIn(DONG_TIAN),
  lyWJFanPaiEvent: () => encounterIn(WU_TA),
} satisfies LayerExamples;
