/** A floor of the prayer tower: the gifts of which a prayer brings one. */
export interface PrayFloorRow {
  id: number;
  rewards: [item: number, num: number, weight: number][];
}

declare module '@/config/tables' {
  interface Tables {
    greatFestiPray: PrayFloorRow;
  }
}
