import type { FightInfo } from '@/battle/sim/fightManager';
import type { FightData } from '../fightData';
import { fightDataMgr } from '../fightDataMgr';
import type { FightParams, FightRole, FightSides, FinishNotice, PrepareData } from '../flowTypes';
import { QuickFightController } from './quickFightController';

/** One battle of the chain. `data` has its seed and whatever else differs from the reply. */
export interface ChainBattle {
  data: PrepareData;
  sides: FightSides;
}

/** A battle of the chain that is over. */
export interface PlayedBattle {
  selfRole?: FightRole;
  targetRole?: FightRole;
  result: FightInfo;
}

/** Plays several battles out of one reply on the same screen. Their rewards are shown once, at the end. */
export abstract class ChainFightController extends QuickFightController {
  protected _played: PlayedBattle[] = [];

  /** The battle that follows these results. The chain ends when there is none. */
  protected abstract battleAfter(results: readonly FightInfo[], record: FightData): ChainBattle | undefined;

  override onPrepare(data: PrepareData, request: FightParams): boolean {
    const record = this.load(data, request);
    return !!record && this.start(record);
  }

  override finish(notice: FinishNotice): void {
    const record = fightDataMgr.getItem(notice.typeStr);
    const result = record?.getCurInfo();
    if (!record || !result || record.fightResult) return;
    this._played.push({ selfRole: record.getRoleInfo(0), targetRole: record.getRoleInfo(1), result });
    if (!this.playNext(record)) super.finish(notice);
  }

  /** Plays the whole chain again. */
  override replay(): void {
    const record = this._mgr.current;
    if (!record) return;
    record.fightResult = undefined;
    this.start(record);
  }

  private start(record: FightData): boolean {
    this._played = [];
    return this.playNext(record);
  }

  private playNext(record: FightData): boolean {
    const battle = this.battleAfter(
      this._played.map(({ result }) => result),
      record,
    );
    if (!battle) return false;
    record.setRspPrepare({ ...record.rspPrepareData, ...battle.data });
    this.install(record, battle.sides, this.isSkipped(record.req));
    return true;
  }
}
