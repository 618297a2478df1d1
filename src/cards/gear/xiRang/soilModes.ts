import type { XiRangEntry } from '../gearTypes';
import type { Stored } from '../kit/bagPieces';
import type { SoilPlace } from './ownSoils';

/** The two ways in which a soil grows. */
export enum ESoilMode {
  DEVOUR = 1,
  REFINE = 2,
}

export const SOIL_LINKS = { [ESoilMode.DEVOUR]: 4041, [ESoilMode.REFINE]: 4042 };

export interface SoilToGrow {
  type?: ESoilMode;
  data?: Stored<XiRangEntry>;
  /** Left out for a soil in the bag. */
  ext?: SoilPlace;
}
