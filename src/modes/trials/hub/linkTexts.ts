/*
 * Finds the table row of a link and words why it is locked: the opening day comes first, then the
 * point it requires, then a general text.
 */
import { EXlsName, gutil_char, gxls, sprintf_g } from '@/game';
import { getPointStr } from '@/config/lookups/pointText';
import { uiLink } from '@/shell/links/uiLink';

export const linkRowOf = (link: number | undefined) => gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link);

/** Describes the condition that opens a locked link. */
export function conditionOf(link: number): string {
  const { point, para = 0, openDay } = linkRowOf(link) ?? {};
  if (!uiLink.checkLinkForOpenDay(link)) return sprintf_g('sameless_132', openDay);
  return point ? getPointStr(point, para) : gutil_char('sameless_105');
}
