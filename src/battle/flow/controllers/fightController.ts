import { gd, gnet, gui, gutil_char, type PendingRequest, showRewardsByTips } from '@/game';
import type { BattleRules } from '@/battle/sim/kinds/battleRules';
import { FightEvent, FightProto } from '@/battle/sim/kinds/fightProto';
import { checkFormation } from '@/cards/formation/checkFormation';
import { GuidingFightKey } from '@/shell/guide/guideTypes';
import { maskBattle, unmaskBattle } from '../battleMask';
import { monsterSide, sideOfText } from '../enemySide';
import type { FightData } from '../fightData';
import { fightDataMgr } from '../fightDataMgr';
import { ECardSimpleType, type FightParams, type FightResult, type FightSide, type FightSides } from '../flowTypes';
import type { FinishNotice, PrepareData, RewardData } from '../flowTypes';
import { IFightController } from './iFightController';

const REPORT_ATTEMPTS = 3;

/** The decoded reply has the shape of the rules, with every field optional. */
export const rulesOf = ({ seeds = 0, isPvp, round, duel }: PrepareData): BattleRules =>
  ({ seeds, isPvp, round, duel }) as BattleRules;

/**
 * The flow of a battle that the server prepares: request, install, playback, reward request, result layer. A mode
 * overrides the steps in which it differs, usually `resultOf` and `goOn`.
 */
export class FightController extends IFightController {
  override do(params: FightParams): void {
    if (this._check(params)) this.prepare(params);
  }

  override prepare(params: FightParams): boolean {
    if (this._mgr.isPreparing) return false;
    const request = { type: this._fightType, ...params };
    const pending = this.send(request);
    // The manager handles every reply, so only a loss is left to report.
    this._mgr.isPreparing = true;
    const isShown = !fightDataMgr.getItem(this._mgr.getFightKey(this._fightType, request))?.isInBackground;
    if (isShown) maskBattle();
    const unmask = () => isShown && unmaskBattle();
    pending.onEnd(unmask, (rc) => {
      unmask();
      if (rc === undefined) this._mgr.failPrepare(request);
    });
    return pending.isOpen;
  }

  override re_prepare(key: string): boolean {
    const record = fightDataMgr.getItem(key);
    return !!record && this.prepare(record.req);
  }

  override onPrepare(data: PrepareData, request: FightParams): boolean {
    const record = this.load(data, request);
    const own = this._parseSelf(request);
    const { monsterHpMpList = request.monsterHpMpList } = data;
    const enemy = this._parseEnemy({ ...request, monsterHpMpList }, data.target);
    if (!record || !own || !enemy) return false;
    // The side with more power acts first, so the server's figure counts.
    const role = { ...own.role, ce: data.ce ?? own.role.ce };
    this.install(record, [{ ...own, role, extEffects: data.extEffects }, enemy], this.isSkipped(request));
    return true;
  }

  /** A run that can't go on ends with what it has gained. */
  override onPrepareError(request: FightParams, _rc?: number): void {
    const record = fightDataMgr.getItem(this._mgr.getFightKey(this._fightType, request));
    if (!record || this._mgr.hasResultLayer) return;
    if (record.fightResult) super.result(record);
    else if (record === this._mgr.current) this.leave();
  }

  override finish({ typeStr, force }: FinishNotice): void {
    const record = fightDataMgr.getItem(typeStr);
    if (record && !record.rewardRequest) this.report(record, force);
  }

  override onFinish(data: RewardData, { typeStr }: FinishNotice): void {
    const record = fightDataMgr.getItem(typeStr);
    if (!record) return;
    record.fightResult = this.resultOf(record, data);
    if (!this.goOn(record)) this.result(record);
  }

  override result(record: FightData): void {
    if (!record.fightResult?.result || !this.isTipsOnly(record)) return super.result(record);
    showRewardsByTips(record.fightResult.reward);
    this._mgr.leave(record.fightType, record.subFightType);
  }

  override installHold(key: string): void {
    const record = fightDataMgr.getItem(key);
    if (record) this.mount(record);
  }

  // --- Steps that a mode overrides

  /** False if the battle may not be asked for; the player has then been told why. */
  protected _check(params: FightParams): boolean {
    return checkFormation(this._fightType, this._mgr.getFormationType(this._fightType, params));
  }

  protected send(request: FightParams): PendingRequest {
    return gnet.request(FightProto.DATA, request, true);
  }

  protected _parseSelf(request: FightParams): FightSide | undefined {
    const { cards } = this._mgr.parseSelfCards(this._fightType, request);
    return cards.length ? { role: this._mgr.getSelfRole(), cards, simple: ECardSimpleType.CARD } : undefined;
  }

  /** The side that the server sent, or else the monster team of the request. */
  protected _parseEnemy(request: FightParams, target?: string): FightSide | undefined {
    return target ? sideOfText(target) : this._parseMonsterEnemy(request);
  }

  protected _parseMonsterEnemy({ monsterTeam, monsterHpMpList }: FightParams): FightSide | undefined {
    return monsterSide(monsterTeam, monsterHpMpList);
  }

  /** Whether the battle goes to its result without being shown. */
  protected isSkipped(request: FightParams): boolean {
    return !!request.isJump;
  }

  /** Whether a victory shows its rewards as tips in place of the victory layer. */
  protected isTipsOnly(_record: FightData): boolean {
    return false;
  }

  /** `reward` is the sum of the run so far. */
  protected resultOf(record: FightData, { reward, ext }: RewardData): FightResult {
    const { fightType, subFightType, isWin, req } = record;
    return { fightType, subFightType, reward: record.addRewards(reward), result: isWin || !!req.isAlwayWin, ext };
  }

  /** A chain starts its next battle here and returns true; the result layer then stays closed. */
  protected goOn(_record: FightData): boolean {
    return false;
  }

  // --- Services

  /** Stores the reply on the record of the request and returns that record. */
  protected load(data: PrepareData, request: FightParams): FightData | undefined {
    const record = fightDataMgr.getItem(this._mgr.getFightKey(this._fightType, request));
    record?.setRspPrepare(data);
    return record;
  }

  /** Simulates the battle and shows it. The next battle of a hung-up run stays in the background. */
  protected install(record: FightData, sides: FightSides, isJump = false): void {
    record.simulate(sides, rulesOf(record.rspPrepareData));
    if (record.isInBackground) return record.setHangupData({ round: 0, subRound: 0 });

    this.mount(record);
    if (isJump) {
      this._mgr.closeResult();
      gui.closeLayer('lyFormationMain');
      return this.finish({ force: true, typeStr: record.typeStr });
    }
    const guideId = gd.val('isGuiding') && gd.val<number>(GuidingFightKey);
    if (typeof guideId === 'number' && guideId) this.director.unshiftFightReports([{ type: 'guide', id: guideId }]);
    this.emit(FightEvent.FIGHT_BEGIN);
  }

  /** Sends the outcome, and again if no reply comes. The server pays once and repeats its answer. */
  private report(record: FightData, force: boolean | undefined, attempt = 1): void {
    const pending = fightDataMgr.sendResult(record, force);
    pending.onEnd(
      () => {},
      (rc) => {
        const isAwaited = record === this._mgr.current && record.rewardRequest === pending && !record.fightResult;
        if (rc !== undefined || !isAwaited) return;
        if (attempt < REPORT_ATTEMPTS) return this.report(record, force, attempt + 1);
        gui.alert({ content: gutil_char('LYFIGHT_RESULT_LOST'), ok: {} });
        this.leave();
      },
    );
  }

  /** Whether a card of the formation has hit points left. */
  protected hasLivingCard(params?: FightParams): boolean {
    return this._mgr.parseSelfCards(this._fightType, params).cards.length > 0;
  }
}
