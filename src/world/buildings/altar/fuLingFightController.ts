import { FightController } from '@/battle/flow/controllers/fightController';
import type { FightData } from '@/battle/flow/fightData';
import type { FightResult, RewardData } from '@/battle/flow/flowTypes';

/** A stage of an altar. Its result names the building, so that the victory panel can show the stage. */
export class FuLingFightController extends FightController {
  protected override resultOf(record: FightData, data: RewardData): FightResult {
    return { ...super.resultOf(record, data), ext: record.req.id };
  }
}
