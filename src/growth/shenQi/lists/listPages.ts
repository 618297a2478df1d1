import type { TapLayerInfo } from '@/ui/controls/tabs/tapLayerInfo';

/** The tabs of the owned artifacts and of the collection. */
export const listPages = (): TapLayerInfo[] => [
  { layerName: 'pfBQList', btnSpf: ['ui:icon-locked-chest'] },
  { layerName: 'pfBQTuJianList', btnSpf: ['ui:icon-book-cover'] },
];
