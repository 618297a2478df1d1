/** The tables of screens, their links and their unlock conditions. */
declare module '@/config/tables' {
  interface Tables {
    linkTable: LinkRow;
    globalLayer: LayerRow;
    functionOpen: FunctionOpenRow;
  }
}

/** A link to a screen, with its unlock conditions. */
export interface LinkRow {
  id: number;
  /** The layer it opens, and the name of the switch that can close it. */
  key: string;
  /** The layer's parameter as JSON. "?" passes on the caller's parameter. */
  param?: string;
  /** The first server day on which the link is open, counted from 1. */
  openDay?: number;
  /** A point and the value that it must reach. */
  point?: number;
  para?: number;
  /** A place on the map to walk to first. */
  guidePos?: number | [number[]];
  /** The parent link, which must be open first. Of several, the nearest on the map is used; -1 means none. */
  depend: number | number[];
  txtDesc: number;
  /** Shows the tab even while it is locked. */
  showLocked?: 1;
  functionPrep?: 1;
  notice?: number;
  /** A fragment of the server routes that belong to this link. */
  route?: string;
}

/** A layer, by name. */
export interface LayerRow {
  id: string;
  linkId?: number;
  lowestLinkId?: number;
  /** The link of each tab, by index. */
  linkIds?: number[];
  itemMonitor?: number[];
}

export interface FunctionOpenRow {
  id: number;
  linkId: number;
  txtDesc: number;
  icon: string;
}
