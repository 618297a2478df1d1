/*
 * Gathers what the player brings into a battle: the role, the formation and the cards with the
 * state they carry. The battle type leads to a mode, whose optional hooks choose the formation,
 * the carried state and the card options; defaults apply where a hook is absent. `parseSelfCards`
 * joins these with the stored cards to make battle records. `checkVailTryOutCard` looks at the
 * same formation entries, but only to decide whether borrowed cards may still fight.
 */
import { EXlsName, gd, gui, gutil_char, gxls, PRIORITY } from '@/game';
import { getCardExtraOpts, getRoleOpts } from '@/battle/attributes/playerGrowth';
import { ALLOW_TRYOUT_FORMATION_TYPES } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { battleCard, hasFallen } from '@/cards/battleCard';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, type FormationEntry } from '@/cards/formation/formationTypes';
import { teamOf } from '@/cards/formation/teamOf';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { cardStorage } from '@/cards/store/cardStorage';
import type { SMCard } from '@/cards/store/smCard';
import { clone } from '@/core/data/objects';
import { userMgr } from '@/player/userMgr';
import { battleModeOf, type CarriedCard } from './battleModes';
import type { FightParams, FightRole, FightType } from './flowTypes';

/**
 * The mode's own choice comes first, then the configured row of the type, then DEFAULT. Only null
 * and undefined fall through, so a formation numbered 0 would be kept.
 */
export function getFormationType(type: FightType, params: FightParams = {}): EFormationType {
  const own = battleModeOf(type).formationOf?.(params);
  return own ?? gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, type)?.formation ?? EFormationType.DEFAULT;
}

/** `hmp` has the carried state by unique id. It is absent in modes whose cards always start fresh. */
export function getFormationExt(type: FightType): { hmp?: Record<string, CarriedCard | undefined> } {
  const { cardHpMpList } = battleModeOf(type);
  if (!cardHpMpList) return {};
  // Empty entries are skipped, and if an id occurs twice the later state wins. A mode that has the
  // hook but no list yet gives an empty `hmp`, which is not the same as an absent one.
  return { hmp: Object.fromEntries((cardHpMpList() ?? []).flatMap((card) => (card ? [[card.uniqueId, card]] : []))) };
}

export const getFormationCardOpts = (type: FightType): CardOptions => battleModeOf(type).cardOpts?.() ?? {};

/**
 * The hook receives the shared options and may return others for this one card; without a result
 * the shared ones apply.
 */
export const getFormationOnCardOpts = (type: FightType, card: SMCard, cardOpts: CardOptions): CardOptions =>
  battleModeOf(type).oneCardOpts?.(card, cardOpts) ?? cardOpts;

export function getSelfRole(): FightRole {
  const { uid, name, gender, lv, ce = 0, icon, headIconFrame, model, plat, clothes } = userMgr.getUserData() ?? {};
  const growth = getRoleOpts();
  // The slots decide which artifacts fight and in which order. With slots [12, 0, 15] and
  // artifacts 15, 12 and 20 in the list, the role gets 12 and 15; the empty slot and the unslotted
  // 20 are left out.
  const { slots = [], actList = [] } = growth.shenQi ?? {};
  return clone({
    uid,
    name,
    gender,
    lv,
    ce,
    icon,
    headIconFrame,
    model,
    plat,
    clothes,
    baseAttr: gxls.getter.calcRoleAttr(growth),
    skillConfigs: gxls.getter.getRoleSkills(growth),
    shenQi: slots.flatMap((id) => actList.find((artifact) => artifact.id === id) ?? []),
  });
}

/** The entries of a formation whose card still exists; `team` selects one of several teams. */
export function formationCards(
  formationType: EFormationType,
  team?: number,
): { entry: FormationEntry; card: SMCard }[] {
  const entries = formationMgr.get(formationType);
  // Team 0 is a real choice, so the test is for undefined and not for a falsy value. Without a
  // team the entries of all teams are returned.
  return (team === undefined ? entries : teamOf(entries, team)).flatMap((entry) => {
    const card = cardStorage.getCardByUid(entry.uniqueId, entry.type);
    return card ? { entry, card } : [];
  });
}

/** The cards of a team as they go into battle. Those that fell earlier in the run stay out. */
export function parseSelfCards(type: FightType, params: FightParams = {}): { cards: CardRecord[] } {
  const growth = { ...getRoleOpts(), ...getCardExtraOpts() };
  const { hmp = {} } = getFormationExt(type);
  const cardOpts = getFormationCardOpts(type);
  const cards = formationCards(getFormationType(type, params), params._$team ?? 0).flatMap(({ entry, card }) => {
    // Undefined if the mode carries no state or has none for this card.
    const state = hmp[entry.uniqueId];
    if (hasFallen(state)) return [];
    // `position` comes after the spread, so the formation's place wins over one in the carried
    // state.
    const placing = { ...state, position: entry.position };
    return battleCard(card.cardItem, growth, placing, getFormationOnCardOpts(type, card, cardOpts));
  });
  return { cards };
}

/** False if a borrowed card has expired or has no battles left. The player is then asked to change the formation. */
export function checkVailTryOutCard(type: FightType): boolean {
  const formationType = getFormationType(type);
  // Other formations pass without a look at their cards.
  if (!ALLOW_TRYOUT_FORMATION_TYPES.includes(formationType)) return true;
  let problem = '';
  for (const { card } of formationCards(formationType)) {
    if (!card.resonateCard) continue;
    // A card without an expiry time counts as 0 and so as expired.
    if (gd.sysTs >= (card.expiredTs ?? 0)) problem = 'LYFORMATION_21';
    // This test runs second and overwrites the first, so a card that is both expired and used up
    // reports LYFORMATION_20. Among several failing cards the last one decides the message.
    if (card.fightNum <= 0) problem = 'LYFORMATION_20';
  }
  if (!problem) return true;

  // Only OK opens the formation screen. The function has returned false by then, so the battle has
  // to be started anew after the change.
  const ok = { text: gutil_char('OK'), cb: () => gui.openLayer('lyFormationMain', { formationType, type }) };
  const cancel = { text: gutil_char('CANCLE') };
  gui.alert({ content: gutil_char(problem), enableClose: true, ok, cancel }, PRIORITY.ALERT, 'FORMATION');
  return false;
}
