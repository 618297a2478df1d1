import { EMgr, gd, gmgr, gnet, gui, IManager, type PendingRequest } from '@/game';
import { FightEvent, FightProto, getFightTypeByHangUpKey, getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import { type EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { EHangUpItemStatus, FightData } from './fightData';
import type { FightType, RewardData } from './flowTypes';
import { playback } from './playback';

declare module '@/core/registry' {
  interface Managers {
    fightData: FightDataManager;
  }
}

const { NONE, RUNNING, WAITSEND, WAITRESULT, WAITSHOW, SHOWINGRESULT } = EHangUpItemStatus;

/** Seconds between two passes over the hung-up battles. */
const PASS_INTERVAL = 0.3;
/** Seconds after which an unanswered result is sent again. */
const RESEND_AFTER = 10;

/** These runs offer a buff between two floors. */
const isChoosingBuff = ({ fightType }: FightData) =>
  (fightType === EFightType.XIN_MO || fightType === EFightType.BU_ZHOU_SHAN) && gui.checkLayer<string>('lyBuffSelect');

/** Keeps one record for each battle key, and brings hung-up battles to their end in the background. */
export class FightDataManager extends IManager {
  private readonly _list = new Map<string, FightData>();
  private curSecond = 0;

  constructor() {
    super(EMgr.FIGHT_DATA);
  }

  getItem(key: string | undefined): FightData | undefined {
    return this._list.get(key ?? '');
  }

  /** Creates the record of a key, replacing an older one. */
  pushItem(key: string): FightData {
    const { fightType, subFightType } = getFightTypeByHangUpKey(key);
    const record = new FightData(fightType, subFightType);
    this._list.set(key, record);
    return record;
  }

  removeItem(key: string): void {
    const record = this._list.get(key);
    this._list.delete(key);
    if (record?.isHangUp) this.announce(record, false);
  }

  clearHangUpData(): void {
    this._list.clear();
  }

  getHangupKeys(): string[] {
    return [...this._list.values()].filter(({ isHangUp }) => isHangUp).map(({ typeStr }) => typeStr);
  }

  hasWaitResult(): boolean {
    return [...this._list.values()].some(({ state, rewardRequest }) => state === WAITRESULT || rewardRequest?.isOpen);
  }

  /** Hangs the shown battle up, or with `isOn` false drops the record. */
  setHangUpState(type: FightType, subType: EFightSubType, isOn: boolean): void {
    const record = this.getItem(getFightTypeKey(type, subType));
    const { director } = playback;
    if (!record) return;
    if (isOn) {
      // Hanging up a battle that has sent its result would send it a second time.
      if (director?.playingKey !== record.typeStr || record.rewardRequest) return;
      record.setHangupData({ round: director.roundIdx, subRound: director.roundSubIdx });
      gmgr.get(EMgr.FIGHT).close();
    } else {
      this.removeItem(record.typeStr);
    }
    this.announce(record, isOn);
  }

  /** True if one of the battles is hung up. One that is still running comes back on screen. */
  checkHangUpFight(keys: string | readonly string[], showTips = false): boolean {
    const record = [keys]
      .flat()
      .map((key) => this.getItem(key))
      .find((each) => each?.isInBackground);
    if (!record) return false;
    const isResumed = record.state === RUNNING && this.playHangUp(record.typeStr);
    if (!isResumed && showTips) gui.tidTip('LYFIGHTSUCCESSBUZHOUSHAN_3');
    gui.loading(false);
    if (gui.getLoadingCount() || !isResumed) gui.loading({ ts: isResumed ? 5 : 1 });
    return true;
  }

  playHangUp(key: string): boolean {
    const record = this.getItem(key);
    const controller = record && gmgr.get(EMgr.FIGHT).controller[record.fightType];
    if (!controller || record.state !== RUNNING) return false;
    record.resume();
    controller.installHold(key);
    this.emit(FightEvent.FIGHT_BEGIN, key);
    return true;
  }

  /** The run goes on as an ordinary battle on screen. */
  bringToFront(record: FightData): void {
    record.resume();
    record.isHangUp = false;
    this.announce(record, false);
  }

  /** Reports the outcome of a two-step battle, always with the seed of that very battle. */
  sendResult(record: FightData, force?: boolean): PendingRequest {
    const { fightType, subFightType, typeStr, rspPrepareData } = record;
    const outcome = { seed: rspPrepareData.seeds, info: JSON.stringify(record.getCurInfo()), typeStr };
    const request = record.isInBackground ? { ...outcome, fightType, subFightType } : { ...outcome, force };
    record.rewardRequest = gnet.request(FightProto.RESULT, request, true);
    return record.rewardRequest;
  }

  addHangUpFinishTypes(key: string, data: RewardData, rc: number): void {
    this.getItem(key)?.keepResult(data, rc);
  }

  update(dt: number): void {
    if (!this._list.size) return;
    this.curSecond += dt;
    if (this.curSecond >= PASS_INTERVAL) {
      this.curSecond = 0;
      if (!this.isLocked) this.processOpt();
    }
    for (const record of this._list.values()) record.update(dt);
  }

  /** Background battles neither send nor open anything while the player is busy with the guide or another battle. */
  private get isLocked(): boolean {
    return !!gd.val('isGuiding') || gmgr.get(EMgr.FIGHT).isEngaged;
  }

  /** At most one record acts in a pass. */
  private processOpt(): void {
    for (const record of this._list.values()) {
      const { state, isHangUp, typeStr } = record;
      if (!isHangUp || isChoosingBuff(record)) continue;
      if (state === WAITSEND) return this.hangUpFinishHanlder(record);
      if (state === WAITSHOW) return this.hangUpOnFinish(record);
      // A link has closed the battle or its result from outside.
      if (state === NONE || state === SHOWINGRESULT) return this.removeItem(typeStr);
      if (state !== WAITRESULT) continue;
      if (record.waitResultSecond > RESEND_AFTER) return this.hangUpFinishHanlder(record);
      record.waitResultSecond += PASS_INTERVAL;
    }
  }

  private hangUpFinishHanlder(record: FightData): void {
    record.awaitResult();
    this.sendResult(record);
  }

  private hangUpOnFinish(record: FightData): void {
    record.showResult();
    gmgr.get(EMgr.FIGHT).settle(record, record.result.rspData, record.result.rc);
  }

  private announce({ fightType, subFightType }: FightData, is: boolean): void {
    this.emit(FightEvent.HANG_UP, { fightType, subFightType, is });
  }
}

export const fightDataMgr = new FightDataManager();
