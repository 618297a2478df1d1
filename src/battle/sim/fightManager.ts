import type { DrawFunction } from '@/core/math/random';
import { bubbling } from '@/core/data/bubbling';
import { type Actor, Card, Role } from './actors/actor';
import type { AttackOpts } from './actors/attributes';
import { createSkill } from './effects/createSkill';
import type { BaseEffect } from './effects/effect';
import { GlobalManager } from './globalManager';
import { seed } from './random';
import { ReportManager } from './report';
import type { BattleOptions, TeamRecord } from './terms/battleInput';
import { EPositionType } from './terms/buffTerms';
import { ETriggerType } from './terms/effectTerms';
import { EFightDetailType, type ReportRecord } from './terms/reportTerms';

export enum EFightStatus {
  RUNNING = 0,
  WIN = 1,
  FAIL = 2,
}

const DEFAULT_ROUNDS = 20;
const MOST_CARDS = EPositionType.SIX;

/** A unit's state at the end of a battle. A role has no card or star. */
export interface UnitInfo {
  id: number;
  cardId?: number;
  position: number;
  star?: number;
  maxHp: number;
  hp: number;
  mp: number;
  shield: number;
  def: number;
  harm: number;
  treat: number;
}

/** The battle result that is sent to the server to claim the reward. */
export interface FightInfo {
  win: boolean;
  self: UnitInfo[];
  target: UnitInfo[];
  selfRole?: Partial<UnitInfo>;
  targetRole?: Partial<UnitInfo>;
  selfHarm: number;
  targetHarm: number;
  rounds: number;
}

interface Side {
  cards: Card[];
  role?: Role;
}

/**
 * Simulates a whole battle synchronously. Client and server must get the same result from the same input, so don't
 * change the order of actors, effects, random draws or roundings.
 */
export class FightManager {
  readonly maxRound: number;
  readonly mpUse: number;
  readonly self: Side;
  readonly target: Side;
  curRound = 0;
  private readonly _rng: DrawFunction;
  private readonly _reportManager = new ReportManager();
  private readonly _globalManager: GlobalManager;
  private readonly _isFirst: boolean;
  private readonly _sortedCards: Card[];
  private readonly _sortedRoles: Role[];
  private _fightStatus = EFightStatus.RUNNING;
  private _hasTriggerDuel = false;

  constructor(
    selfTeam: TeamRecord,
    targetTeam: TeamRecord,
    readonly opts: BattleOptions,
  ) {
    this._rng = seed(opts.seed);
    this.maxRound = opts.round || DEFAULT_ROUNDS;
    this.mpUse = opts.mpUse;
    this._isFirst = (selfTeam.role?.ce ?? 0) >= (targetTeam.role?.ce ?? 0);
    this._globalManager = new GlobalManager(opts.isPvp ?? false);
    [this.self, this.target] = this._initCards(selfTeam, targetTeam);
    this._sortedRoles = this._inOrder(this.self.role, this.target.role);
    this._sortedCards = this._sortCards();
    this._setUp(selfTeam, targetTeam);
  }

  get isFinished(): boolean {
    return this._fightStatus !== EFightStatus.RUNNING;
  }

  getReports(): ReportRecord[][] {
    return this._reportManager.getReports();
  }

  /** Plays the battle to its end; at least one round. Running out of rounds is a defeat. */
  autoRun(): void {
    do {
      this.curRound += 1;
      this._round(this.curRound);
    } while (!this.isFinished && this.curRound < this.maxRound);
  }

  getCurInfo(): FightInfo {
    const { self, target, _globalManager: total } = this;
    return {
      win: this._fightStatus === EFightStatus.WIN,
      self: self.cards.map(unitInfo),
      target: target.cards.map(unitInfo),
      selfRole: self.role && roleInfo(self.role),
      targetRole: target.role && roleInfo(target.role),
      selfHarm: total.selfTotalHarm,
      targetHarm: total.targetTotalHarm,
      rounds: this.curRound,
    };
  }

  /** Effect ids follow the order of building: own cards, other cards, own role, other role. */
  private _initCards(selfTeam: TeamRecord, targetTeam: TeamRecord): [Side, Side] {
    const attackOpts = (isSelf: boolean): AttackOpts => ({
      ...this.opts,
      reportManager: this._reportManager,
      globalManager: this._globalManager,
      rng: this._rng,
      isSelf,
    });
    // Cards see both teams in input order; roles see them in position order.
    const [selfOpts, targetOpts] = [attackOpts(true), attackOpts(false)];
    const selfCards: Card[] = [];
    const targetCards: Card[] = [];
    for (const record of selfTeam.cards) selfCards.push(new Card(record, selfCards, targetCards, selfOpts));
    for (const record of targetTeam.cards) targetCards.push(new Card(record, targetCards, selfCards, targetOpts));
    const self: Side = { cards: bubbling([...selfCards], { position: 1 }) };
    const target: Side = { cards: bubbling([...targetCards], { position: 1 }) };
    if (selfTeam.role) self.role = new Role(selfTeam.role, self.cards, target.cards, selfOpts);
    if (targetTeam.role) target.role = new Role(targetTeam.role, target.cards, self.cards, targetOpts);
    return [self, target];
  }

  /** The sides alternate, card by card. Empty formation slots are skipped. */
  private _sortCards(): Card[] {
    const sorted: Card[] = [];
    for (let rank = 0; rank < MOST_CARDS; rank++) {
      sorted.push(...this._inOrder(this.self.cards[rank], this.target.cards[rank]));
    }
    return sorted;
  }

  private _inOrder<T>(self: T | undefined, target: T | undefined): T[] {
    return (this._isFirst ? [self, target] : [target, self]).filter((unit) => unit !== undefined);
  }

  /** If a pre-battle effect changes maximum hit points, each card keeps its hit-point percentage. */
  private _setUp(selfTeam: TeamRecord, targetTeam: TeamRecord): void {
    const shares = this._sortedCards.map((card) => card.hpPercent);
    this._initPassiveSkill(this.self, selfTeam);
    this._initPassiveSkill(this.target, targetTeam);
    this._runEffects(ETriggerType.INITIALIZATION);
    this._sortedCards.forEach((card, i) => {
      if (card.isAlive) card.curHp = Math.ceil(card.hp * shares[i]!);
    });
  }

  private _initPassiveSkill({ role, cards }: Side, { campEffects = [] }: TeamRecord): void {
    const owner: Actor | undefined = role ?? cards[0];
    if (owner) for (const config of campEffects) createSkill(owner, config).run();
  }

  private _round(round: number): void {
    this._reportManager.initRoundReport();
    this._roundStart(round);
    this._checkAlive();
    if (this.isFinished) return;
    this._doEvent(this._sortedCards);
    if (this.isFinished) return;
    for (const card of this._sortedCards) card.decrRoundCount();
    this._runEffects(ETriggerType.ROUND_END);
    this._runEffects(round % 2 === 0 ? ETriggerType.DUAL_END : ETriggerType.SINGULAR_END);
    this._checkAlive();
  }

  private _roundStart(round: number): void {
    if (round === 1) this._runEffects(ETriggerType.START);
    for (const role of this._sortedRoles) role.roundSkill(round);
    this._doDuel(round);
    this._runEffects(ETriggerType.ROUND_START);
    this._runEffects(ETriggerType.ROUND_X, round);
    this._runEffects(round % 2 === 0 ? ETriggerType.DUAL_START : ETriggerType.SINGULAR_START);
  }

  private _doDuel(round: number): void {
    const { duel } = this.opts;
    if (!duel || duel.round > round) return;
    if (!this._hasTriggerDuel && this._sortedCards[0]) {
      this._reportManager.addReport(this._sortedCards[0], EFightDetailType.DUEL);
      this._hasTriggerDuel = true;
    }
    for (const card of this._sortedCards) {
      if (card.isAlive) for (const { key, value, isPercent } of duel.ext) card.setTemp(key, value, isPercent);
    }
  }

  /** Runs the cards' skills and then their buffs that match a round event. */
  private _runEffects(trigger: ETriggerType, param = 0): void {
    const reached: BaseEffect[] = [];
    const collect = (effects: readonly BaseEffect[]) => {
      for (const effect of effects) {
        if (param > 0 ? effect.triggerParam === param : effect.triggerType === trigger) reached.push(effect);
      }
    };
    for (const card of this._sortedCards) collect(param > 0 ? card.skills : card.skillsOf(trigger));
    for (const card of this._sortedCards) collect(card.buffs);
    this._doEvent(reached);
  }

  /** Runs each entry, then lets thresholds react to a card's turn, until a side is gone. */
  private _doEvent(entries: readonly { run(): void }[]): void {
    for (const entry of entries) {
      entry.run();
      if (entry instanceof Card) entry.checkHp();
      this._checkAlive();
      if (this.isFinished) return;
    }
  }

  /** Re-evaluated each time, because a revival can reopen a battle. If both sides are dead, the battle is won. */
  private _checkAlive(): void {
    if (!isStanding(this.target)) this._fightStatus = EFightStatus.WIN;
    else this._fightStatus = isStanding(this.self) ? EFightStatus.RUNNING : EFightStatus.FAIL;
  }
}

function isStanding({ cards }: Side): boolean {
  for (const card of cards) if (card.isAlive) return true;
  return false;
}

/** Hit points and rage that the role's record lacks are absent from the summary too. */
function roleInfo(role: Role): Partial<UnitInfo> {
  const info: Partial<UnitInfo> = unitInfo(role);
  if (role.givenAttr.hp === undefined) info.maxHp = info.hp = undefined;
  if (role.givenAttr.mp === undefined) info.mp = undefined;
  return info;
}

/** Hit points are scaled back to the unit's own maximum, without what the battle added. */
function unitInfo(unit: Actor): UnitInfo {
  const { id, cardId, position, star, originHp, curHp, hp, curMp, shield, fightInfo } = unit;
  return {
    id,
    cardId,
    position,
    star,
    maxHp: originHp,
    hp: curHp > 0 ? Math.ceil((curHp / hp) * originHp) : curHp,
    mp: curMp,
    shield,
    ...fightInfo,
  };
}
