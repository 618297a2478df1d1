import type { FightParams } from '@/battle/flow/flowTypes';
import { ALLOW_TRYOUT_FORMATION_TYPES, EFightType } from '@/battle/sim/kinds/fightTypes';
import type { UIBase } from '@/ui';
import { type CAMPTYPE, EFormationAssistType } from '../cardTypes';
import { cardStorage } from '../store/cardStorage';
import type { SMCard } from '../store/smCard';
import { getFormationItems } from './formationKinds';
import { EFormationType, type FormationEntry } from './formationTypes';

const { SELF, ROBOT, TRYOUT } = EFormationAssistType;

/** How the formation screen differs for one kind of formation. Every field is optional. */
export interface FormationMode {
  /** Unique ids of the cards to offer, of one camp or of all (0). They must be in `cardStorage`. */
  cards?(camp: CAMPTYPE, group: number): string[];
  /** Unique ids of the cards that the screen starts with, in place of the stored formation. It then closes without asking. */
  initialCards?(): string[];
  /** Card ids that must stay in the formation. */
  lockIds?(): number[];
  /** A rule of the place, shown above the cards. */
  law?(): string | undefined;
  /** Whether the law favours a card. The quick set takes such cards before stronger ones. */
  favours?(card: SMCard): boolean;
  /** Only lent cards fight, without the player's own strength and artifacts. */
  isLent?: boolean;
  /** Allows saving a formation without cards. */
  mayBeEmpty?: boolean;
  /** The text key of the save button. */
  saveTid?: string;
  /** A tip that keeps the player from switching to this kind's tab. */
  holdStr?(): string | undefined;
  /** Returns the battle request that follows a save. */
  toFightParm?(request: FightParams, formation: readonly FormationEntry[]): FightParams;
  /** Runs when the screen opens with this kind. Subscribe on the screen, for instance to close it when a season ends. */
  onOpen?(screen: UIBase): void;
}

const cardsFrom = (sources: readonly EFormationAssistType[], camp: CAMPTYPE): string[] =>
  sources.flatMap((source) => cardStorage.getCardUids(source, camp));

const modes: Partial<Record<EFormationType, FormationMode>> = {
  [EFormationType.QIU_XIAN]: { cards: (camp) => cardsFrom([SELF, ROBOT], camp) },
  [EFormationType.DONG_TIAN]: { saveTid: 'sameless_119' },
  [EFormationType.WU_TA]: { saveTid: 'sameless_119' },
  [EFormationType.SHEN_KA_CHAPTER]: {
    isLent: true,
    cards: (camp) => getFormationItems(EFightType.SHEN_KA_CHAPTER, camp).map(String),
    initialCards: () => [],
    toFightParm: (request, formation) => ({ ...request, ext: JSON.stringify({ formation }) }),
  },
};

/** A mode calls this beside its manager. The fields are added to those that the kind has already. */
export function addFormationMode(type: EFormationType, mode: FormationMode): void {
  modes[type] = { ...modes[type], ...mode };
}

/** By default a kind offers the own cards, and the trial cards if it takes them. */
export const formationModeOf = (type: EFormationType): FormationMode & Required<Pick<FormationMode, 'cards'>> => ({
  cards: (camp) => cardsFrom(ALLOW_TRYOUT_FORMATION_TYPES.includes(type) ? [SELF, TRYOUT] : [SELF], camp),
  ...modes[type],
});
