import { EXlsName, gxls } from '@/game';

/** The shops that these pages point to are optional content. A page hides its button while there is no such link. */
export const hasLink = (id: number): boolean => !!gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id);
