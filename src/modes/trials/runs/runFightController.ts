import { gui } from '@/game';
import type { Layers } from '@/ui';
import { FightController } from '@/battle/flow/controllers/fightController';
import type { FightData } from '@/battle/flow/fightData';
import type { FightParams, FightResult, PrepareData, RewardData } from '@/battle/flow/flowTypes';
import { buffTextOf } from '@/battle/screen/buffs/buffCard';
import type { FloorRow } from '../trialRows';
import type { RunRecord } from '../trialTypes';
import type { RunFloors } from './runFloors';

export type BuffOffer = Pick<Layers['lyBuffSelect'], 'tipTop' | 'autoTime' | 'canClose' | 'formationType'>;

/** Fights floor after floor with the same cards, offers buffs between them, and always ends on the victory layer. */
export abstract class RunFightController extends FightController {
  protected abstract readonly floors: RunFloors;
  protected abstract get run(): Partial<RunRecord> | undefined;
  protected abstract get offer(): BuffOffer;
  protected teamOf(floor: FloorRow): number {
    return floor.monsterTeam;
  }
  /** Whether the run goes on after this settled battle. */
  protected abstract continuesAfter(record: FightData): boolean;

  /** Starts the run's current floor, after the choice of a buff if one is on offer. */
  override prepare(): boolean {
    const { run } = this;
    const floor = run && this.floors.at(run.curFloor);
    if (!floor) {
      this.abandon();
      return false;
    }
    const request = (buff?: number) =>
      super.prepare({ id: floor.id, monsterTeam: this.teamOf(floor), ...(buff && { ext: JSON.stringify({ buff }) }) });
    const { optionalBuffs = [] } = run;
    if (!optionalBuffs.length) return request();

    gui.closeLayer('lyFormationMain');
    gui.openLayer('lyBuffSelect', {
      ...this.offer,
      type: this._fightType,
      buffs: optionalBuffs.map(buffTextOf),
      onSelect: (index) => {
        if (this.isOffered(floor, optionalBuffs)) return request(optionalBuffs[index]);
        gui.tidTip('TRIAL_NEW_RUN');
        this.prepare();
        return false;
      },
      onClose: () => this.abandon(),
    });
    return true;
  }

  /** A run that starts anew at midnight has other floors and buffs than the player is choosing for. */
  private isOffered(floor: FloorRow, buffs: readonly number[]): boolean {
    const { curFloor, optionalBuffs = [] } = this.run ?? {};
    return this.floors.at(curFloor) === floor && String(optionalBuffs) === String(buffs);
  }

  override re_prepare(): boolean {
    return false;
  }

  override onPrepare(data: PrepareData, request: FightParams): boolean {
    gui.closeLayer('lyBuffSelect');
    return super.onPrepare(data, request);
  }

  override onPrepareError(request: FightParams, rc?: number): void {
    gui.closeLayer('lyBuffSelect');
    super.onPrepareError(request, rc);
  }

  override result(record: FightData): void {
    if (this.continuesAfter(record)) this.prepare();
    else super.result(record);
  }

  protected override resultOf(record: FightData, data: RewardData): FightResult {
    return { ...super.resultOf(record, data), result: true };
  }

  /** Leaves the battle without a result layer. The run stays where it is. */
  protected abandon(): void {
    this._mgr.leave(this._fightType, this._mgr.getSubFightType(this._fightType));
  }
}
