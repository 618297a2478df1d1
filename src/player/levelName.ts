import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';

/** A player level as its realm and step, such as "Golden Core 3". */
export const levelNameOf = (lv: number | undefined): string =>
  getTxt(EXlsName.TXT_LEVEL, gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, lv)?.txtLevel);
