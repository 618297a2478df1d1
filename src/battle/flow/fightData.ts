import { EXlsName, gd, gxls, type PendingRequest, type RewardItem } from '@/game';
import { battleTeam } from '@/battle/attributes/battleTeam';
import { type FightInfo, FightManager as Simulation } from '@/battle/sim/fightManager';
import { battleOptionsOf, type BattleRules } from '@/battle/sim/kinds/battleRules';
import { getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import type { EFightSubType } from '@/battle/sim/kinds/fightTypes';
import { EFightDetailType } from '@/battle/sim/terms/reportTerms';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { clone } from '@/core/data/objects';
import type {
  CardSummary,
  ECardSimpleType,
  FightBackground,
  FightParams,
  FightResult,
  FightRole,
  FightSide,
  FightSides,
  FightStatistics,
  FightType,
  PrepareData,
  RewardData,
} from './flowTypes';
import { type PlayedReports, takeReport, type WalkPosition } from './reportWalk';

/**
 * A battle on screen stays in NONE. A hung-up one goes through the other states in order. Resuming takes it from
 * RUNNING back to NONE, and the next battle of a background run from SHOWINGRESULT back to RUNNING.
 */
export enum EHangUpItemStatus {
  NONE = 0,
  RUNNING = 1,
  WAITSEND = 2,
  WAITRESULT = 3,
  WAITSHOW = 4,
  SHOWINGRESULT = 5,
}

const DEFAULT_TOP_SPEED = 2;
/** The `actionType` of a skill that is shown with its full performance. */
const SKILL_ACTION = 3;
/** Seconds that the background walk allows at speed 1. */
const Pace = { ATTACK: 1, SKILL: 6, FOLLOWER: 0.1 };

/** Everything about the battle of one key. Controllers are shared between keys, so they keep their state here. */
export class FightData {
  readonly typeStr: string;
  state = EHangUpItemStatus.NONE;
  isHangUp = false;
  /** Where a hung-up battle stands. Only a resumed battle has it while it is on screen. */
  operation: WalkPosition | undefined;

  req: FightParams = {};
  rspPrepareData: PrepareData = {};
  inStallOptions: readonly FightSide[] = [];
  fightCards: CardSummary[][] = [];
  /** The simulation, run to its end. A scripted battle has none. */
  fightLogic: Simulation | undefined;
  /** Mode data that is kept with the battle. */
  ext: unknown;

  rewardRequest: PendingRequest | undefined;
  /** Seconds since a hung-up battle sent its result; -1 before that. */
  waitResultSecond = -1;
  /** The reward reply, which a hung-up battle keeps until the player is free. */
  result: { rspData: RewardData; rc: number } = { rspData: {}, rc: -1 };
  /** The rewards of the run since its last result layer, summed by item. */
  runRewards: RewardItem[] = [];
  /** Set once the battle is settled. */
  fightResult: FightResult | undefined;
  /** True while the battle's result layer is open or loading. */
  isResultShown = false;

  private curSecond = 0;
  private limitScecond = 1;
  private _curSpeed = 0;

  constructor(
    readonly fightType: FightType,
    readonly subFightType: EFightSubType,
  ) {
    this.typeStr = getFightTypeKey(fightType, subFightType);
  }

  // --- The life cycle

  /** Hung up and not resumed. */
  get isInBackground(): boolean {
    return this.state !== EHangUpItemStatus.NONE;
  }

  /** Starts the next battle of this key clean. Only the run's rewards, and running in the background, carry over. */
  begin(request: FightParams): void {
    this.req = clone(request);
    this.operation = this.fightResult = this.rewardRequest = undefined;
    this.waitResultSecond = -1;
    this.isResultShown = false;
  }

  setRspPrepare(data: PrepareData): void {
    this.rspPrepareData = data;
  }

  /** Computes the whole battle. */
  simulate(sides: FightSides, rules: BattleRules): void {
    const teamOf = ({ cards, role, extEffects }: FightSide) => battleTeam(cards, role, extEffects);
    const logic = new Simulation(teamOf(sides[0]), teamOf(sides[1]), battleOptionsOf(rules));
    this.inStallOptions = sides;
    this.fightCards = [logic.self, logic.target].map(({ cards }) =>
      cards.map(({ id, cardId = 0, level = 1, star = 1, hp, shield, curHp, curMp, position }) => ({
        id,
        cardId,
        lv: level,
        star,
        position,
        hp,
        mp: logic.mpUse,
        shield,
        curHp,
        curMp,
      })),
    );
    logic.autoRun();
    this.fightLogic = logic;
  }

  setfightCards(side: number, cards: CardSummary[]): void {
    this.fightCards[side] = cards;
  }

  /** Lets the battle go on in the background from this position. */
  setHangupData(position: WalkPosition): void {
    this.isHangUp = true;
    this.state = EHangUpItemStatus.RUNNING;
    this.operation = { ...position };
    this.curSecond = 0;
    this.limitScecond = Pace.ATTACK / this.curSpeed;
  }

  resume(): void {
    this.state = EHangUpItemStatus.NONE;
  }

  awaitResult(): void {
    this.state = EHangUpItemStatus.WAITRESULT;
    this.waitResultSecond = 0;
  }

  keepResult(rspData: RewardData, rc: number): void {
    this.state = EHangUpItemStatus.WAITSHOW;
    this.result = { rspData: clone(rspData), rc };
  }

  showResult(): void {
    this.state = EHangUpItemStatus.SHOWINGRESULT;
  }

  /** Adds goods to the run's rewards and returns a copy of the sum. */
  addRewards(goods: readonly Partial<RewardItem>[] = []): RewardItem[] {
    for (const { id = 0, num = 0, _id } of goods) {
      const same = _id ? undefined : this.runRewards.find((each) => each.id === id && !each._id);
      if (same) same.num += num;
      else this.runRewards.push({ id, num, ...(_id && { _id }) });
    }
    return clone(this.runRewards);
  }

  /** Counts through the reports of a hung-up battle at about the pace of the playback. */
  update(dt: number): void {
    const { operation: at } = this;
    if (this.state !== EHangUpItemStatus.RUNNING || !at) return;
    this.curSecond += dt;
    if (this.curSecond < this.limitScecond) return;
    this.curSecond = 0;

    const reports = this.getReports() ?? [];
    const step = takeReport(reports, at);
    if (!step) {
      this.state = EHangUpItemStatus.WAITSEND;
      return;
    }
    const next = reports[at.round]?.[at.subRound];
    if (!next) this.limitScecond = Pace.ATTACK / this.curSpeed;
    else if (next.type === EFightDetailType.ATTACK) {
      const isSkill = gxls.getter.parseSkillBase(next.id)?.actionType === SKILL_ACTION;
      this.limitScecond = (isSkill ? Pace.SKILL : Pace.ATTACK) / this.curSpeed + step.followers.length * Pace.FOLLOWER;
    }
  }

  // --- Queries; side 0 is the player's and side 1 the enemy's

  /** The playback speed when it was first read. */
  get curSpeed(): number {
    return (this._curSpeed ||= Math.min(
      gd.user.get(LOCALSTORAGE_KEYS.SPEED_IDX, 0) + 1,
      this.row?.speed || DEFAULT_TOP_SPEED,
    ));
  }

  get isBoss(): boolean {
    const id = Number([this.req.monsterTeam].flat()[0]);
    return gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, id)?.isBoss === 1;
  }

  get isWin(): boolean {
    return this.getCurInfo()?.win ?? false;
  }

  getCurInfo(): FightInfo | undefined {
    return this.fightLogic?.getCurInfo();
  }

  getStatistics(): FightStatistics | undefined {
    const info = this.getCurInfo();
    if (!info) return undefined;
    return {
      type: this.fightType,
      selfShow: { role: this.getRoleInfo(0), cards: info.self, roleAttackInfo: info.selfRole },
      targetShow: { role: this.getRoleInfo(1), cards: info.target, roleAttackInfo: info.targetRole },
      isWin: info.win,
    };
  }

  getReports(): PlayedReports | undefined {
    return this.fightLogic?.getReports();
  }

  getRoleInfo(side: number): FightRole | undefined {
    return this.inStallOptions[side]?.role;
  }

  getCardsInfo(side: number): CardSummary[] {
    return this.fightCards[side] ?? [];
  }

  getSimple(side: number): ECardSimpleType | undefined {
    return this.inStallOptions[side]?.simple;
  }

  getCampEffectIds(side: number): number[] {
    return gxls.getter.getCampEffectIds(this.inStallOptions[side]?.cards ?? []);
  }

  getBg(): FightBackground | undefined {
    const enemy = this.inStallOptions[1];
    return enemy && (enemy.bg ?? { bg: this.row?.bg, bgSpine: this.row?.bgSpine });
  }

  private get row() {
    return gxls.getter.getByIdAndName(EXlsName.GLOBAL_BATTLE_OVER, this.subFightType);
  }
}
