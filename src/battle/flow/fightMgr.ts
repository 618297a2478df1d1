import { EMgr, EXlsName, gnet, gui, gxls, IManager, type PendingRequest, showRewardsByLY, type Success } from '@/game';
import { FightEvent, FightProto, getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import { EFightSubType, EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { clone } from '@/core/data/objects';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { reportError } from '@/engine/report';
import { InputHandler, InputLevel } from '@/ui/frame/input/inputHandler';
import { maskBattle, unmaskBattle } from './battleMask';
import { battleModeOf } from './battleModes';
import type { IFightController } from './controllers/iFightController';
import { EHangUpItemStatus, type FightData } from './fightData';
import { fightDataMgr } from './fightDataMgr';
import { FightAlert, type FightParams, type FightType, type FinishNotice } from './flowTypes';
import type { FightResult, PrepareData, RewardData } from './flowTypes';
import * as ownSide from './ownSide';
import { loadDirector, playback } from './playback';

declare module '@/core/registry' {
  interface Managers {
    fight: FightManager;
  }
}

const RESULT_LAYERS = ['lyFightSuccess', 'lyFightFailure'] as const;
/** Dialogs about the battle's combatants, which end with it. */
const BATTLE_PANELS: readonly string[] = ['lyFormationEffect', 'lyBuffList'];
/** Seconds after which the preparing flag clears by itself. */
const PREPARE_TIMEOUT = 60;
const BEFORE_SCREENS = -1;

/** Where every mode starts, continues, retries, replays and ends its battles. */
export class FightManager extends IManager {
  /** The controllers that have been loaded so far. */
  readonly controller: { [Type in FightType]?: IFightController } = {};
  private _isPreparing = false;
  private _isLoading = false;
  private curSecond = 0;
  private _teamRequest: PendingRequest<typeof FightProto.MONSTER_TEAM> | undefined;

  readonly getFormationType = ownSide.getFormationType;
  readonly getFormationExt = ownSide.getFormationExt;
  readonly getFormationCardOpts = ownSide.getFormationCardOpts;
  readonly getFormationOnCardOpts = ownSide.getFormationOnCardOpts;
  readonly getSelfRole = ownSide.getSelfRole;
  readonly parseSelfCards = ownSide.parseSelfCards;

  constructor() {
    super(EMgr.FIGHT);
    this.onLoginData(this.open);
    this.onproto([FightProto.DATA, FightProto.DATA_RESULT], this.onPrepared);
    this.onproto(FightProto.RESULT, ({ rc, data = {}, body }) => this.onRewarded(body ?? {}, data, rc));
    this.onSuccess(FightProto.GET_FRECORD_PARAM, this.onStoredBattle);
    this.onSuccess(FightProto.GET_FIGHT_RECORD, (reply) => this.emit(FightEvent.GET_FIGHT_RECORD, reply));
    this.onSuccess(FightProto.GETFIGHTRECORDBYID, (reply) => this.emit(FightEvent.GETFIGHTRECORDBYID, reply));
    this.onSuccess(FightProto.MONSTER_TEAM, ({ data: { monsterTeam }, body, rc }) =>
      this.emit(FightEvent.MONSTER_TEAM, { monsterTeam, body, rc }),
    );
    this.on(FightEvent.FIGHT_BEGIN, this.onBegin, BEFORE_SCREENS);
    this.on(FightEvent.FIGHT_FINISH, this.onFinish, BEFORE_SCREENS);
    this.on(FightEvent.TEST_RE_FIGHT, this.restartTest, BEFORE_SCREENS);
  }

  /** Runs at each login. Battles survive a reconnection. */
  open(isNew: boolean): void {
    if (!isNew) return;
    this._isPreparing = false;
    playback.director?.clear();
    fightDataMgr.clearHangUpData();
  }

  // --- State

  /** The code of a battle's controller is being fetched. */
  get isLoading(): boolean {
    return this._isLoading;
  }

  /** A battle has been asked for and has not begun yet. */
  get isPreparing(): boolean {
    return this._isPreparing || this._isLoading;
  }
  set isPreparing(value: boolean) {
    this._isPreparing = value;
    this.curSecond = 0;
  }

  get fighting(): boolean {
    return playback.director?.isPlaying ?? false;
  }

  get fightingKey(): string {
    return playback.director?.playingKey ?? '';
  }

  /** The record of the battle that is shown. */
  get current(): FightData | undefined {
    return fightDataMgr.getItem(this.fightingKey);
  }

  get hasFightLayer(): boolean {
    return gui.checkLayer('lyFight') || this.hasResultLayer;
  }

  get hasResultLayer(): boolean {
    return RESULT_LAYERS.some((name) => gui.checkLayer(name));
  }

  /** From the tap that starts a battle until its result has closed. Nothing opens by itself in that time. */
  get isEngaged(): boolean {
    return this.fighting || this.isPreparing || this.hasFightLayer;
  }

  get isQuick(): boolean {
    return this.currentController?.isQuick ?? false;
  }

  get isTest(): boolean {
    return this.current?.fightType === EFightTypeExt.TEST;
  }

  /** A battle that was skipped as a whole or ended in the background has no screen to replay on. */
  get canReplay(): boolean {
    return this.fighting && !!playback.director?.isFinish && gui.checkLayer('lyFight');
  }

  private get currentController(): IFightController | undefined {
    return this.current && this.controller[this.current.fightType];
  }

  getSubFightType(type: FightType, params: FightParams = {}): EFightSubType {
    const own = battleModeOf(type).subTypeOf?.(params);
    return own ?? gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, type)?.subtype ?? EFightSubType.NONE;
  }

  getFightKey(type: FightType, params?: FightParams): string {
    return getFightTypeKey(type, this.getSubFightType(type, params));
  }

  isHangUpState(type: FightType, subType: EFightSubType): boolean {
    return fightDataMgr.getItem(getFightTypeKey(type, subType))?.isHangUp ?? false;
  }

  setHangUpState(type: FightType, subType: EFightSubType, isOn: boolean): void {
    fightDataMgr.setHangUpState(type, subType, isOn);
  }

  update(dt: number): void {
    if (this._isPreparing && (this.curSecond += dt) >= PREPARE_TIMEOUT) this.isPreparing = false;
    fightDataMgr.update(dt);
    // A result layer that failed to load must not leave the player on a finished battle.
    const { current } = this;
    if (current?.isResultShown && !this.hasResultLayer) this.leave(current.fightType, current.subFightType);
  }

  // --- Starting

  /** Starts a battle. `cb` runs once the controller has the parameters, whether or not it sent a request. */
  fight(type: FightType, params: FightParams = {}, cb?: () => void): void {
    this.whenLoaded(type, (controller) => {
      if (this.hasFightLayer) return RESULT_LAYERS.forEach((name) => gui.topLayer(name));
      if (!ownSide.checkVailTryOutCard(type) || fightDataMgr.hasWaitResult()) return;
      const key = this.getFightKey(type, params);
      if (fightDataMgr.checkHangUpFight(key, true)) return;
      // A new run inherits nothing from a battle that was left without its result.
      this.close();
      fightDataMgr.removeItem(key);
      controller?.do(params);
      cb?.();
    });
  }

  /** Requests the next battle of a run, without the guards of `fight`. */
  _fight(type: FightType, params: FightParams, force = false): boolean {
    if (this.fighting && !force) {
      gui.tidTip('LYLLCLIMBINGTOWER_6');
      return false;
    }
    return ownSide.checkVailTryOutCard(type) && !!this.controller[type]?.prepare({ ...params, type });
  }

  /** Continues a run with its next floor or stage. True if that was requested. */
  keepFight(type: FightType, subType: EFightSubType): boolean {
    const record = fightDataMgr.getItem(getFightTypeKey(type, subType));
    const params = record && battleModeOf(type).nextBattle?.(record);
    return !!params && this._fight(type, params, true);
  }

  /** Tries a lost battle again. */
  reFight(type: FightType, subType: EFightSubType): void {
    if (ownSide.checkVailTryOutCard(type)) this.controller[type]?.re_prepare(getFightTypeKey(type, subType));
    else this.setHangUpState(type, subType, false);
  }

  /** Plays a battle that the server has stored. A task counts that, so the request is no query. */
  playRecord(id: string): void {
    this.whenLoaded(EFightTypeExt.RECORD, () => {
      if (!this.hasFightLayer) gnet.send(FightProto.GET_FRECORD_PARAM, { id });
    });
  }

  /** Asks for a monster team as it is fitted to the player; the answer is the event MONSTER_TEAM. */
  requestMonsterTeam(fightType: FightType, team: number | readonly number[], ext?: unknown): void {
    // Each answer starts a battle.
    if (this._teamRequest?.isOpen) return;
    this._teamRequest = gnet.query(FightProto.MONSTER_TEAM, { monsterTeam: [team].flat()[0], ext, fightType });
  }

  /** Calls `use` at once if the director and the type's controller are loaded, and otherwise when they are. */
  private whenLoaded(type: FightType, use: (controller?: IFightController) => void): void {
    const { controller: load } = battleModeOf(type);
    if (!load || this.controller[type]) return use(this.controller[type]);
    if (this._isLoading) return;
    this._isLoading = true;
    maskBattle();
    Promise.all([load(), loadDirector()]).then(
      ([Controller]) => {
        this._isLoading = false;
        unmaskBattle();
        use((this.controller[type] = new Controller(this, type)));
      },
      (error: unknown) => {
        this._isLoading = false;
        unmaskBattle();
        reportError(`loading battle type ${type}`, error);
        gui.tidTip('LYFIGHT_LOAD_FAILED');
        this.emit(FightEvent.PREPARE_ERROR, { type });
      },
    );
  }

  // --- The battle that is shown

  close(isEscape = false): void {
    if (!this.fighting) return;
    const record = this.current;
    this.currentController?.close();
    playback.director?.clear();
    gui.closeLayer('lyFight');
    gui.closeAlert(FightAlert.ESCAPE);
    game.timeScale = 1;
    if (!record) return;
    const result = !isEscape && record.isWin;
    this.emit(FightEvent.FIGHT_CLOSE, { type: record.fightType, result, body: clone(record.req), isEscape });
  }

  /** Ends a battle for good: closes it if it is shown, and drops its record. */
  leave(type: FightType, subType: EFightSubType = EFightSubType.NONE): void {
    const key = getFightTypeKey(type, subType);
    if (this.fightingKey === key) this.close();
    if (subType) this.setHangUpState(type, subType, false);
    else fightDataMgr.removeItem(key);
  }

  /** A result layer has closed. That ends its battle, unless the next one has taken over the record. */
  endResult(result: FightResult): void {
    const { fightType, subFightType = EFightSubType.NONE } = result;
    const record = fightDataMgr.getItem(getFightTypeKey(fightType, subFightType));
    if (!record || record.fightResult) this.leave(fightType, subFightType);
  }

  /** Lets the controller show the result of the shown battle, or go on with its run. */
  showResult(type: FightType): void {
    if (this.current?.fightType === type) this.currentController?.result(this.current);
  }

  replay(): void {
    const { current } = this;
    if (!current || this.isPreparing || !this.canReplay) return;
    current.isResultShown = false;
    this.currentController?.replay();
  }

  getExtEffects(): number[] {
    return this.currentController?.getExtEffects() ?? [];
  }

  /** True if the controller has asked the player itself. */
  escapeAlert(): boolean {
    return this.currentController?.escapeAlert() ?? false;
  }

  // --- Replies and events

  /** Handles the reply to a prepare request. A mode with a route of its own passes its replies here. */
  onPrepared({ rc, data = {}, body = {} }: { rc: number; data?: PrepareData; body?: FightParams }): void {
    // The player has been told that this battle doesn't begin. If it has one step only, it counts all the same.
    if (!this._isPreparing) return rc ? undefined : showRewardsByLY(data.reward);
    this.isPreparing = false;
    const type: FightType = body.type ?? EFightTypeExt.NONE;
    const controller = this.controller[type];
    if (rc || !controller) return this.failPrepare(body, rc);

    const key = this.getFightKey(type, body);
    const record = fightDataMgr.getItem(key) ?? fightDataMgr.pushItem(key);
    // A hung-up run stays in the background, unless the player is looking at its battle or its result.
    if (record.isHangUp && (!record.isInBackground || this.hasResultLayer)) fightDataMgr.bringToFront(record);
    record.begin(body);
    if (!controller.onPrepare(data, body)) this.failPrepare(body);
  }

  /** `rc` is undefined when the request or its reply was lost, or the reply was unusable. */
  failPrepare(request: FightParams, rc?: number): void {
    this.isPreparing = false;
    // Another opponent may have come under the finger, whom the second click of a double click must not challenge.
    input.cover();
    const type: FightType = request.type ?? EFightTypeExt.NONE;
    this.controller[type]?.onPrepareError(request, rc);
    this.emit(FightEvent.PREPARE_ERROR, { type });
  }

  private onRewarded({ typeStr, seed }: { typeStr?: string; seed?: number }, data: RewardData, rc: number): void {
    const record = fightDataMgr.getItem(typeStr);
    // A result that was sent twice is answered twice, perhaps when the run's next battle has begun.
    if (!record || record.rspPrepareData.seeds !== seed) return;
    gui.closeAlert(FightAlert.HANG_UP);
    gui.closeAlert(FightAlert.ESCAPE);
    if (record.state === EHangUpItemStatus.WAITRESULT) fightDataMgr.addHangUpFinishTypes(record.typeStr, data, rc);
    else if (record.rewardRequest && !record.isInBackground && !record.fightResult) this.settle(record, data, rc);
  }

  /** Acts on the reward reply: at once for a battle on screen, and when the player is free for a hung-up one. */
  settle(record: FightData, data: RewardData, rc: number): void {
    const { fightType: type, subFightType, typeStr, isWin: result, req: body } = record;
    if (rc) {
      this.leave(type, subFightType);
      return this.emit(FightEvent.FIGHT_RESULT, { type, result, body, rc });
    }
    this.controller[type]?.onFinish(data, { typeStr });
    const reward = (data.reward ?? []).map(({ id = 0, num = 0, ...rest }) => ({ id, num, ...rest }));
    this.emit(FightEvent.FIGHT_RESULT, { type, reward, result, body, rc });
  }

  private onStoredBattle(reply: Success<typeof FightProto.GET_FRECORD_PARAM>): void {
    if (this.hasFightLayer) return;
    this.controller[EFightTypeExt.RECORD]?.onPrepare(reply.data.record ?? {}, {});
    this.emit(FightEvent.GET_FRECORD_PARAM, reply);
  }

  private onBegin(resumedKey: string | undefined): void {
    this.closeResult();
    if (gui.checkLayer('lyFight')) return this.emit(FightEvent.FIGHT_START);
    gui.openLayer('lyFight', undefined, () => {
      gui.closeLayer('lyFormationMain');
      if (resumedKey) gui.loading(false);
    });
  }

  private onFinish(notice: FinishNotice): void {
    const record = this.current;
    if (record?.typeStr !== notice.typeStr) return;
    this.closePanels();
    gui.closeAlert(FightAlert.ESCAPE);
    if (playback.director?.isReplay && record.fightResult) this.showResult(record.fightType);
    else this.currentController?.finish(notice);
  }

  private restartTest(): void {
    this.whenLoaded(EFightTypeExt.TEST, (controller) => controller?.onPrepare({}, {}));
  }

  /** The player can open one again while the result is on its way, so the result and the battle screen call this, too. */
  closePanels(): void {
    for (const name of BATTLE_PANELS) gui.closeLayer(name);
  }

  closeResult(): void {
    for (const name of RESULT_LAYERS) gui.closeLayer(name);
  }
}

export const fightMgr = new FightManager();

InputHandler.instance.bind(InputLevel.SCUPDATE, 'KeyF', () => fightMgr.fight(EFightTypeExt.TEST));
