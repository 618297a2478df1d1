import { EMgr, gmgr, gui, gutil_char, gxls, PRIORITY } from '@/game';
import { QuickFightController } from '@/battle/flow/controllers/quickFightController';
import type { FightData } from '@/battle/flow/fightData';
import {
  FightAlert,
  type FightParams,
  type FightResult,
  type FinishNotice,
  type RewardData,
} from '@/battle/flow/flowTypes';
import { parseJsonRecord } from '@/core/data/json';
import '../../jmAccessor';

declare module '@/battle/flow/flowTypes' {
  interface FightResult {
    /** In the sect war: the enemy groups wiped out, and the protection gained for them. */
    rount?: number;
    huFaZhi?: number;
  }
}

/** What the realm adds to a battle of the war. */
interface WarReply {
  /** The part of a beast's hit points that was taken, from 0 to 1. */
  rate?: number;
  /** The battle wipes out the enemy group. */
  isAllDead?: boolean;
  /** The place has been taken, so that nobody is left to fight. */
  isTaken?: boolean;
}

/**
 * The attack of a group in the sect war: one request for each battle, until nobody of the group lives or the player
 * withdraws. The cards keep their hit points.
 */
export class QuickFightWarController extends QuickFightController {
  /** The rewards are small, and the player may withdraw at any time. */
  override readonly isQuick: boolean = false;
  private _force = false;
  private _rount = 0;
  private _rate = 0;

  override do(params: FightParams): void {
    this._force = false;
    this._rount = 0;
    this._rate = 0;
    this.tellRounds();
    super.do(params);
  }

  override finish(notice: FinishNotice): void {
    this._force ||= !!notice.force;
    gmgr.get(EMgr.ZM_WAR)?.fixCardHpMpList();
    super.finish(notice);
  }

  /** Asks whether to withdraw. The battle is then cut short, and what the group has gained counts. */
  override escapeAlert(): boolean {
    const ok = { text: gutil_char('LYFIGHT_5'), cb: () => this.withdraw() };
    gui.alert(
      { content: gutil_char('sameless_135'), enableClose: true, ok, cancel: {} },
      PRIORITY.ALERT,
      FightAlert.ESCAPE,
    );
    return true;
  }

  private withdraw(): void {
    if (this.director.isFinish) return gui.tidTip('LYFIGHT_6');
    this._force = true;
    this.director.over(true);
  }

  protected override resultOf(record: FightData, data: RewardData): FightResult {
    const { rate = 0, isAllDead, isTaken } = (data.ext ?? {}) as WarReply;
    this._rate += 100 * rate;
    if (isTaken) {
      this._force = true;
      gui.tidTip('ZMWAR_TAKEN');
    }
    if (isAllDead) {
      this._rount += 1;
      this.tellRounds();
    }
    const { fightType, subFightType, isWin, req } = record;
    return {
      fightType,
      subFightType,
      rount: this._rount,
      result: isWin || this._rount > 0,
      huFaZhi: this._rount * gxls.getter.getJmConfig().protectNum2,
      ext: { ...parseJsonRecord(req.ext), monsterCurRate: this._rate ? `${this._rate.toFixed(2)}%` : '' },
    };
  }

  protected override goOn({ req }: FightData): boolean {
    return !this._force && this.hasLivingCard(req) && this.prepare(req);
  }

  private tellRounds(): void {
    const war = gmgr.get(EMgr.ZM_WAR);
    if (war) war.fighWinRound = this._rount;
  }
}
