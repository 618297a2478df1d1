import { EXlsName, gutil_char, gxls, sprintf_g } from '@/game';
import { getPointStr } from '@/config/lookups/pointText';
import { openDayOf } from './openDays';
import { uiLink } from './uiLink';

/** The link that leads to a layer; 0 if none does. */
export const linkOf = (layer: string): number => gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, layer)?.linkId ?? 0;

export const linkRowOf = (link: number | undefined) => gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link);

/** Describes the condition that opens a locked link. */
export function conditionOf(link: number): string {
  const row = linkRowOf(link);
  const { point, para = 0 } = row ?? {};
  if (!uiLink.checkLinkForOpenDay(link)) {
    const day = openDayOf(row);
    return day < Infinity ? sprintf_g('sameless_132', day) : gutil_char('LYJZFYMAIN_23');
  }
  return point ? getPointStr(point, para) : gutil_char('sameless_105');
}
