import type { FightData } from '../fightData';
import type { FightResult, RewardData } from '../flowTypes';
import { FightController } from './fightController';

/** The fight against the event's boss. Its damage is the score, so it always ends as a victory. */
export class ShenYingXianShiFightController extends FightController {
  protected override resultOf(record: FightData, data: RewardData): FightResult {
    return { ...super.resultOf(record, data), result: true };
  }
}
