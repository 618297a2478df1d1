import { gnet, gui, type PendingRequest } from '@/game';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FightData } from '../fightData';
import { fightDataMgr } from '../fightDataMgr';
import type { FightParams, FightSide, FinishNotice } from '../flowTypes';
import { FightController } from './fightController';

/** A one-step battle: the rewards come with the seed, and nothing is sent after the playback. */
export class QuickFightController extends FightController {
  override readonly isQuick: boolean = true;
  /** The side as it was before the request. The pushes that precede the reply already contain the outcome. */
  private _ownSide: FightSide | undefined;

  override finish(notice: FinishNotice): void {
    const record = fightDataMgr.getItem(notice.typeStr);
    if (record && !record.fightResult) this.onFinish(record.rspPrepareData, notice);
  }

  /** The server may have settled a battle whose reply was lost. */
  override onPrepareError(request: FightParams, rc?: number): void {
    super.onPrepareError(request, rc);
    if (rc === undefined) gui.tidTip('LYFIGHT_RESULT_LOST');
  }

  protected override send(request: FightParams): PendingRequest {
    this._ownSide = super._parseSelf(request);
    return this.request(request);
  }

  /** A mode with a route of its own overrides this. */
  protected request(request: FightParams): PendingRequest {
    return gnet.request(FightProto.DATA_RESULT, request);
  }

  protected override _parseSelf(): FightSide | undefined {
    return this._ownSide;
  }

  protected override isSkipped({ skipFight }: FightParams): boolean {
    return !!skipFight;
  }

  protected override isTipsOnly({ fightType, req }: FightData): boolean {
    return this.isSkipped(req) && (fightType === EFightType.LI_LIAN || fightType === EFightType.SYMY_EVENT);
  }
}
