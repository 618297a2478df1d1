import { EMgr, EXlsName, gd, gmgr, gui, gxls } from '@/game';
import { EXlsSeparator } from '@/config/xlsSeparator';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { uiLink } from '@/shell/links/uiLink';

/**
 * The handlers for links in chat lines and announcements, by the link's first field. A system that shares records adds
 * its kind.
 */
export const textLinks: Partial<Record<string, (id: string, ...further: string[]) => void>> = {
  [EXlsName.GLOBAL_ITEM]: (id) => showItemDetail(Number(id)),
  [EXlsName.LINK_TABLE](id) {
    const layer = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id)?.key;
    if (layer && gui.getLayer(layer)) gui.tidTip('sameless_141');
    else uiLink.goto(Number(id));
  },
  fight: (id) => gmgr.get(EMgr.FIGHT).playRecord(id),
};

export function followTextLink(link: string): void {
  const [kind = '', id, ...further] = link.split(EXlsSeparator.AND);
  if (id && Object.hasOwn(textLinks, kind) && !gd.val('isGuiding')) textLinks[kind]?.(id, ...further);
}
