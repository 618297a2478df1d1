import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { getTxt } from '@/config/lookups/tableRows';
import { EFormationType, type FormationTypeRow } from './formationTypes';

export const formationShowName = (type: EFormationType): string =>
  getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, type)?.txtDesc ?? 0);

/** The kinds in the strip of the formation screen. */
export const formationInContentList = (): FormationTypeRow[] =>
  Object.values(gxls.getter.getConfigByName(EXlsName.FORMATION_TYPE) ?? {}).filter(({ inContent }) => inContent);

/** The link of a kind's own screen, or 0. */
export const formationTypeLinkID = (type: EFormationType): number => (type === EFormationType.PVP ? 1012 : 0);
