import { gui } from '@/game';
import type { BattleRules } from '@/battle/sim/kinds/battleRules';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EventContract } from '@/core/events/eventContract';
import type { FightData } from '../fightData';
import { fightDataMgr } from '../fightDataMgr';
import type { FightManager } from '../fightMgr';
import type { FightParams, FightSides, FightType, FinishNotice, PrepareData, RewardData } from '../flowTypes';
import { type Playback, playback } from '../playback';

/** The round limit of battles that the client sets up by itself. */
const LOCAL_ROUNDS = 15;

/** Carries the battles of one type from the request to the result layer. The defaults suit a battle without a server. */
export abstract class IFightController extends EventContract {
  /** The rewards are granted already, so the player can't escape. */
  readonly isQuick: boolean = false;

  constructor(
    protected readonly _mgr: FightManager,
    protected readonly _fightType: FightType,
  ) {
    super();
  }

  /** Runs the controller's checks and asks for the battle. */
  do(params: FightParams): void {
    this.onPrepare({}, params);
  }

  /** Sends the request. True if it went out. */
  prepare(_params: FightParams): boolean {
    return false;
  }

  /** Sends the stored request of a battle key again. */
  re_prepare(_key: string): boolean {
    return false;
  }

  /** Builds both sides and installs the battle. False if that is impossible. */
  abstract onPrepare(data: PrepareData, request: FightParams): boolean;

  /** The request was refused with `rc`, or lost. */
  onPrepareError(_request: FightParams, _rc?: number): void {}

  /** The playback has ended. */
  abstract finish(notice: FinishNotice): void;

  /** The rewards are known. */
  onFinish(_data: RewardData, _notice: FinishNotice): void {}

  /** Opens the record's result layer. */
  result(record: FightData): void {
    const { fightResult } = record;
    if (!fightResult) return;
    record.runRewards = [];
    record.isResultShown = true;
    gui.openLayer(fightResult.result === false ? 'lyFightFailure' : 'lyFightSuccess', fightResult);
  }

  /** The shown battle is being closed. */
  close(): void {}

  replay(): void {
    this.director.replay();
  }

  /** Puts a hung-up battle back on the director. */
  installHold(_key: string): void {}

  /** True if the controller has asked the player about escaping itself. */
  escapeAlert(): boolean {
    return false;
  }

  /** The mode's buffs in the shown battle. */
  getExtEffects(): number[] {
    return this._mgr.current?.inStallOptions[0]?.extEffects ?? [];
  }

  /** The manager loads the director before it creates a controller. */
  protected get director(): Playback {
    return playback.director!;
  }

  protected mount(record: FightData): void {
    this.director.clear();
    this.director.install(record);
  }

  /** Simulates and shows a battle that no prepare request belongs to. */
  protected playLocal(sides: FightSides, rules: BattleRules): true {
    const record = fightDataMgr.pushItem(this._mgr.getFightKey(this._fightType));
    record.simulate(sides, { ...rules, round: rules.round || LOCAL_ROUNDS });
    this.mount(record);
    this.emit(FightEvent.FIGHT_BEGIN);
    return true;
  }

  protected leave(): void {
    this._mgr.leave(this._fightType, this._mgr.current?.subFightType);
  }
}
