import { ECampTowerType, EFightSubType, EFightType, EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { EFormationType } from '@/cards/formation/formationTypes';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import type { SMCard } from '@/cards/store/smCard';
import type { IFightController } from './controllers/iFightController';
import type { FightData } from './fightData';
import type { FightManager } from './fightMgr';
import type { FightParams, FightResult, FightType } from './flowTypes';

export type ControllerClass = new (mgr: FightManager, type: FightType) => IFightController;

/** A card's hit points and mana, carried over from earlier battles of a run. */
export interface CarriedCard {
  uniqueId: string;
  curHp?: number;
  curMp?: number;
  /** The share of its hit points that is left, where a mode counts in shares. It takes precedence over `curHp`. */
  hpPer?: number;
}

/** How the battles of one type differ from a plain one. Every field is optional. */
export interface BattleMode {
  /** Loads the mode's own controller, on first use. */
  controller?(): Promise<ControllerClass>;
  /** Picks the sub-type, for a battle type that has several. */
  subTypeOf?(params: FightParams): EFightSubType | undefined;
  /** Picks the formation, for a battle type that has several. */
  formationOf?(params: FightParams): EFormationType | undefined;
  /** Makes the cards keep their hit points and rage between battles. A card without an entry is fresh. */
  cardHpMpList?(): readonly (CarriedCard | null | undefined)[] | undefined;
  /**
   * These two supply the mode's options for all cards, and then for a single card. The realm's `own` must do the same.
   */
  cardOpts?(): CardOptions;
  oneCardOpts?(card: SMCard, cardOpts: CardOptions): CardOptions;
  /** The parameters of the run's next battle, for `keepFight`. If there is none, the mode shows a tip that says why. */
  nextBattle?(record: FightData): FightParams | undefined;

  /** Prefab names. Title panels have their table in `screen/titles/fightTitles.ts`. */
  successPanel?: string;
  failurePanel?: string;
  /** The battle's name on the result panels, in place of its sub-type's. */
  nameOf?(result: FightResult): string | undefined;
  /** The number that the victory panel shows: the best floor of a tower, or the damage of an invasion. */
  scoreOf?(result: FightResult): number | undefined;
}

const modes = new Map<FightType, BattleMode>();

/** Call it in the mode's manager, which loads at start. Several calls for one type add up. */
export function addBattleMode(types: FightType | readonly FightType[], mode: BattleMode): void {
  for (const type of [types].flat()) modes.set(type, { ...modes.get(type), ...mode });
}

export const battleModeOf = (type: FightType): BattleMode => modes.get(type) ?? {};

const { ZY, QIU_XIAN, WORLD_EVENT, TASK, DONG_TIAN, WU_TA, MAINLINE, SHEN_KA_CHAPTER, SHEN_KA_TRIAL } = EFightType;
const { LI_LIAN, MEI_SHAN, SYMY_EVENT, SYMY_ASSIST, QIE_CUO, JZJX } = EFightType;

addBattleMode([ZY, QIU_XIAN, WORLD_EVENT, TASK, DONG_TIAN, WU_TA, MAINLINE, SHEN_KA_CHAPTER, SHEN_KA_TRIAL], {
  controller: async () => (await import('./controllers/commonFightController')).CommonFightController,
});
addBattleMode([LI_LIAN, MEI_SHAN, SYMY_EVENT, SYMY_ASSIST, QIE_CUO, JZJX], {
  controller: async () => (await import('./controllers/quickFightController')).QuickFightController,
});
addBattleMode([EFightType.XKRQ, EFightType.JZFY, EFightType.JM_DC, EFightType.TSRQ, EFightType.YT], {
  controller: async () => (await import('./controllers/bossFightController')).BossFightController,
});
addBattleMode(EFightType.SYXS, {
  controller: async () => (await import('./controllers/shenYingXianShiFightController')).ShenYingXianShiFightController,
});
addBattleMode(EFightTypeExt.RECORD, {
  controller: async () => (await import('./controllers/recordFightController')).RecordFightController,
});
addBattleMode(EFightTypeExt.FIRST_FIGHT, {
  controller: async () => (await import('./local/firstFightController')).FirstFightController,
});
addBattleMode(EFightTypeExt.PREVIEW, {
  controller: async () => (await import('./local/previewFightController')).PreviewFightController,
});
addBattleMode(EFightTypeExt.TEST, {
  controller: async () => (await import('./local/testFightController')).TestFightController,
});

const spiritTowers: Partial<Record<ECampTowerType, EFightSubType>> = {
  [ECampTowerType.WIND]: EFightSubType.SI_LING_FENG,
  [ECampTowerType.FIRE]: EFightSubType.SI_LING_HUO,
  [ECampTowerType.WATER]: EFightSubType.SI_LING_SHUI,
  [ECampTowerType.SOIL]: EFightSubType.SI_LING_TU,
};

addBattleMode([EFightTypeExt.TEST, EFightTypeExt.PREVIEW, EFightTypeExt.RECORD], {
  subTypeOf: () => EFightSubType.ZY_HF,
});
addBattleMode(EFightTypeExt.FIRST_FIGHT, { subTypeOf: () => EFightSubType.FIRST });
addBattleMode(EFightType.ZY, {
  subTypeOf: ({ id }) => Number(gxls.getter.getByIdAndName(EXlsName.RES_SCRIPT, id)?.type) || undefined,
});
addBattleMode(EFightType.SI_LING_TOWER, { subTypeOf: ({ _$camp }) => _$camp && spiritTowers[_$camp] });
addBattleMode(EFightType.XKRQ, {
  subTypeOf: ({ _$playerInfo }) => (_$playerInfo ? EFightSubType.XKRQ_PVP : EFightSubType.XKRQ_BOSS),
});
