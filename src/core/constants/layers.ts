/** The stacking order of layers, alerts and the loading mask. */
export enum PRIORITY {
  UI = 0,
  UITOP = 5000,
  ALERT = 6000,
  GUIDE = 7000,
  NET = 8000,
  SHOP = 9000,
}

/** The layers of the main screen's tabs: home, trials, world, cards and the player. */
export const HeadLayers = ['lyDFMain', 'lyLLMain', 'lyWJMain', 'lySMMain', 'lyXLMain'] as const;
export type MainTab = (typeof HeadLayers)[number];

export const isMainTab = (layer: string): boolean => (HeadLayers as readonly string[]).includes(layer);
