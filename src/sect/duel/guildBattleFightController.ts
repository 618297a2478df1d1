import type { FightData } from '@/battle/flow/fightData';
import type { FightParams, FightResult, RewardData } from '@/battle/flow/flowTypes';
import { QuickFightController } from '@/battle/flow/controllers/quickFightController';
import { activityNormal } from '@/activities/normal/activityNormal';
import { parseJsonRecord } from '@/core/data/json';
import type { PendingRequest } from '@/game';
import { guildFightMgr } from './guildFightMgr';
import { type DuelOutcome, GuildFightEvent } from './guildFightProto';

declare module '@/battle/flow/flowTypes' {
  interface FightResult {
    /** The score of the player's run before a duel. */
    preScore?: number;
  }
}

/** A duel with a member of the matched sect. Its outcome counts when the player comes back from it. */
export class GuildBattleFightController extends QuickFightController {
  private _preScore = 0;
  private _ext: unknown;

  protected override send(request: FightParams): PendingRequest {
    this._preScore = activityNormal.battle?.jf ?? 0;
    this._ext = undefined;
    return super.send(request);
  }

  protected override resultOf(record: FightData, data: RewardData): FightResult {
    this._ext = data.ext;
    return { ...super.resultOf(record, data), preScore: this._preScore };
  }

  override close(): void {
    const outcome = parseJsonRecord<DuelOutcome>(this._ext as string | undefined);
    this._ext = undefined;
    guildFightMgr.isClickPass = false;
    if (outcome.jf !== undefined) this.conclude(outcome);
    super.close();
  }

  private conclude(outcome: DuelOutcome): void {
    const { enemies = [], getScore } = outcome;
    guildFightMgr.matchEnemies = enemies;
    if (getScore && activityNormal.battle) activityNormal.battle.jf = getScore;
    this.emit(GuildFightEvent.REFRESH_BATTLE_FIGHT);
    if (!enemies.length) this.emit(GuildFightEvent.FIGHT_FINSH_TIP, { over: true, data: outcome });
  }
}
