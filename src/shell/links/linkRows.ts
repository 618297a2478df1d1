/** Which screens there are, what opens them, and when. */
declare module '@/config/tables' {
  interface Tables {
    linkTable: LinkRow;
    globalLayer: LayerRow;
    functionOpen: FunctionOpenRow;
  }
}

/** A way to a screen. */
export interface LinkRow {
  id: number;
  /** The layer it opens, and the name of the switch that can close it. */
  key: string;
  /** The layer's parameter as JSON text; "?" hands on what the caller gives. */
  param?: string;
  /** From which day of the server, counted from 1. */
  openDay?: number;
  /** A point and the value that it must reach. */
  point?: number;
  para?: number;
  /** A place on the map to walk to first. */
  guidePos?: number | [number[]];
  /** The link that must be open before, or several of which the nearest counts; -1 for none. */
  depend: number | number[];
  txtDesc: number;
  /** A locked tab is shown all the same. */
  showLocked?: 1;
  functionPrep?: 1;
  notice?: number;
  /** A piece of the server route whose replies belong to this link. */
  route?: string;
}

/** A layer, by name. */
export interface LayerRow {
  id: string;
  linkId?: number;
  lowestLinkId?: number;
  /** By tab position. */
  linkIds?: number[];
  itemMonitor?: number[];
}

export interface FunctionOpenRow {
  id: number;
  linkId: number;
  txtDesc: number;
  icon: string;
}
