/*
 * Declares the treasure screen with its three tabs. The first tab's red key is the parent of the
 * level and star rules in `lingBaoMgr.ts`, so either of them can light it.
 */
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLBMain: TapParams | void;
  }
}

export default (
  <TapScreen
    name="lyLBMain"
    scene="treasures"
    pages={[
      { layerName: 'pfLBlist', btnSpf: ['ui:icon-gem-pendant'], redKey: 'lyXLMain_lyLBMain_uplvStar' },
      { layerName: 'pfLBSuiPianList', btnSpf: ['ui:icon-crystal-cluster'], redKey: 'lyXLMain_lyLBMain_unlock' },
      { layerName: 'pfLBTuJianList', btnSpf: ['ui:icon-book-cover'] },
    ]}
  />
);
