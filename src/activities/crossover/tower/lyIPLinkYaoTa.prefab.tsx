/*
 * Wraps the tower page in a screen of its own; with a single page, the row is switched off.
 */
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkYaoTa: TapParams | void;
  }
}

export default (
  <TapScreen name="lyIPLinkYaoTa" pages={[{ layerName: 'pfIPLinkYaoTa' }]} scene="guestTower" hasRow={false} />
);
