import { gxls } from '../gxls';
import { EXlsName } from '../xlsName';
import type { ECardSpineUrl } from '@/core/constants/assetNames';
import { EGender } from '@/core/constants/gameCodes';

/** A player's appearance. */
export interface RoleLook {
  gender: EGender;
  /** Id of the clothes that are worn. */
  clothes: number;
  name: string;
}

export const DEFAULT_CLOTHES = 1001;
let ownLook: () => RoleLook = () => ({ gender: EGender.MALE, clothes: DEFAULT_CLOTHES, name: '' });

/** Registers the callback that reads the player's own appearance. */
export function setShowSelfRole(read: () => RoleLook): void {
  ownLook = read;
}

export const getShowSelfRole = (): RoleLook => ownLook();

/** File name of the skeleton for these clothes. Any gender but female uses the male skeleton. */
export function getClothesSpineName(gender: EGender, clothes: number): string {
  const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_CLOTHES, clothes);
  return gender === EGender.FEMALE ? (row?.femaleModel ?? 'nvzhu') : (row?.maleModel ?? 'nanzhu');
}

/** The id of the role in these clothes, in the table ACTOR_BASE. */
export const getActorId = (gender: EGender, clothes: number): number => 10 * clothes + gender;

/** Path of a figure's skeleton in a folder. Clothes and gender default to the player's own. */
export const getSpineUrl = (folder: ECardSpineUrl, clothes = ownLook().clothes, gender = ownLook().gender): string =>
  folder + getClothesSpineName(gender, clothes);
