import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FightData } from '../fightData';
import type { FightResult, RewardData } from '../flowTypes';
import { QuickFightController } from './quickFightController';

/** An attack on a boss that counts damage, and so always ends as a victory. Plunders and tower floors can be lost. */
export class BossFightController extends QuickFightController {
  protected override resultOf(record: FightData, data: RewardData): FightResult {
    const canBeLost = record.subFightType === EFightSubType.XKRQ_PVP || record.fightType === EFightType.YT;
    return { ...super.resultOf(record, data), result: record.isWin || !canBeLost };
  }
}
