import { gxls } from '../gxls';
import { EXlsName } from '../xlsName';
import type { ECardSpineUrl } from '@/core/constants/assetNames';
import { EGender } from '@/core/constants/gameCodes';

/** How a player appears to others and to themselves. */
export interface RoleLook {
  gender: EGender;
  /** Id of the clothes that are worn. */
  clothes: number;
  name: string;
}

export const DEFAULT_CLOTHES = 1001;
let ownLook: () => RoleLook = () => ({ gender: EGender.MALE, clothes: DEFAULT_CLOTHES, name: '' });

/** The system that keeps the player's record says how they look. */
export function setShowSelfRole(read: () => RoleLook): void {
  ownLook = read;
}

export const getShowSelfRole = (): RoleLook => ownLook();

/** File name of the figure's skeleton in these clothes; all but women wear the men's. */
export function getClothesSpineName(gender: EGender, clothes: number): string {
  const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_CLOTHES, clothes);
  return gender === EGender.FEMALE ? (row?.femaleModel ?? 'nvzhu') : (row?.maleModel ?? 'nanzhu');
}

/** The id of the role in these clothes, in the table ACTOR_BASE. */
export const getActorId = (gender: EGender, clothes: number): number => 10 * clothes + gender;

/** Path of the figure's skeleton below a folder. What is left out is as the player's own. */
export const getSpineUrl = (folder: ECardSpineUrl, clothes = ownLook().clothes, gender = ownLook().gender): string =>
  folder + getClothesSpineName(gender, clothes);
