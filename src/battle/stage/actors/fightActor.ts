/*
 * Keeps the list of combatants and applies hits, status entries, buffs and rage to the cards among
 * them. Each entry is resolved to a card by id and camp, and the functions of cardChanges then
 * alter its state and view. Changes of hit points are reported by an HP_CHANGE event. A card that
 * runs out of hit points stays alive in the list until autoCheck() is called, whereas set()
 * settles a death at once.
 */
import { eventDispatcher } from '@/core/events/eventDispatcher';
import type { Point } from '@/engine/math';
import { BoardPos, middleHeight, ORIGIN } from '../layout';
import { fightUI } from '../services/fightUI';
import { type CampType, FightActorEvent } from '../stageTypes';
import { fightAnim } from '../views/fightAnim';
import { fightFloat, FloatType } from '../views/fightFloat';
import { type Actor, CardActor } from './actor';
import {
  changeBuff,
  changeHp,
  changeRage,
  die,
  evade,
  flinch,
  float,
  revive,
  settleHp,
  showBars,
  viewOf,
} from './cardChanges';
import {
  type ActorRef,
  type BuffChange,
  type HitEntry,
  HitType,
  type StatusEntry,
  StatusTriggerType,
  TrackHitEffectType,
} from './changes';

export interface HitOptions {
  /** Damage shakes the camera. */
  shake?: boolean;
  /** The hit counts towards the action's total. */
  total?: boolean;
  /**
   * Takes effect only together with shake, and only if the hit did damage.
   */
  isStrong?: boolean;
}

const STRONG_ZOOM = 1.5;

const isEvaded = (type?: HitType) => type === HitType.MISSED || type === HitType.NON_HARM;
/**
 * A camp of -1 means that no card went through changeHp().
 */
const reportHp = (camp: CampType | -1) => eventDispatcher.dispatchEvent(FightActorEvent.HP_CHANGE, { camp });

/** The combatants of the battle on screen. Entries for a role or for an unknown card are ignored. */
export class FightActor {
  private _actors: Actor[] = [];

  push(actor: Actor): void {
    this._actors.push(actor);
  }

  /**
   * Both parts are needed, because the roles of the two sides share the id ROLE_ID.
   */
  get(id: number, camp: CampType): Actor | undefined {
    return this._actors.find((actor) => actor.id === id && actor.camp === camp);
  }

  card({ id, camp }: ActorRef): CardActor | undefined {
    const actor = this.get(id, camp);
    return actor instanceof CardActor ? actor : undefined;
  }

  all(camp?: CampType): Actor[] {
    return this._actors.filter((actor) => camp === undefined || actor.camp === camp);
  }

  cards(camp?: CampType): CardActor[] {
    return this.all(camp).filter((actor) => actor instanceof CardActor);
  }

  /**
   * Unlike the other lookups this throws for an unknown combatant. One without a view position
   * gets ORIGIN.
   */
  pos(id: number, camp: CampType): Point {
    const actor = this.get(id, camp);
    if (!actor) throw new Error('[FIGHT] >pos:actor can not fund');
    return fightAnim.pos(actor.anim) ?? ORIGIN;
  }

  /** Where a combatant's missiles start: a token's centre, or a figure's chest. */
  origin({ id, camp }: ActorRef): Point {
    const { x, y } = this.pos(id, camp);
    // The lookup can't fail here, as pos() would already have thrown.
    const { slot, simple, anim } = this.get(id, camp)!;
    return anim ? { x, y: y + middleHeight(slot, simple) } : BoardPos[camp / 2]!;
  }

  getCurHp(camp: CampType): number {
    return this.cards(camp).reduce((sum, { hp }) => sum + hp, 0);
  }

  getMaxHp(camp: CampType): number {
    return this.cards(camp).reduce((sum, { maxhp }) => sum + maxhp, 0);
  }

  /** Applies one hit of an action; each entry holds its change as the first value. */
  hit(entries: readonly HitEntry[], effect: TrackHitEffectType, uid: number, options: HitOptions = {}): void {
    let hitCamp: CampType | -1 = -1;
    let isHurt = false;
    let total = 0;
    const numbers: string[] = [];
    for (const entry of entries) {
      const card = this.card(entry);
      if (!card || entry.type === HitType.NONE) continue;
      if (isEvaded(entry.type)) {
        evade(card, entry.type);
        // Evaded entries skip the rest of the loop, so they add nothing to the total and cause no
        // shake.
        settleHp(card, entry.finalValue);
        continue;
      }
      const amount = entry.value[0] ?? 0;
      const revives = effect === TrackHitEffectType.REVIVAL && amount > 0;
      if (revives) revive(card, amount);
      // A revival of 300 first sets 300 hit points, and changeHp() then adds the same 300 again.
      // Using the amount as final value brings the card back to 300, while the returned 300 still
      // counts towards the total.
      const finalValue = entry.finalValue ?? (revives ? amount : undefined);
      const value = changeHp(card, amount, entry.type, finalValue, effect === TrackHitEffectType.ORIGIN_HP);
      hitCamp = card.camp;
      isHurt ||= value < 0;
      total += value;
      if (value) numbers.push(`${card.id}:${entry.type}`);
    }
    if (options.shake && isHurt && hitCamp !== -1) {
      fightUI.focus = hitCamp;
      fightUI.shake(options.isStrong ? STRONG_ZOOM : undefined);
    }
    // Damage and healing are summed with their signs, and a sum of 0 is not shown.
    if (options.total && total) fightFloat.addToTotal(total, numbers, String(uid));
    reportHp(hitCamp);
  }

  status(entries: readonly StatusEntry[]): void {
    for (const entry of entries) {
      const card = this.card(entry);
      // A card without a view is skipped here, state included, whereas buff() and mp() change the
      // state regardless.
      if (card && viewOf(card)) applyStatus(card, entry);
    }
  }

  /** `isSilent` restores a buff without announcing it. */
  buff(change: BuffChange, isSilent = false): void {
    for (const target of change.list) {
      const card = this.card(target);
      // Each target has its own value and gets its own record, so one card's shield wears down
      // without touching another's.
      if (card) changeBuff(card, change, target.value, isSilent);
    }
  }

  mp(entries: readonly (ActorRef & { value: number; performance?: boolean })[]): void {
    for (const entry of entries) {
      const card = this.card(entry);
      if (card) changeRage(card, entry.value, entry.performance);
    }
  }

  /** Puts a card into a state without playing the way there. */
  set(state: ActorRef & { hp: number; mp: number }): void {
    const card = this.card(state);
    if (!card) return;
    // Done before the hit points are written, since setting alive clears them. Unlike revive()
    // this keeps the buffs and shows no float.
    if (state.hp > 0 && !card.alive) {
      card.alive = true;
      viewOf(card)?.revive();
    }
    card.mp = state.mp;
    card.hp = state.hp;
    showBars(card);
    if (card.hp === 0 && card.alive) die(card, false);
    reportHp(card.camp);
  }

  /** Deaths are shown when the action that caused them has ended, not at the killing hit. */
  autoCheck(): void {
    // The alive test keeps a card from dying twice, since die() clears the flag.
    for (const card of this.cards()) if (card.alive && card.hp <= 0) die(card, true);
  }

  clear(): void {
    this._actors = [];
  }
}

function applyStatus(card: CardActor, { type, value, finalValue, hitType, performance }: StatusEntry): void {
  switch (type) {
    case StatusTriggerType.MP:
      return changeRage(card, value, performance);
    case StatusTriggerType.SET_MP:
      // Turned into a difference for changeRage(): going from 50 to 30 passes -20. No float is
      // requested.
      return changeRage(card, value - card.mp);
    case StatusTriggerType.STATUS_VIEW:
      return viewOf(card)?.statusView(value !== 0);
    case StatusTriggerType.HP:
    case StatusTriggerType.ORIGIN_HP:
      // Only the final value counts for these types, and the return skips the HP_CHANGE report.
      if (isEvaded(hitType) || hitType === HitType.NON_TREAT) return settleHp(card, finalValue);
      changeHp(card, value, hitType ?? HitType.NORMAL, finalValue, type === StatusTriggerType.ORIGIN_HP);
      break;
    case StatusTriggerType.REVIVAL:
      // The card gets the final value if there is one, but the float below shows the entry's own
      // value.
      revive(card, finalValue ?? value);
      float(card, value, FloatType.Normal);
      break;
    case StatusTriggerType.SET_HP:
      // The setter limits this to between 0 and the card's maximum, so a negative value leaves 0.
      card.hp = value;
      if (value < 0) flinch(card, 1);
      showBars(card);
      float(card, value, FloatType.Normal);
      break;
    default:
      return;
  }
  // Reached only by the cases that break, which are the ones that may have changed hit points.
  reportHp(card.camp);
}

export const fightActor = new FightActor();
