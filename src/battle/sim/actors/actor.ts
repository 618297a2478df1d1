import { createSkill } from '../effects/createSkill';
import type { Effect } from '../effects/effect';
import type { AttrMap } from '../terms/attrName';
import type { CardRecord, EffectConfig, RoleRecord } from '../terms/battleInput';
import { EEffectType } from '../terms/effectTerms';
import { EFightDetailType } from '../terms/reportTerms';
import { Action } from './action';
import type { AttackOpts } from './attributes';

interface ActorRecord {
  id: number;
  cardId?: number;
  lv?: number;
  star?: number;
  camp?: number;
  career?: number;
  baseAttr: AttrMap;
  skillConfigs: EffectConfig[];
  opts: { position: number; curHp?: number; curMp?: number };
}

/** A whole number from an amount; a magnitude below 1 is a share of `unit`. */
const wholeChange = (amount: number, unit: number) => Math.floor(Math.abs(amount) >= 1 ? amount : amount * unit);

const isAlive = (card: Card) => card.isAlive;
const isDead = (card: Card) => !card.isAlive;

/** A unit in battle, with its position, teams, last attacker and healer, and its changes of hit points and rage. */
export abstract class Actor extends Action {
  abstract readonly isRole: boolean;
  override readonly cardId: number | undefined;
  readonly level: number | undefined;
  readonly star: number | undefined;
  readonly camp: number | undefined;
  readonly career: number | undefined;
  readonly position: number;
  /** Damage taken, damage done and healing done, all before shields and limits. */
  readonly fightInfo = { def: 0, harm: 0, treat: 0 };
  private _enmity: Actor | undefined;
  private _friendly: Actor | undefined;
  private _lastAttack: Actor | undefined;

  constructor(
    record: ActorRecord,
    /** The own side's cards, then the other side's, in the order in which this unit sees them. */
    readonly self: Card[],
    readonly target: Card[],
    attackOpts: AttackOpts,
  ) {
    super(record.id, record.baseAttr, attackOpts);
    this.cardId = record.cardId;
    this.level = record.lv;
    this.star = record.star;
    this.camp = record.camp;
    this.career = record.career;
    const { position, curHp, curMp } = record.opts;
    this.position = position;
    this.curHp = curHp ?? this.hp;
    this.curMp = curMp !== undefined && curMp >= 0 ? curMp : this.mp;
    for (const config of record.skillConfigs) this.addSkill(createSkill(this, config));
  }

  get aliveSelf(): Card[] {
    return this.self.filter(isAlive);
  }

  get diedSelf(): Card[] {
    return this.self.filter(isDead);
  }

  get aliveTarget(): Card[] {
    return this.target.filter(isAlive);
  }

  get diedTarget(): Card[] {
    return this.target.filter(isDead);
  }

  /** The last actor that attacked this unit, including dodged attacks. */
  get enmity(): Actor | undefined {
    return this._enmity;
  }

  /** The last other actor that healed this unit. */
  get friendly(): Actor | undefined {
    return this._friendly;
  }

  /** The last actor that this unit attacked, including dodged attacks. */
  get lastAttack(): Actor | undefined {
    return this._lastAttack;
  }

  setEnmity(actor: Actor): void {
    if (!actor.isRole) this._enmity = actor;
  }

  setFriendly(actor: Actor): void {
    if (!actor.isRole) this._friendly = actor;
  }

  setLastAttack(actor: Actor): void {
    if (!actor.isRole) this._lastAttack = actor;
  }

  getRng(): number {
    return this.attackOpts.rng();
  }

  /** Rolls against a probability. A certain outcome consumes no random number. */
  checkRng(chance: number): boolean {
    if (chance >= 1) return true;
    if (chance <= 0) return false;
    return chance > this.getRng();
  }

  /** Changes hit points. The effect that causes it writes the report. */
  addHp(source: Effect, amount: number): void {
    const dealer = source.actor;
    let change = wholeChange(amount, this.hp);
    if (change < 0) {
      this.fightInfo.def -= change;
      dealer.fightInfo.harm -= change;
      this.globalManager.addTotalHarm(-change, dealer.isSelf);
      change = this.decrValueByBuff(source, change);
    } else {
      dealer.fightInfo.treat += change;
      if (dealer !== this) this.setFriendly(dealer);
    }
    this.curHp += change;
    if (this.curHp < 0 && this.hasEffect(EEffectType.UNBENDING)) this.curHp = 1;
    if (this.curHp > this.hp) this.curHp = this.hp;
  }

  /** Changes rage and reports it under the effect that causes it. */
  addMp(source: Effect, amount: number, performance = false): void {
    if (this.isRole || this.hasEffect(EEffectType.NON_MP)) return;
    const change = wholeChange(amount, this.mp);
    this.curMp = Math.max(this.curMp + change, 0);
    const entry = { id: this.id, isSelf: this.isSelf, value: change, performance, extType: [] };
    source.addFightReport(EFightDetailType.MP, [entry], source.uniqueId);
  }

  /** Checks the hit-point thresholds of all living allies: each one's own, then the side's. */
  checkHp(source?: Effect): void {
    for (const ally of this.aliveSelf) ally.onHpChange(source);
    const share = this.calcTotalHpPer();
    for (const ally of this.aliveSelf) ally.onCampHpChange(share, source);
  }

  calcTotalHpPer(): number {
    let current = 0;
    let full = 0;
    for (const card of this.self) {
      if (card.curHp > 0) current += card.curHp;
      full += card.hp;
    }
    return current / full;
  }
}

export class Card extends Actor {
  override readonly isRole = false;

  // oxlint-disable-next-line no-useless-constructor -- narrows the record to that of a card
  constructor(record: CardRecord, self: Card[], target: Card[], attackOpts: AttackOpts) {
    super(record, self, target, attackOpts);
  }

  override get isAlive(): boolean {
    return this.curHp > 0;
  }
}

/** The player's unit. It never dies, takes no buffs and uses one skill per round. */
export class Role extends Actor {
  override readonly isRole = true;
  /** The attributes as the record gave them; a monster side's role has none. */
  readonly givenAttr: RoleRecord['baseAttr'];

  constructor(record: RoleRecord, self: Card[], target: Card[], attackOpts: AttackOpts) {
    super(
      { id: -1, baseAttr: record.baseAttr, skillConfigs: record.skillConfigs, opts: { position: -1 } },
      self,
      target,
      attackOpts,
    );
    this.givenAttr = record.baseAttr;
  }

  override get isAlive(): boolean {
    return true;
  }

  override get canAcceptBuff(): boolean {
    return false;
  }

  /** Uses the role's skills in rotation, one per round. */
  roundSkill(round: number): void {
    this.skills[(round - 1) % this.attackOpts.shenQiNum]?.run();
  }
}
