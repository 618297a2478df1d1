import { battleCard, hasFallen, type Placing } from '@/cards/battleCard';
import { EFormationAssistType } from '@/cards/cardTypes';
import {
  FormationProto,
  type CardFormation,
  EFormationType,
  type FormationEntry,
  FormationLength,
} from '@/cards/formation/formationTypes';
import { readFormation } from '@/cards/formation/readFormation';
import { type Candidate, placeByCareer } from '@/cards/formation/placeByCareer';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import type { CardItem } from '@/cards/store/cardItem';
import { SMCard } from '@/cards/store/smCard';
import type { PlayerGrowth } from '@/battle/attributes/growthOptions';
import { ALLOW_TRYOUT_FORMATION_TYPES } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord, RoleRecord } from '@/battle/sim/terms/battleInput';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { cardsOf, firstCards } from './cards.system';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface Hooks {
    /** Runs after any change that strengthens cards or the role. */
    onPower(player: Player): void;
    /** Runs when the player has changed a formation. */
    onFormation(player: Player, type: EFormationType): void;
  }
  interface Lists {
    /** The readers of a player's growth, the counterpart of the client's `joinGrowth`. Each system adds its field to both. */
    growthReaders: { [Field in keyof PlayerGrowth]?: (player: Player) => PlayerGrowth[Field] };
    /** A mode whose formation doesn't hold the player's own cards validates it itself. */
    formationChecks: Record<number, (player: Player, entries: readonly Partial<FormationEntry>[]) => boolean>;
  }
  interface PlayerRecord {
    formations: CardFormation;
  }
}

export const growthOf = (player: Player): PlayerGrowth =>
  Object.fromEntries(Object.entries(player.realm.lists.growthReaders).map(([field, read]) => [field, read(player)]));

export const cardAt = (player: Player, { uniqueId, type }: FormationEntry): CardItem | undefined =>
  cardsOf(player, type).find((card) => card.uniqueId === uniqueId);

/** A player's formation as it counts in battle and on the profile. */
export const formationOf = (
  { view }: Player,
  type: EFormationType = EFormationType.DEFAULT,
): readonly FormationEntry[] => readFormation(type, (each) => view.formations[each]);

/** The power of a team, as the formation screen shows it. */
export function powerOf(
  player: Player,
  entries: readonly FormationEntry[],
  growth = growthOf(player),
  roleCe = gxls.getter.calcCE(gxls.getter.calcRoleAttr(growth)),
): number {
  return entries.reduce((sum, entry) => {
    const record = cardAt(player, entry);
    if (!record) return sum;
    const card = new SMCard(record, undefined, () => growth);
    card.inFormation = true;
    return sum + card.ce + Math.ceil(roleCe / FormationLength);
  }, 0);
}

/** Recomputes the power of the player's main formation. Call it after any change that strengthens cards or the role. */
export function refreshPower(player: Player): void {
  for (const hook of player.realm.hooks('onPower')) hook(player);
  countPower(player);
}

/** True if the power is no longer what it was. */
function countPower(player: Player): boolean {
  const growth = growthOf(player);
  const roleCe = gxls.getter.calcCE(gxls.getter.calcRoleAttr(growth));
  const ce = powerOf(player, player.data.formations[EFormationType.DEFAULT] ?? [], growth, roleCe);
  const { userInfo } = player.data;
  if (ce === userInfo.ce && roleCe === userInfo.roleCe) return false;
  assign(userInfo, { ce, roleCe });
  player.notify({ userInfo: { ce, roleCe } });
  return true;
}

export function wornArtifacts(player: Player) {
  const { slots, actList } = player.realm.lists.growthReaders.shenQi?.(player) ?? {};
  return (slots ?? []).flatMap((id) => actList?.find((artifact) => artifact.id === id) ?? []);
}

/** A player's side in a battle; others get it as JSON. */
export interface Side {
  role: RoleRecord & object;
  cards: CardRecord[];
}

/** A mode's changes to the cards that fight in it. */
export interface SideOptions {
  /** The cards' state after earlier battles, by unique id. Dead cards are left out. */
  carried?: Record<string, Omit<Placing, 'position'>>;
  /** Returns extra options for a card, such as bonus attributes. */
  optionsOf?(card: CardItem): CardOptions;
}

/** What a battle shows of a player. */
export function looksOf(player: Player) {
  const { uid, name, gender, lv, ce, icon, headIconFrame, model, plat, clothes } = player.view.userInfo;
  return { uid, name, gender, lv, ce, icon, headIconFrame, model, plat, clothes };
}

export function sideOf(
  player: Player,
  entries: readonly FormationEntry[],
  { carried = {}, optionsOf }: SideOptions = {},
): Side {
  const growth = growthOf(player);
  const cards = entries.flatMap((entry) => {
    const card = cardAt(player, entry);
    const state = carried[entry.uniqueId];
    if (!card || hasFallen(state)) return [];
    return battleCard(card, growth, { ...state, position: entry.position }, optionsOf?.(card));
  });
  const role = {
    ...looksOf(player),
    baseAttr: gxls.getter.calcRoleAttr(growth),
    skillConfigs: gxls.getter.getRoleSkills(growth),
    shenQi: wornArtifacts(player),
  };
  return { role, cards };
}

/** Whether a formation has the player's own cards, valid slots, no card twice, and one card of each kind per team. */
export function isOwnFormation(
  player: Player,
  type: number,
  entries: readonly Partial<FormationEntry>[],
): entries is FormationEntry[] {
  const row = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, type);
  if (!row) return false;
  const places = FormationLength * (row.teamNum ?? 1);
  const taken = new Set<string | number>();
  const isNew = (key: string | number) => !taken.has(key) && !!taken.add(key);
  return entries.every(({ position = 0, uniqueId = '', type: source }) => {
    const card = cardAt(player, { position, uniqueId, type: source });
    if (!card || !Number.isInteger(position) || position < 1 || position > places) return false;
    if (row.blockPosition?.includes(((position - 1) % FormationLength) + 1)) return false;
    if (source === EFormationAssistType.TRYOUT && !ALLOW_TRYOUT_FORMATION_TYPES.includes(type)) return false;
    // A card on trial doesn't fight beside the one that it mirrors.
    if (card.resonateCard && entries.some((entry) => entry.uniqueId === card.resonateCard)) return false;
    // Hired cards fight on the road that they were hired on, and nowhere else.
    if (source === EFormationAssistType.ROBOT && type !== EFormationType.QIU_XIAN) return false;
    const team = Math.ceil(position / FormationLength);
    return isNew(position) && isNew(`card ${uniqueId}`) && isNew(`team ${team}: ${card.id}`);
  });
}

/** What `placeByCareer` has to know of these cards. */
export const candidatesOf = (cards: readonly CardItem[]): Candidate[] =>
  cards.map((card) => ({
    uniqueId: String(card.uniqueId),
    id: card.id,
    career: gxls.getter.getByIdAndName(EXlsName.CARD_BASE, card.id)?.career ?? 0,
    ce: gxls.getter.calcCardsCE([card]),
  }));

/** The strongest team that can be made of these cards. */
export const strongestTeam = (cards: readonly CardItem[]): FormationEntry[] => placeByCareer(candidatesOf(cards));

export default system({
  growthReaders: { roleLv: ({ view }) => view.userInfo.lv },
  start: (newcomer) => ({ formations: { [EFormationType.DEFAULT]: strongestTeam(firstCards(newcomer)) } }),

  check(player) {
    // The client computes the power of each card, not only of those in the formation.
    const all = player.view.cards.map(({ uniqueId }) => ({ position: 0, uniqueId: String(uniqueId) }));
    powerOf(player, all);
  },

  login(player) {
    // Titles run out, and an update may have changed the tables.
    if (countPower(player)) for (const hook of player.realm.hooks('onPower')) hook(player);
    return { card: { cardFormation: player.data.formations }, userInfo: player.data.userInfo };
  },

  routes: {
    [FormationProto.SET](player, { type = 0, formations = [] }) {
      const isSound =
        player.realm.lists.formationChecks[type] ?? ((_player, entries) => isOwnFormation(player, type, entries));
      if (!isSound(player, formations)) return refuse(EStatusCode.INVALID_PARAM);
      const saved = formations.map((entry) => ({ ...entry })) as FormationEntry[];
      player.data.formations[type] = saved;
      player.notify({ card: { cardFormation: { [type]: saved } } });
      if (type === EFormationType.DEFAULT) refreshPower(player);
      for (const hook of player.realm.hooks('onFormation')) hook(player, type);
    },
  },
});
