import type { FightParams, FightType } from '@/battle/flow/flowTypes';
import type { EFORMATIONSHOWTYPE, EFormationType } from './formationTypes';

export interface FormationOptions {
  /** The battle type, whose carried hit points the screen shows. */
  type?: FightType;
  /** The default is the battle type's formation. */
  formationType?: EFormationType;
  /** `_$camp` admits only cards of one of the six common camps. `_$group` goes to the mode's `cards`. */
  param?: { _$camp?: number; _$group?: number };
  /** With it the save button also starts this battle. */
  toFightParm?: FightParams;
  /** Runs once the save is confirmed; the screen then closes. */
  cb?: () => void;
  showType?: EFORMATIONSHOWTYPE;
  /** The kind or team to begin with, as an index of the tabs. */
  defaultTab?: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFormationMain: FormationOptions | EFormationType | void;
    /** The ids of the CARD_ARRAY rows that a team has matched. */
    lyFormationEffect: readonly number[] | void;
  }
}
