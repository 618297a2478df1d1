import { gxls } from '@/game';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FightData } from '../fightData';
import { resolveTeam } from '../enemySide';
import type { FightResult, FightSides, RewardData } from '../flowTypes';
import { QuickFightController } from './quickFightController';

/** An attack on a boss that counts damage, and so always ends as a victory. Plunders and tower floors can be lost. */
export class BossFightController extends QuickFightController {
  protected override resultOf(record: FightData, data: RewardData): FightResult {
    const canBeLost = record.subFightType === EFightSubType.XKRQ_PVP || record.fightType === EFightType.YT;
    return { ...super.resultOf(record, data), result: record.isWin || !canBeLost };
  }

  /** A sect's beast that others have wounded keeps its full hit points on the record. */
  protected override install(record: FightData, sides: FightSides, isJump?: boolean): void {
    const isWounded = typeof sides[1].cards[0]?.opts.curHp === 'number';
    const team = resolveTeam(record.req.monsterTeam);
    if (record.fightType === EFightType.JM_DC && isWounded && team)
      record.ext = { maxHp: gxls.getter.getMonsterTeamHp(team) };
    super.install(record, sides, isJump);
  }
}
