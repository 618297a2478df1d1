import type { LayerRow, LinkRow } from '@/shell/links/linkRows';
import { EXlsName } from '@/config/xlsName';
import { table, type TableSource, type Written } from '../table';
import { minorOpenings, openings } from './openings';
import { pointId } from './points';

/** A link to a screen, with its name and, if the screen has a help page, its rules. */
export interface Link extends Partial<Omit<Written<LinkRow>, 'id' | 'key' | 'txtDesc' | 'point' | 'para'>> {
  id: number;
  /** The layer that the link opens. */
  key: string;
  name: string;
  desc?: string;
  rule?: string;
  /** The description shown when the link is listed as an item's source. */
  source?: string;
  /** The one-line notice shown when the link unlocks. */
  news?: string;
  /** The player level from which it is open. */
  level?: number;
}

/** The parameter of a link that opens a layer on one of its tabs. */
export const tab = (index: number) => JSON.stringify({ idx: index });

const textOf = (id: number) => 500000 + id;

/** A link that is announced with a banner also has a reward. It has no notice, which would show at the same time. */
function announced(link: Link): Link {
  if (openings.some((one) => one.link === link.id)) return { ...link, functionPrep: 1 };
  const news = minorOpenings[link.id];
  return news ? { ...link, notice: 1, news } : link;
}

export function links(given: readonly Link[]): TableSource[] {
  const list = given.map(announced);
  return [
    table(
      EXlsName.LINK_TABLE,
      list.map(
        ({ name: _name, desc: _desc, rule: _rule, news: _news, source: _source, level, ...row }): Written<LinkRow> => {
          const condition = level ? { point: pointId('actorLevel'), para: level } : {};
          return { depend: -1, ...row, ...condition, txtDesc: textOf(row.id) };
        },
      ),
      { txtDesc: EXlsName.TXT_DESC, point: EXlsName.GLOBAL_POINT, depend: EXlsName.LINK_TABLE },
    ),
    table(
      EXlsName.TXT_DESC,
      list.map(({ id, name, desc, rule, news, source }) => ({
        id: textOf(id),
        name,
        ...(desc && { desc }),
        ...(news && { source2: news }),
        ...(source && { source3: source }),
        ...(rule && { rule, ruleTitle: name }),
      })),
    ),
  ];
}

/** The row of a layer with one link, or with one for each tab; the first link opens the layer. */
export function layer(id: string, link: number | number[], moneyBar = 1): LayerRow {
  const linkIds = [link].flat();
  return { id, linkId: linkIds[0], lowestLinkId: linkIds[0], linkIds, itemMonitor: linkIds.map(() => moneyBar) };
}

/** Defines layer rows, with the link and money bar of each tab. */
export const layers = (list: readonly LayerRow[]): TableSource =>
  table(EXlsName.GLOBAL_LAYER, list, {
    linkId: EXlsName.LINK_TABLE,
    lowestLinkId: EXlsName.LINK_TABLE,
    linkIds: EXlsName.LINK_TABLE,
    itemMonitor: EXlsName.ITEM_MONITOR,
  });
