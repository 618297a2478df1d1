import type { LayerRow, LinkRow } from '@/shell/links/linkRows';
import { EXlsName } from '@/config/xlsName';
import { table, type TableSource, type Written } from '../table';
import { opening, type Opening } from './openings';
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
  /** Announces a system with a banner, a guide and a reward when the link unlocks. */
  opening?: Opening;
  /**
   * A smaller opening only gets this line at the top of the screen, with `notice: 1`. A tap on it leads there. It waits
   * for the level alone, so it can't announce a link with a server day.
   */
  news?: string;
  /** The player level from which it is open. */
  level?: number;
}

/** The parameter of a link that opens a layer on one of its tabs. */
export const tab = (index: number) => JSON.stringify({ idx: index });

const textOf = (id: number) => 500000 + id;

export function links(list: readonly Link[]): TableSource[] {
  return [
    table(
      EXlsName.LINK_TABLE,
      list.map(
        ({
          name: _name,
          desc: _desc,
          rule: _rule,
          news: _news,
          source: _source,
          level,
          opening,
          ...row
        }): Written<LinkRow> => {
          const condition = level ? { point: pointId('actorLevel'), para: level } : {};
          return { depend: -1, ...row, ...(opening && { functionPrep: 1 }), ...condition, txtDesc: textOf(row.id) };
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
    ...list.flatMap((link) => (link.opening ? opening(link.id, link.opening) : [])),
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
