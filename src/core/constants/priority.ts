/** Who stands above whom among layers, alerts and the loading mask. */
export enum PRIORITY {
  UI = 0,
  UITOP = 5000,
  ALERT = 6000,
  GUIDE = 7000,
  NET = 8000,
  SHOP = 9000,
}
