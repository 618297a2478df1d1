import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { getTxt, rowsOf } from '@/config/lookups/tableRows';
import { EFormationType, type FormationTypeRow } from './formationTypes';

export const formationShowName = (type: EFormationType): string =>
  getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, type)?.txtDesc ?? 0);

/** The kinds in the strip of the formation screen. */
export const formationInContentList = (): FormationTypeRow[] =>
  rowsOf(EXlsName.FORMATION_TYPE).filter(({ inContent }) => inContent);

/** The link of a kind's own screen, or 0. */
export const formationTypeLinkID = (type: EFormationType): number => (type === EFormationType.PVP ? 1012 : 0);

/** By battle type: the card ids of a mode that fights with cards of its own. Such a mode adds its entry. */
export const modeCardIds: Partial<Record<number, () => readonly number[]>> = {};

/** A mode's own card ids of a camp, or of all camps, that pass the filter. */
export const getFormationItems = (fightType: number, camp?: number, filter?: (id: number) => boolean): number[] =>
  (modeCardIds[fightType]?.() ?? []).filter(
    (id) => (!camp || gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id)?.cardCamp === camp) && (filter?.(id) ?? true),
  );
