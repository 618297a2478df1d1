/** Applies one change to a card: its state, its bars and icons, and the floats that announce it. */
import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gutil_char } from '@/core/text/gutil';
import { EEffectType } from '../../sim/terms/effectTerms';
import { FightPriority, formatPos, HIT_HEIGHT, ORIGIN } from '../layout';
import { FightAudioChannel, playFightSound } from '../services/fightSound';
import { fightUI } from '../services/fightUI';
import { ECardSimpleType } from '../../flow/flowTypes';
import { type ActorStateCue, CampType, FightActionEvent, FightActorEvent } from '../stageTypes';
import { AnimType } from '../views/activation';
import { CombatantAnim } from '../views/combatantAnim';
import { fightAnim } from '../views/fightAnim';
import { fightFloat, FloatType, KILL_VALUE } from '../views/fightFloat';
import type { CardActor } from './actor';
import { type BuffChange, BuffTriggerType, HitType } from './changes';

/** The entries of the text list "FIGHT_BASE". */
enum BaseText {
  /**
   * The members are indexes into the list that baseText() reads, so MISSED takes entry 0 and their
   * order must match the list.
   */
  MISSED,
  NON_HARM,
  REVIVED,
}

/**
 * Hit types without an entry fall back to FloatType.Normal in changeHp().
 */
const floatKinds: Partial<Record<HitType, FloatType>> = {
  [HitType.CRITICAL]: FloatType.Critical,
  [HitType.BURN]: FloatType.Burn,
  [HitType.POISON]: FloatType.Poison,
};

const baseText = (index: BaseText) => gutil_char<readonly string[]>('FIGHT_BASE')[index] ?? '';

/**
 * Gives undefined for a card without a valid combatant view. Callers then skip the display, but
 * the card's state still changes.
 */
export function viewOf(card: CardActor): CombatantAnim | undefined {
  const view = fightAnim.anim(card.anim);
  return view instanceof CombatantAnim && view.valid() ? view : undefined;
}

/**
 * Content of 0 or an empty text shows nothing, so callers can pass a change without testing it.
 * The view's id in the stack name keeps the floats of different cards apart.
 */
export function float(card: CardActor, content: number | string, kind: FloatType, stack = 'float-const'): void {
  const view = viewOf(card);
  if (view && content) fightFloat.float(view.floatPos(), content, kind, `${view.id}_${stack}`);
}

/**
 * The ratios are rounded to hundredths, so 3 of 1000 hit points would otherwise give an empty bar.
 */
export function showBars(card: CardActor): void {
  const view = viewOf(card);
  // A card that is still standing keeps a sliver of its bar.
  view?.hp(card.hp > 0 ? Math.max(card.hpper, 0.02) : 0);
  view?.mp(card.mpper);
  view?.shield(card.shieldper);
}

export function flinch(card: CardActor, value: number): void {
  viewOf(card)?.active({ type: AnimType.HURT, data: { value } });
}

export function evade(card: CardActor, type: HitType): void {
  float(card, baseText(type === HitType.MISSED ? BaseText.MISSED : BaseText.NON_HARM), FloatType.CF);
  flinch(card, 0);
}

/** The simulation lets a dodge or an immunity change a hit point or two. */
export function settleHp(card: CardActor, finalValue: number | undefined): void {
  // A dead card is left alone, as hit points written here would not bring it back to life.
  if (finalValue === undefined || !card.alive) return;
  card.hp = finalValue;
  showBars(card);
}

/**
 * The card's rage stops at 0 but the float shows the requested change: -50 on a card with 20
 * leaves 0 and floats -50.
 */
export function changeRage(card: CardActor, value: number, isShown = false): void {
  card.mp += value;
  showBars(card);
  if (isShown) float(card, value, FloatType.MP);
}

/** Returns the change as it is shown, before shields took their part. */
export function changeHp(card: CardActor, amount: number, type: HitType, finalValue?: number, bypass = false): number {
  if (type === HitType.GUARD) {
    // An attack on the whole side is shared by everybody, which needs saying only once.
    const view = viewOf(card);
    if (view && !fightFloat.isShown('guard'))
      fightFloat.float(view.floatPos(), gutil_char('FIGHT_FLOAT_GUARD'), FloatType.Buff, 'guard');
    // Returning 0 keeps the guard's share out of the action's total and its camera shake.
    return 0;
  }
  const value = type === HitType.KILL ? KILL_VALUE : type === HitType.NON_TREAT ? 0 : amount;
  // Taken before anything is written, because the shields' part is worked out as the difference
  // afterwards.
  const shieldBefore = card.shield;
  if (type === HitType.KILL) card.shield = card.hp = 0;
  card.addhp(value, bypass);
  // A given final value overrides whatever addhp() arrived at.
  if (finalValue !== undefined) card.hp = finalValue;
  // The hit points are passed along because reviving first resets them to 0.
  if (card.hp > 0 && !card.alive) revive(card, card.hp);
  if (value < 0) flinch(card, value);
  if (type === HitType.CRITICAL) showCritical(card);
  showBars(card);
  // A blow of -100 on shields of 80 gives absorbed 80, so -80 floats as shield and -20 as damage.
  // If the shields take everything, the second float is 0 and isn't shown.
  const absorbed = shieldBefore - card.shield;
  float(card, -absorbed, FloatType.Shield);
  float(card, value + absorbed, floatKinds[type] ?? FloatType.Normal);
  return value;
}

function showCritical(card: CardActor): void {
  const { slot, camp, simple } = card;
  const { x, y } = formatPos(slot, camp, simple, true);
  // When the card's node is above the mask, the effect is raised as well, so that it follows the
  // card.
  const raise = (viewOf(card)?.node.priority ?? 0) > FightPriority.MASK ? FightPriority.MASK : 0;
  fightAnim.playOnce({ spine: 'crit', camp, priority: FightPriority.EFFECT + raise }, { x, y: y + HIT_HEIGHT });
  playFightSound('crit', FightAudioChannel.NORMAL);
}

/** A revival also ends every buff, as it does in the simulation. */
export function revive(card: CardActor, hp: number): void {
  // The setter clears hit points and base shield, so the new hit points have to be written after
  // it.
  card.alive = true;
  card.hp = hp;
  dropBuffs(card);
  viewOf(card)?.revive();
  viewOf(card)?.statusView(true);
  showBars(card);
  announce(card, 'actor-revive');
  float(card, baseText(BaseText.REVIVED), FloatType.Buff, 'buff');
}

/**
 * Without animation the card still loses its buffs, but there is no cue and no shake.
 * FightActor.set() uses this when the state is only being put in place.
 */
export function die(card: CardActor, isAnimated: boolean): void {
  card.alive = false;
  dropBuffs(card);
  viewOf(card)?.dead(isAnimated);
  if (!isAnimated) return;
  announce(card, 'actor-dead');
  fightUI.shake();
}

/**
 * StaticActionController turns this event into an action. Figures, and cards without a view
 * position, send none.
 */
function announce(card: CardActor, type: ActorStateCue['type']): void {
  const { id, camp, simple } = card;
  const ext = viewOf(card)?.pos;
  if (ext && simple === ECardSimpleType.CARD)
    eventDispatcher.dispatchEvent(FightActionEvent.ACTOR_STATE, { type, id, camp, ext });
}

/**
 * A positive value stores a whole new record, and only on a living card. COUNT adds its step to a
 * held buff, so 3 with -1 becomes 2. A count that reaches 0 doesn't remove the buff here; OFF
 * does.
 */
export function changeBuff(card: CardActor, change: BuffChange, effectValue: number, isSilent = false): void {
  const held = card.buff(change.uniqueId);
  if (change.value > 0 && card.alive) addBuff(card, change, effectValue, isSilent);
  else if (change.type === BuffTriggerType.OFF) card.removeBuff(change.uniqueId);
  else if (change.type === BuffTriggerType.COUNT && held) held.num += change.value;
  // Has to follow the change above. A view shared by two buffs is removed only when the second one
  // is gone.
  for (const viewId of card.collectBuffAnims()) fightAnim.remove(viewId);
  showBuffs(card);
}

function addBuff(card: CardActor, change: BuffChange, effectValue: number, isSilent: boolean): void {
  const { id, uniqueId, icon, effectType, spine, anim, value: num } = change;
  const animId = spine ? (card.buffAnimByName(spine) ?? attachEffect(card, spine, anim)) : 0;
  // Stored before the early return below, so a buff without a text, or a silent one, is still
  // held.
  card.setBuff({ id, uniqueId, num, animId, icon, effectType, effectValue });
  const row = gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, id);
  if (!row?.txtBuff || isSilent) return;
  float(card, getTxt(EXlsName.TXT_BUFF, row.txtBuff, 'show'), buffFloatKind(effectType, row.clearLevel), 'buff');
}

function buffFloatKind(type: EEffectType, clearLevel = 0): FloatType {
  if (type === EEffectType.ATTR) return clearLevel < 0 ? FloatType.Buff_Dec : FloatType.Buff_Inc;
  return type === EEffectType.TREAT ? FloatType.Buff_Inc : FloatType.Buff;
}

function attachEffect(card: CardActor, spine: string, anim: string): number {
  const viewId = fightAnim.effect({ spine, camp: CampType.LEFT }, ORIGIN);
  fightAnim.child(card.anim, viewId);
  fightAnim.active(viewId, { type: AnimType.DEFAULT, data: { anim, loop: true } });
  // Without this entry the next buff with the same skeleton would get a second view, and
  // collectBuffAnims() would never hand this one back for removal.
  card.addBuffAnim(spine, viewId);
  return viewId;
}

function dropBuffs(card: CardActor): void {
  for (const viewId of card.collectBuffs()) fightAnim.remove(viewId);
  showBuffs(card);
}

/**
 * The flags are worked out from the buffs still held rather than switched, so a card with two
 * dizziness buffs stays dizzy when one ends. The shield bar is refreshed because shield buffs
 * count towards it.
 */
function showBuffs(card: CardActor): void {
  const view = viewOf(card);
  const buffs = card.getBuffs();
  if (view) {
    view.dizziness = card.buffsByType(EEffectType.DIZZINESS).length > 0;
    view.exile = card.buffsByType(EEffectType.EXILE).length > 0;
    view.shield(card.shieldper);
    view.showBuffs(buffs);
  }
  // Sent even when the card has no view.
  eventDispatcher.dispatchEvent(FightActorEvent.BUFF_CHANGE, {
    id: card.id,
    cardId: card.rawId,
    camp: card.camp,
    buffs,
  });
}
