import type { Grown } from '@/battle/attributes/growthOptions';
import type { FightInfo } from '@/battle/sim/fightManager';
import type { FightEvent, FightProto } from '@/battle/sim/kinds/fightProto';
import type { ECampTowerType, EFightSubType, EFightType, EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord, RoleRecord } from '@/battle/sim/terms/battleInput';
import type { EGender } from '@/core/constants/gameCodes';
import type { RequestOf, ResponseOf, Success } from '@/core/events/reply';
import type { RewardItem } from '@/ui/frame/helpers/rewards';

export type FightType = EFightType | EFightTypeExt;

/** How a side is drawn: as card tokens, as portrait figures or as a monster figure. */
export enum ECardSimpleType {
  CARD = 1,
  LI_HUI = 2,
  BOSS = 3,
}

/** The player or enemy leader behind a side. */
export interface FightRole extends RoleRecord {
  uid?: string;
  name?: string;
  lv?: number;
  gender?: EGender;
  /** A player's row of the head icons, or the head frame of a monster's card. */
  icon?: number | string;
  headIconFrame?: { id: number };
  /** `actor` is a card id, or 0 for the player's own figure. A role without a model has no figure. */
  model?: { actor?: number; mounts?: number };
  plat?: number;
  clothes?: number;
  /** The worn artifacts, in slot order. */
  shenQi?: Grown[];
}

export interface FightBackground {
  bg?: string;
  bgSpine?: string;
}

export interface FightSide {
  role: FightRole;
  cards: CardRecord[];
  simple: ECardSimpleType;
  /** Skill ids of the mode's buffs. */
  extEffects?: number[];
  /** On the enemy side, a background that replaces the sub-type's. */
  bg?: FightBackground;
}

/** The own side, then the enemy. */
export type FightSides = readonly [own: FightSide, enemy: FightSide];

/** A card at the start of a battle. `hp` is its maximum and `mp` the rage that its skill needs. */
export interface CardSummary {
  id: number;
  cardId: number;
  lv: number;
  star: number;
  hp: number;
  mp: number;
  shield: number;
  curHp: number;
  curMp: number;
  /** 1 to 6; a card with 0 is off the board. */
  position: number;
}

/**
 * The parameters that a mode passes to `fightMgr.fight`, which sends them as the request. Keys that begin with "_$"
 * stay on the client. Modes add their own by declaration merging.
 */
export interface FightParams extends RequestOf<typeof FightProto.DATA> {
  skipFight?: boolean;
  _$camp?: ECampTowerType;
  _$playerInfo?: object;
  /** The index of the team that fights, where a formation has several. */
  _$team?: number;
}

/** The reply to a prepare request. `reward` and `ext` come only with a one-step battle. */
export type PrepareData = ResponseOf<typeof FightProto.DATA_RESULT>;
export type RewardData = ResponseOf<typeof FightProto.RESULT>;

/** The playback has ended. `force` is set when the player broke it off. */
export interface FinishNotice {
  force?: boolean;
  typeStr: string;
}

/** The data that a result layer and its panel show. Modes add their own fields by declaration merging. */
export interface FightResult {
  fightType: FightType;
  subFightType?: EFightSubType;
  /** Victory. A run that always ends on the victory layer leaves it out. */
  result?: boolean;
  reward?: RewardItem[];
  /** Mode data: JSON text, a number or a record. */
  ext?: unknown;
  /** The card whose art is shown, in place of the best card of the battle. */
  mvp?: number;
  /** Hides the statistics and replay buttons. */
  isJump?: boolean;
  /** Hides the statistics button. */
  hideReport?: boolean;
  /** Bouts cleared in the current round of Mount Buzhou. */
  bout?: number;
}

/** One side in the battle statistics. */
export interface SideShow {
  role?: Partial<FightRole>;
  cards: FightInfo['self'];
  roleAttackInfo?: FightInfo['selfRole'];
}

export interface FightStatistics {
  type: FightType;
  selfShow: SideShow;
  targetShow: SideShow;
  isWin: boolean;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** The battle key, when a hung-up battle is resumed. */
    [FightEvent.FIGHT_BEGIN]: string | undefined;
    [FightEvent.FIGHT_FINISH]: FinishNotice;
    [FightEvent.PREPARE_ERROR]: { type?: FightType };
    [FightEvent.FIGHT_RESULT]: {
      type: FightType;
      /** Absent when the server refused the result. */
      reward?: RewardItem[];
      result: boolean;
      body: FightParams;
      rc: number;
    };
    [FightEvent.FIGHT_CLOSE]: { type: FightType; result: boolean; body: FightParams; isEscape: boolean };
    [FightEvent.HANG_UP]: { fightType: FightType; subFightType: EFightSubType; is: boolean };
    [FightEvent.MONSTER_TEAM]: { monsterTeam?: number[]; body: RequestOf<typeof FightProto.MONSTER_TEAM>; rc: number };
    [FightEvent.GET_FIGHT_RECORD]: Success<typeof FightProto.GET_FIGHT_RECORD>;
    [FightEvent.GET_FRECORD_PARAM]: Success<typeof FightProto.GET_FRECORD_PARAM>;
    [FightEvent.GETFIGHTRECORDBYID]: Success<typeof FightProto.GETFIGHTRECORDBYID>;
  }
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFightSuccess: FightResult;
    lyFightFailure: FightResult;
    /** `showReplay` needs the `id` of a stored battle. `cb` runs when the layer closes. */
    lyFightRecord: FightStatistics & { showReplay?: boolean; id?: string; cb?: () => void };
  }
}

declare module '@/config/tables' {
  interface Tables {
    globalBattleOver: BattleOverRow;
  }
}

/** How the battles of a sub-type are shown. */
export interface BattleOverRow extends FightBackground {
  id: EFightSubType;
  txtDesc: number;
  isSkip?: 1;
  /** The highest playback speed; 2 when absent. */
  speed?: number;
  /** The battle may be hung up. Only two-step battles can. */
  pack?: 1;
  /** The link of the mode's screen. */
  link?: number;
}

/** Tags of the battle screen's alerts, which the flow closes when they become pointless. */
export const FightAlert = { ESCAPE: 'LYFIIGHT_ESCAPE', HANG_UP: 'FIGHT_HANGUP' } as const;
