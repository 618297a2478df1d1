export enum EHubPage {
  DAILY = 1,
  /** Limited activities and those of a new server. */
  FU_YUAN = 2,
}

/** A card of the hub. */
export interface ActiveShowRow {
  id: number;
  type: EHubPage;
  link?: number;
  /** One text, or three that take turns by weekday. */
  txtDesc: number | number[][];
  /** The first list holds the item ids that the card shows. */
  reward?: number[][];
  /** A frame of the atlas "dailyActivities". */
  bg: string;
}

declare module '@/config/tables' {
  interface Tables {
    activeShow: ActiveShowRow;
  }
}
