/** Puts the combatants of a battle on the panel, and sets their state when the playback jumps. */
import { type CardSummary, ECardSimpleType, type FightSide } from '../flow/flowTypes';
import type { Cue } from './actions/actionBuilder';
import { CardActor, RoleActor } from './actors/actor';
import { showBars } from './actors/cardChanges';
import { fightActor } from './actors/fightActor';
import type { BackInfo } from './fightBack';
import { LONE_SLOT } from './layout';
import { parseBuffChange } from './parser/followUps';
import { parseRole } from './parser/roles';
import { type CampType, ROLE_ID } from './stageTypes';
import { fightAnim } from './views/fightAnim';

/** How a combatant comes in: in the opening sequence, into a running battle, or at once in a resumed one. */
export type Entry = 'opening' | 'late' | 'resumed';

/** A view that waits for its entry is almost transparent. */
const UNSEEN = 1;

/** Returns the cue of the role's entry. A role without a model gets no view, and an actor only for its skills. */
export function initRole({ role, simple }: FightSide, camp: CampType, entry: Entry): Cue | undefined {
  const info = parseRole(role, camp, simple);
  if (fightActor.get(ROLE_ID, camp) || (!info && !role.skillConfigs.length)) return undefined;
  const board = info?.board ? fightAnim.board(info) : undefined;
  const figure = info?.spine ? fightAnim.role(info) : undefined;
  const record = { id: ROLE_ID, rawId: info?.rawId ?? 0, animId: figure?.id ?? 0, camp, pos: ROLE_ID, slot: ROLE_ID };
  fightActor.push(new RoleActor({ ...record, simple: ECardSimpleType.LI_HUI }, board?.id ?? 0));
  if (!figure) return undefined;
  figure.node.opacity = UNSEEN;
  return { type: entry === 'resumed' ? 'ruchang-role-static' : 'ruchang-role', id: ROLE_ID, camp };
}

const tokenEntries = { opening: 'ruchang-card', late: 'ruchang-card0', resumed: 'ruchang-card-static' } as const;

/** Returns the cue of the card's entry; a monster figure has none. `order` is its place in the opening sequence. */
export function initCard(card: CardSummary, side: FightSide, camp: CampType, entry: Entry, order = 0): Cue | undefined {
  const { id, cardId: rawId, position, hp, mp, shield } = card;
  const { simple } = side;
  if (!position || fightActor.get(id, camp)) return undefined;
  const slot = simple !== ECardSimpleType.CARD && side.cards.length === 1 ? LONE_SLOT : position;
  const view = fightAnim.card({ id, rawId, camp, simple, slot });
  const actor = new CardActor({ id, rawId, animId: view.id, camp, pos: position, slot, simple, hp, mp, shield });
  if (simple !== ECardSimpleType.BOSS) view.node.opacity = UNSEEN;
  actor.mp = card.curMp;
  actor.hp = card.curHp;
  fightActor.push(actor);
  showBars(actor);
  if (simple === ECardSimpleType.BOSS) return undefined;
  if (simple === ECardSimpleType.CARD) return { type: tokenEntries[entry], id, camp, ext: order };
  return { type: entry === 'resumed' ? 'ruchang-role-static' : 'ruchang-role', id, camp };
}

export function restoreCard(card: CardActor, { hp, mp, buff }: BackInfo): void {
  const { id, camp } = card;
  fightActor.set({ id, camp, hp, mp: card.mp + mp });
  for (const { report, num, effectValue } of buff) {
    const change = parseBuffChange(report);
    const list = [{ id, camp, value: effectValue }];
    if (change) fightActor.buff({ ...change, value: Math.max(1, change.value + num), list }, true);
  }
}

/** Takes the simulation's own cards, because its summary rounds hit points to another scale. */
export function applyFinalState(cards: readonly { id: number; curHp: number; curMp: number }[], camp: CampType): void {
  for (const { id, curHp, curMp } of cards) fightActor.set({ id, camp, hp: curHp, mp: curMp });
}
